/*
 * Sorts the fields of the questionnaire into kinds and prepares what their editors start from. The
 * guards tell the members of a group's union apart by __typename, so the strings compared must
 * match the schema's names letter for letter. For a field that has been loaded, getPinfType picks
 * the kind of editor and draftOf fills one draft that has a part for each kind; usePinfSubmit
 * later reads the part that belongs to the kind.
 */
import type {PrepAnketaToggleIdEnum} from '@vandro/network/schema.generated'
import type {PrepAnketaPinfFieldByTypeQuery, PrepSettingsFieldGroupFragment} from './questionnaire.generated'

/** A field as its group lists it. */
type GroupField = PrepSettingsFieldGroupFragment['fields'][number]

/** A field of the questionnaire with all that its editor needs. */
export type Pinf = NonNullable<PrepAnketaPinfFieldByTypeQuery['prepAnketaPinfFieldByType']>

export type PinfOption = Pinf['allowedValues'][number]

export const PrepAnketaTypenames = {
  CustomField: 'PrepAnketaCustomField',
  PinfField: 'PrepAnketaPinfField',
  TimeRangeField: 'PrepAnketaTimeRangeField',
  ToggleField: 'PrepAnketaToggleField',
} as const

export const PrepAnketaFieldCodes = {
  Wants: 'wants',
  Inn: 'inn',
  Yurotchet: 'yurotchet',
  Postaddr: 'postaddr',
  Yurlitso: 'yurlitso',
  Yuraddr: 'yuraddr',
  Kpp: 'kpp',
} as const

/**
 * Kept by hand. The type rejects an unknown id but doesn't notice one left out, and the guard
 * below refuses whatever isn't listed.
 */
const TOGGLE_IDS: PrepAnketaToggleIdEnum[] = ['avtobillCard', 'keOrdersSort', 'eml', 'pinvExt', 'viz']

export function getPinfType(pinf?: Pinf | null) {
  if (!pinf) return undefined
  // Checked before isMultiply, so a field without options is a text even when it is marked as
  // multiple.
  if (pinf.allowedValues.length === 0) return 'text'
  return pinf.isMultiply ? 'multiselect' : 'select'
}

const isFieldOf =
  <Name extends GroupField['__typename']>(name: Name) =>
  (field?: GroupField | null): field is Extract<GroupField, {__typename: Name}> =>
    field?.__typename === name

export const isCustomField = isFieldOf(PrepAnketaTypenames.CustomField)
export const isPinfField = isFieldOf(PrepAnketaTypenames.PinfField)
export const isToggleField = isFieldOf(PrepAnketaTypenames.ToggleField)

export const isPrepAnketaToggleIdEnum = (value: unknown): value is PrepAnketaToggleIdEnum =>
  TOGGLE_IDS.some(id => id === value)

export const optionLabel = ({label}: PinfOption) => (label === '?' ? 'Нет данных' : label)

/** What the editor of a field holds; each kind reads its own part. */
export interface PinfDraft {
  selectedValueId: string
  comment: string
  textValue: string
  multiSelectedValues: string[]
}

export function draftOf(pinf: Pinf): PinfDraft {
  // Values ['12', null, '-1'] give '12' as the selected id and ['12', '-1'] as the multiple
  // choice. Without values, the first option is selected, while the text and the multiple choice
  // start empty.
  const values = pinf.values ?? []
  return {
    selectedValueId: String(values[0] ?? pinf.allowedValues[0]?.id ?? ''),
    comment: pinf.comment ?? '',
    textValue: String(values[0] ?? ''),
    multiSelectedValues: values.map(value => String(value ?? '')).filter(Boolean),
  }
}
