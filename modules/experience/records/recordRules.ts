/*
 * Holds the pure rules between the stored records, the editors and the lists. `toEditableRecord`
 * lays a record over its section for editing, and `convertToRecord` turns the edited result into
 * what is saved. The other functions read a record to choose its text, colour, picture or group,
 * and change nothing.
 */
import {getPFileImageSource} from '@vandro/utils'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {
  DocumentType,
  type OioEditableRecord,
  type OioRecord,
  OioRecordStatusType,
  type OioSavedRecord,
  type OioSection,
  type StoredPhoto,
  YearsType,
} from './OioRecord'

/**
 * The record's title replaces the section's. `elements` is merged apart, since a plain spread
 * would lose the section's form, whose `years.type` is needed by `convertToRecord`.
 */
export const toEditableRecord = (section: OioSection, record: OioRecord): OioEditableRecord => ({
  ...section,
  ...record,
  elements: {...record.elements, ...section.elements},
})

/** Takes a record whose elements carry the form's values. */
export function convertToRecord({id, sectionType, elements}: OioEditableRecord): OioSavedRecord {
  const {inputValue, photoValue: photo, yearsValue: years} = elements
  // Decides the shape of a range: when true, `end` is left out even if the form still holds one.
  // For a single year the spread adds nothing, so 2015 to 2020 is sent as `start` 2015 alone.
  const toggle = years?.toggle ?? false
  return {
    ...(id ? {id} : {sectionType}),
    elements: {
      inputValue: inputValue ?? '',
      photoValue: {toggle: photo?.toggle ?? false, deleted: photo?.deleted ?? false, file: photo?.file},
      yearsValue: {
        start: years?.start ?? '',
        ...(elements.years.type === YearsType.RANGE && (toggle ? {toggle} : {end: years?.end, toggle})),
      },
    },
  }
}

export function getRecordDate({elements}: Pick<OioRecord, 'elements'>) {
  const {start, end} = elements.yearsValue ?? {}
  // With `start` ruled out here and `end` on the next line, the last line can rely on both.
  if (!start) return end ? `по ${end}` : undefined
  if (!end) return `с ${start}`
  return start === end ? String(start) : `${start} — ${end}`
}

export const getOioStatusColorByType = (type: OioRecordStatusType) =>
  type === OioRecordStatusType.REJECTED ? COLORS.error500 : COLORS.g450

export const hasStoredPicture = (photo?: StoredPhoto) =>
  photo?.documentType === DocumentType.PFILE || photo?.documentType === DocumentType.PPDOC

export function storedPictureSource(photo?: StoredPhoto) {
  // A null or empty address gives undefined too, as does a kind without a stored picture.
  if (!photo?.uri || !hasStoredPicture(photo)) return undefined
  return photo.documentType === DocumentType.PFILE ? getPFileImageSource(photo.uri) : {uri: photo.uri}
}

/** Clients see such a record. */
export const isPublished = ({status: {type}}: OioRecord) =>
  type === OioRecordStatusType.CONFIRMED || type === OioRecordStatusType.POST_PROGRESS

export const isOnReview = ({status}: OioRecord) => status.type === OioRecordStatusType.IN_PROGRESS

const isRejected = ({status}: OioRecord) => status.type === OioRecordStatusType.REJECTED

export interface RecordGroup {
  title: string
  code: 'all' | 'rejected'
  items: OioRecord[]
}

/** The first group is there even when it is empty: records are added from its header. */
export function groupRecords(records: OioRecord[]): RecordGroup[] {
  // `filter` keeps the given order within each part. Rejected records are left out of the first
  // group as well, so no record appears twice.
  const passed = records.filter(record => !isOnReview(record) && !isRejected(record))
  const rejected = records.filter(isRejected)
  const all: RecordGroup = {
    title: 'Все записи',
    code: 'all',
    items: [...records.filter(isOnReview), ...passed],
  }
  return rejected.length > 0 ? [all, {title: 'Не прошли проверку', code: 'rejected', items: rejected}] : [all]
}
