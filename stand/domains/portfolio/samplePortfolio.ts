import {type PhotoSubject, photoName} from '../pictures/photos'
import type {Pfile, Portfolio} from './portfolio'

const DAY = 24 * 60 * 60
const VARIANTS = 9

/** The services are nodes of the catalogue. */
const WORKS: [subject: PhotoSubject, title: string, serviceIds: number[]][] = [
  ['room', 'Гостиная после ремонта под ключ', [201, 206]],
  ['furniture', 'Кухонный гарнитур: замер, сборка и установка', [201]],
  ['floor', 'Ламинат без порогов по всей квартире', [204]],
  ['walls', 'Выровняли и покрасили стены', [203]],
  ['window', '', [205]],
  ['plumbing', 'Санузел: плитка и новая сантехника', [201, 202]],
]

const KITCHENS = [31, 17, 12]
const STATUSES: Record<number, Pfile['status']> = {60: 'NEW', 58: 'NEW', 57: 'REJECTED', 52: 'REJECTED'}

const daysAgo = (days: number) => Math.floor(Date.now() / 1000) - days * DAY

export const sampleOriginal = (subject: PhotoSubject, variant: number) =>
  `${photoName(subject, variant)}-w620.jpg`

/** Photos with the ids from `count` down to 1. */
export const samplePhotos = (count: number): Pfile[] =>
  Array.from({length: count}, (_, age) => {
    const id = count - age
    const [subject, title, serviceIds] = WORKS[
      KITCHENS.includes(id) ? 1 : id % WORKS.length
    ] as (typeof WORKS)[0]
    return {
      id,
      title,
      serviceIds,
      status: STATUSES[id] ?? 'APPROVED',
      original: sampleOriginal(subject, 1 + (Math.floor(id / WORKS.length) % VARIANTS)),
      created: daysAgo(1 + 3 * age),
    }
  })

const idsFrom = (first: number, count: number) => Array.from({length: count}, (_, index) => first + index)

const sampleDocument = (id: number, title: string, original: string): Pfile => ({
  id,
  title,
  original,
  status: 'APPROVED',
  serviceIds: [],
  created: daysAgo(400),
})

export const samplePortfolio = (): Portfolio => ({
  photos: samplePhotos(60),
  albums: [
    {id: 4, name: 'Кухни', pfileIds: [...KITCHENS], sortType: 'NEW'},
    {id: 5, name: 'Квартира на Соколе', pfileIds: idsFrom(1, 45), sortType: 'NEW'},
    {id: 6, name: 'Ремонт под ключ', pfileIds: idsFrom(1, 50), sortType: 'NEW'},
    {id: 7, name: 'Дом в Истре', pfileIds: idsFrom(21, 30), sortType: 'OLD'},
    {id: 8, name: 'Балконы', pfileIds: [], sortType: 'NEW'},
  ],
  documents: [
    sampleDocument(9002, 'Удостоверение о повышении квалификации', '/pfile-documents/green.jpg'),
    sampleDocument(9001, 'Диплом', '/pfile-documents/red.jpg'),
  ],
})
