type ValueOf<Table> = Table[keyof Table]

export const SectionType = {
  EDUCATION: 'edu',
  EXPERIENCE: 'exp',
  ACHIEVEMENTS: 'ach',
  MISC: 'misc',
  SELF: 'self',
} as const
export type SectionType = ValueOf<typeof SectionType>

/** Where the moderation of a record stands. */
export const OioRecordStatusType = {
  CONFIRMED: 'confirmed',
  IN_PROGRESS: 'inProgress',
  REJECTED: 'rejected',
  POST_PROGRESS: 'postProgress',
} as const
export type OioRecordStatusType = ValueOf<typeof OioRecordStatusType>

/** The keys of a record's values, and so the names of the form's fields. */
export const OioRecordElement = {INPUT: 'inputValue', PHOTO: 'photoValue', YEARS: 'yearsValue'} as const

export const OioInputType = {INN: 'inn'} as const
export type OioInputType = ValueOf<typeof OioInputType>

/** Only `PFILE` and `PPDOC` come with a stored picture. */
export const DocumentType = {NO_DOCS: 'nodocs', CHECKED: 'checked', PFILE: 'pfile', PPDOC: 'ppdoc'} as const
export type DocumentType = ValueOf<typeof DocumentType>

export const YearsType = {RANGE: 'range', SINGLE: 'single'} as const
export type YearsType = ValueOf<typeof YearsType>

export type RecordId = string | number

export interface YearsValue {
  start?: number | string | null
  end?: number | string | null
  /** Of a range: it is still going on, and has no end. */
  toggle?: boolean | null
}

export interface StoredPhoto {
  documentType?: DocumentType
  /** A whole address for "ppdoc"; it begins with "//" for "pfile". */
  uri?: string | null
  /** Clients see the picture. */
  toggle?: boolean
}

export interface PhotoValue extends StoredPhoto {
  /** The stored picture is to be removed. */
  deleted?: boolean
  /** A newly chosen picture. */
  file?: {uri: string; type: string; name: string}
}

export interface RecordValues {
  inputValue?: string
  yearsValue?: YearsValue
  photoValue?: PhotoValue
}

/** The form that all records of a section share. */
export interface SectionElements {
  input: {type?: OioInputType; label: string; placeholder?: string; description?: string}
  years: {type: YearsType; label: string; toggleLabel?: string}
  photo: {label: string; displayToggle?: boolean; toggleLabel?: string}
}

export interface OioRecord {
  id: RecordId
  title?: string
  status: {type: OioRecordStatusType; caption?: string; captionTitle?: string}
  /** What the moderator found wrong. */
  notice?: string
  elements: RecordValues
}

export interface OioSection {
  sectionType: SectionType
  title: string
  elements: SectionElements
  records: OioRecord[]
}

/** A document that is stored as a file of the portfolio. */
export interface PfileDoc {
  id: number
  title: string
  status: string
  host: string
  original: string
}

export interface OioScreen {
  title: string
  sections: OioSection[]
  pfileDocs?: PfileDoc[]
}

/** What the editors work on: a record laid over its section, or for a new record the section itself. */
export interface OioEditableRecord extends Partial<Omit<OioRecord, 'elements'>> {
  sectionType: SectionType
  elements: SectionElements & RecordValues
}

/** Has either an `id` or, when it is new, a `sectionType`. */
export interface OioSavedRecord {
  id?: RecordId
  sectionType?: SectionType
  elements: {
    inputValue: string
    photoValue: {toggle: boolean; deleted: boolean; file?: PhotoValue['file']}
    yearsValue: YearsValue
  }
}
