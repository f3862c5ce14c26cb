/*
 * Builds the portfolios that are there at the start: a large one of sixty generated photos with
 * albums and documents, and small ones listed by hand. A photo's id decides its subject, its
 * variant and its status, so the same id gives the same photo on each start, while its date is
 * counted back from the current time. The albums refer to photos by these ids, so changing the
 * number of photos or the numbering affects them too.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY_IN_SECONDS} from '../../dates'
import {type PhotoSubject, photoName} from '../pictures/photos'
import type {Pfile, Portfolio} from './portfolio'

/**
 * Generated photos use the variants 1 to 9. Keep this below 11, the variant that the clients'
 * review photos use, or the two would mix.
 */
const VARIANTS = 9

/** The services are nodes of the catalogue. */
type Work = [subject: PhotoSubject, title: string, serviceIds: number[]]

const GEOMETRY: Work = ['blackboard', 'Геометрия: чертёж, с которого всё видно', [101]]

/** In an order that gives her albums dark covers: a light photo would hide the album's white name. */
const MARINAS: Work[] = [
  ['notebook', 'Разбор пробника: каждая ошибка со своим правилом', [10102, 10103]],
  GEOMETRY,
  ['textbooks', 'По этим книгам готовимся к ЕГЭ', [10102]],
  ['blackboard', 'Производная за одно занятие', [101, 10102]],
  ['blackboard', '', [101]],
  ['notebook', 'Конспект по кинематике', [103, 10302]],
]

/** The photos that show geometry, whatever their turn would be. */
const GEOMETRY_IDS = [31, 17, 12]
/**
 * Exceptions by photo id; the other generated photos are approved. The ids are among the newest of
 * the sixty.
 */
const STATUSES: Record<number, Pfile['status']> = {60: 'NEW', 58: 'NEW', 57: 'REJECTED', 52: 'REJECTED'}

/**
 * In whole unix seconds, as Pfile.created expects.
 */
const daysAgo = (days: number) => Math.floor(Date.now() / 1000) - days * DAY_IN_SECONDS

/**
 * Shared with the reviewed orders, so a change to the suffix alters their files as well.
 */
export const sampleOriginal = (subject: PhotoSubject, variant: number) =>
  `${photoName(subject, variant)}-w620.jpg`

/**
 * Age is a place in the list, not a number of days: place 0 was created a day ago, place 2 seven
 * days ago. Dates therefore fall along with the ids.
 */
const samplePhoto = (
  id: number,
  [subject, title, serviceIds]: Work,
  variant: number,
  age: number,
): Pfile => ({
  id,
  title,
  serviceIds,
  status: 'APPROVED',
  original: sampleOriginal(subject, variant),
  created: daysAgo(1 + 3 * age),
})

/** Photos with the ids from `count` down to 1. */
export const samplePhotos = (count: number): Pfile[] =>
  Array.from({length: count}, (_, age) => {
    const id = count - age
    // The works repeat every six ids: 60 leaves 0 and gets the first work.
    const work = GEOMETRY_IDS.includes(id) ? GEOMETRY : (MARINAS[id % MARINAS.length] as Work)
    // Moves on one variant for every six ids, so that a repeated work gets another picture. Id 60
    // gives 10, then 1 after the remainder, so variant 2. After 54 ids it starts over: 55 has the
    // same work and variant as 1.
    const variant = 1 + (Math.floor(id / MARINAS.length) % VARIANTS)
    return {...samplePhoto(id, work, variant, age), status: STATUSES[id] ?? 'APPROVED'}
  })

/**
 * Counts upwards: 21 and 30 give 21 to 50.
 */
const idsFrom = (first: number, count: number) => Array.from({length: count}, (_, index) => first + index)

const sampleDocument = (id: number, title: string, original: string): Pfile => ({
  id,
  title,
  original,
  status: 'APPROVED',
  serviceIds: [],
  created: daysAgo(400),
})

/**
 * A function, so that each start gets objects of its own. The geometry ids are copied because
 * uploads push into an album's list, and samplePhotos reads the original.
 */
const marinasPortfolio = (): Portfolio => ({
  photos: samplePhotos(60),
  albums: [
    {id: 4, name: 'Геометрия', pfileIds: [...GEOMETRY_IDS], sortType: 'NEW'},
    {id: 5, name: 'Разборы задач', pfileIds: idsFrom(1, 45), sortType: 'NEW'},
    {id: 6, name: 'Подготовка к ЕГЭ', pfileIds: idsFrom(1, 50), sortType: 'NEW'},
    {id: 7, name: 'Летняя школа', pfileIds: idsFrom(21, 30), sortType: 'OLD'},
    {id: 8, name: 'Олимпиады', pfileIds: [], sortType: 'NEW'},
  ],
  documents: [
    sampleDocument(9002, 'Удостоверение о повышении квалификации', '/pfile-documents/green.jpg'),
    sampleDocument(9001, 'Диплом', '/pfile-documents/red.jpg'),
  ],
})

const {marina, andrey, maxim, vera} = SAMPLE_ACCOUNTS

/**
 * The first work is the newest: in a list of four it gets id 4 and variant 1. Ids are therefore
 * unique only within one account.
 */
const WORKS_OF_OTHERS: Record<string, Work[]> = {
  [andrey.id]: [
    ['plumbing', 'Новая разводка в ванной', [211]],
    ['electrics', 'Щиток в двушке', [212]],
    ['plumbing', 'Смеситель на кухне', [211]],
    ['electrics', 'Розетки под рабочую зону', [212]],
  ],
  [maxim.id]: [
    ['floor', 'Ламинат без порогов по всей квартире', [201]],
    ['walls', 'Фартук на кухне', [202]],
    ['room', 'Гостиная после ремонта', [201]],
  ],
  [vera.id]: [
    ['cake', 'Торт на день рождения', [60301]],
    ['cake', 'Капкейки для школьного праздника', [60302]],
    ['cake', 'Торт к годовщине', [60301]],
  ],
}

/** What stands in the profiles when the stand starts, by account id. */
export const samplePortfolios = (): [string, Portfolio][] => [
  [marina.id, marinasPortfolio()],
  ...Object.entries(WORKS_OF_OTHERS).map(([accountId, works]): [string, Portfolio] => [
    accountId,
    {
      photos: works.map((work, age) => samplePhoto(works.length - age, work, 1 + age, age)),
      albums: [],
      documents: [],
    },
  ]),
]
