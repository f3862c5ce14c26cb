/*
 * Gives the records that some sample specialists start with, keyed by account id. createRecords
 * works on a deep copy, so changes made in one world do not reach these constants. Small helpers
 * build the year ranges and the plain confirmed records, while the longer list for one account
 * spells out the varied cases.
 */
import type {
  DocumentType,
  OioRecordStatusType,
  SectionType,
  YearsValue,
} from '~/modules/experience/records/OioRecord'
import {SAMPLE_ACCOUNTS} from '../../accounts'

export interface StoredRecord {
  /**
   * Must be unique within an account, since records are found, replaced and removed by it. New
   * records are numbered from 601, so the samples have to stay at 600 or below.
   */
  id: number
  sectionType: SectionType
  status: OioRecordStatusType
  text: string
  years: YearsValue
  documentType: DocumentType
  /** The name of the document's picture. */
  picture?: string
  /** Clients see the picture. */
  isShown?: boolean
  /**
   * Tells the specialist what to correct. It lasts until the next save, which writes the record
   * without it.
   */
  notice?: string
}

/**
 * A finished range. Both ends may be the same year, as for a short course.
 */
const between = (start: number, end: number) => ({start, end, toggle: false})
/**
 * Something still going on: `toggle` is true and there is no end year.
 */
const since = (start: number) => ({start, toggle: true})

/**
 * For the common case of a confirmed record without a document. Any other status or document has
 * to be written out in full.
 */
const confirmed = (id: number, sectionType: SectionType, text: string, years: YearsValue): StoredRecord => ({
  id,
  sectionType,
  text,
  years,
  status: 'confirmed',
  documentType: 'nodocs',
})

/**
 * Covers all four statuses that have a caption, and records with and without a picture, so that
 * each look of a record can be seen on one account. Records 508 and 509 carry a single year as an
 * equal start and end, the form in which saving writes it too.
 */
const MARINA: StoredRecord[] = [
  {
    id: 501,
    sectionType: 'edu',
    status: 'confirmed',
    text: 'Московский педагогический университет, учитель математики и физики',
    years: between(2008, 2013),
    documentType: 'ppdoc',
    picture: 'blue.jpg',
    isShown: true,
  },
  {
    id: 502,
    sectionType: 'edu',
    status: 'postProgress',
    text: 'Курсы «Задачи второй части ЕГЭ»',
    years: between(2016, 2016),
    documentType: 'pfile',
    picture: 'green.jpg',
  },
  confirmed(503, 'edu', 'Физико-математический лицей № 26', between(2006, 2008)),
  {
    id: 504,
    sectionType: 'edu',
    status: 'inProgress',
    text: 'Магистратура, педагогическая психология',
    years: since(new Date().getFullYear() - 1),
    documentType: 'ppdoc',
    picture: 'red.jpg',
    isShown: true,
  },
  {
    id: 505,
    sectionType: 'edu',
    status: 'rejected',
    text: 'Курсы экспертов ОГЭ',
    years: between(2019, 2020),
    documentType: 'ppdoc',
    picture: 'gold.jpg',
    isShown: true,
    notice: 'На фото не видно фамилии. Сфотографируйте документ целиком и сохраните запись ещё раз.',
  },
  confirmed(506, 'exp', 'Частная практика: математика и физика', since(2018)),
  {
    id: 507,
    sectionType: 'exp',
    status: 'confirmed',
    text: 'Школа № 1826, учитель математики',
    years: between(2013, 2018),
    documentType: 'checked',
  },
  {
    id: 508,
    sectionType: 'ach',
    status: 'confirmed',
    text: 'Второе место в городском конкурсе «Учитель года»',
    years: {start: 2017, end: 2017},
    documentType: 'pfile',
    picture: 'gold.jpg',
    isShown: true,
  },
  {
    id: 509,
    sectionType: 'self',
    status: 'inProgress',
    text: '770000000012',
    years: {start: 2020, end: 2020},
    documentType: 'nodocs',
  },
]

const {marina, andrey, maxim, vera} = SAMPLE_ACCOUNTS

/**
 * An account that is not listed here simply has no records, as the store answers with an empty
 * list.
 */
export const SAMPLE_RECORDS: Record<string, StoredRecord[]> = {
  [marina.id]: MARINA,
  [andrey.id]: [
    confirmed(511, 'edu', 'Политехнический колледж № 8, монтаж сантехники и электрики', between(2011, 2014)),
    confirmed(512, 'exp', 'Частная практика: сантехника и электрика', since(2015)),
  ],
  [maxim.id]: [confirmed(521, 'exp', 'Частная практика: ремонт квартир', since(2019))],
  [vera.id]: [
    confirmed(531, 'edu', 'Кулинарный колледж № 4, кондитер', between(2014, 2017)),
    confirmed(532, 'exp', 'Домашняя кондитерская', since(2020)),
  ],
}
