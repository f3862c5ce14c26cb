/*
 * Builds sections and records for tests from complete defaults. Overrides are spread last and one
 * level deep, so a given `years` replaces the default one whole, including its `toggleLabel`.
 */
import type {
  OioRecord,
  OioRecordStatusType,
  OioSection,
  RecordValues,
  SectionElements,
} from '../records/OioRecord'

export const fakeSection = (elements?: Partial<SectionElements>, records: OioRecord[] = []): OioSection => ({
  sectionType: 'edu',
  title: 'Образование',
  elements: {
    input: {label: 'Где учились'},
    years: {type: 'range', label: 'Годы', toggleLabel: 'Учусь сейчас'},
    photo: {label: 'Диплом', displayToggle: true, toggleLabel: 'Показывать'},
    ...elements,
  },
  records,
})

/**
 * The name follows from the id: 7 gives "Запись 7".
 */
export const fakeRecord = (id: number, type: OioRecordStatusType, values?: RecordValues): OioRecord => ({
  id,
  status: {type},
  elements: {inputValue: `Запись ${id}`, yearsValue: {start: 2010, end: 2015, toggle: false}, ...values},
})
