import type {
  DocumentType,
  OioRecordStatusType,
  SectionType,
  YearsValue,
} from '~/modules/experience/records/OioRecord'
import {SAMPLE_ACCOUNTS} from '../../accounts'

export interface StoredRecord {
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
  notice?: string
}

const between = (start: number, end: number) => ({start, end, toggle: false})
const since = (start: number) => ({start, toggle: true})

const MARINA: StoredRecord[] = [
  {
    id: 501,
    sectionType: 'edu',
    status: 'confirmed',
    text: 'Московский государственный строительный университет, промышленное и гражданское строительство',
    years: between(2008, 2013),
    documentType: 'ppdoc',
    picture: 'blue.jpg',
    isShown: true,
  },
  {
    id: 502,
    sectionType: 'edu',
    status: 'postProgress',
    text: 'Курсы «Современные отделочные материалы»',
    years: between(2016, 2016),
    documentType: 'pfile',
    picture: 'green.jpg',
  },
  {
    id: 503,
    sectionType: 'edu',
    status: 'confirmed',
    text: 'Строительный колледж № 26, мастер отделочных работ',
    years: between(2005, 2008),
    documentType: 'nodocs',
  },
  {
    id: 504,
    sectionType: 'edu',
    status: 'inProgress',
    text: 'Школа дизайна интерьера',
    years: since(2024),
    documentType: 'ppdoc',
    picture: 'red.jpg',
    isShown: true,
  },
  {
    id: 505,
    sectionType: 'edu',
    status: 'rejected',
    text: 'Курсы сметчиков',
    years: between(2019, 2020),
    documentType: 'ppdoc',
    picture: 'gold.jpg',
    isShown: true,
    notice: 'На фото не видно фамилии. Сфотографируйте документ целиком и сохраните запись ещё раз.',
  },
  {
    id: 506,
    sectionType: 'exp',
    status: 'confirmed',
    text: 'Частная практика: ремонт квартир',
    years: since(2018),
    documentType: 'nodocs',
  },
  {
    id: 507,
    sectionType: 'exp',
    status: 'confirmed',
    text: 'ООО «Уютный дом», мастер участка',
    years: between(2013, 2018),
    documentType: 'checked',
  },
  {
    id: 508,
    sectionType: 'ach',
    status: 'confirmed',
    text: 'Второе место в городском конкурсе «Мастер года»',
    years: {start: 2021, end: 2021},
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

const ANDREY: StoredRecord[] = [
  {
    id: 511,
    sectionType: 'exp',
    status: 'confirmed',
    text: 'Частная практика',
    years: since(2015),
    documentType: 'nodocs',
  },
]

export const SAMPLE_RECORDS: Record<string, StoredRecord[]> = {
  [SAMPLE_ACCOUNTS.marina.id]: MARINA,
  [SAMPLE_ACCOUNTS.andrey.id]: ANDREY,
}
