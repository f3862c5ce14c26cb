/*
 * Holds one written-out order for each way of answering, as a pair of a specialty's number and the
 * case itself. The Record over `FirstKind` makes a missing or unknown key a type error, so a new
 * kind needs its order here. The specialty is checked only as a number, so a wrong one would
 * compile. Where a text speaks of photos, its entry carries `photos` too, and the two have to
 * change together.
 */
import type {FirstKind} from '../../orderCard/orderKinds'
import type {OrderCase} from './Specialty'

/**
 * Five entries share this number, so a change moves them all. Among them are `arepl`, the only
 * entry that sets `answers`, and `infoSlide`, the only one that sets `from`.
 */
const MATHS = 101
/**
 * Stands under `leadGeneration`, `autoAssigned` and `busy`. None of these has photos, and only the
 * first can be done anywhere but remotely.
 */
const PHYSICS = 103
/**
 * Used by `tmlUtochn` alone. Its text points to a photo of the textbook, which is why one photo is
 * asked for there.
 */
const CHEMISTRY = 104
/**
 * Stands under `tariffs` and `toTake`, both for small children and both in person: neither lists
 * `remote` among its places.
 */
const BEFORE_SCHOOL = 106
/**
 * Stands under `safeDeal` and `freeInfoSlide`. Both can be done remotely, the second also at the
 * client's.
 */
const INFORMATICS = 107
/**
 * Used by `standard` alone, the one entry whose only place is the client's, since its text asks
 * for delivery.
 */
const CONFECTIONERY = 603

/**
 * The orders at the top of the board, by the way in which they are answered. Marina can do all of them but one, which
 * takes the tariff of set prices: that is for Vera.
 */
export const NEWEST: Record<FirstKind, [specialtyId: number, OrderCase]> = {
  exactPrice: [
    MATHS,
    {
      title: 'Математика, 9 класс, до ОГЭ',
      text: 'Дочь пишет пробники на 15 баллов, хотим 22. Уравнения решает, а к геометрии не знает, как подступиться. На фото последний пробник.',
      price: 1800,
      photos: 'notebook',
      photoCount: 2,
      places: ['client', 'specialist'],
    },
  ],
  leadGeneration: [
    PHYSICS,
    {
      title: 'Физика, 10 класс, газовые законы',
      text: 'Механику сын понимал, а на газах потерялся. До контрольной две недели, нужно занятий пять.',
      price: 1900,
      places: ['remote', 'client'],
    },
  ],
  tariffs: [
    BEFORE_SCHOOL,
    {
      title: 'Помочь с уроками, 1 класс',
      text: 'Математика и русский, два раза в неделю после обеда. Девочка спокойная, но быстро устаёт.',
      price: 1100,
      places: ['client', 'specialist'],
    },
  ],
  standard: [
    CONFECTIONERY,
    {
      title: 'Зефир и печенье на детский праздник',
      text: 'Двенадцать детей, без красителей и орехов. Нужно привезти к половине десятого.',
      price: 5000,
      photos: 'cake',
      places: ['client'],
    },
  ],
  safeDeal: [
    INFORMATICS,
    {
      title: 'Python для школьника, шесть занятий',
      text: 'Сыну 13 лет, сам написал «угадай число» и хочет дальше. Нужен короткий курс, в конце своя маленькая игра.',
      price: 1600,
      places: ['remote'],
    },
  ],
  toTake: [
    BEFORE_SCHOOL,
    {
      title: 'Подготовить к поступлению в гимназию',
      text: 'Будет собеседование: устный счёт, пересказ, логические задачи. Ребёнку шесть с половиной, читает хорошо.',
      price: 1400,
      places: ['client', 'specialist'],
    },
  ],
  infoSlide: [
    MATHS,
    {
      title: 'Разобрать вариант ЕГЭ',
      text: 'Решала сама, застряла на стереометрии и параметре. Сфотографировала всё, что не получилось.',
      price: 2400,
      photos: 'notebook',
      photoCount: 7,
      from: 'woman',
      places: ['remote'],
    },
  ],
  tmlUtochn: [
    CHEMISTRY,
    {
      title: 'Химия, 8 класс',
      text: 'Пропустили начало: валентность, формулы, уравнивание реакций. Учебник по фото.',
      price: 1500,
      photos: 'textbooks',
      photoCount: 1,
      places: ['remote'],
    },
  ],
  disabled: [
    MATHS,
    {
      title: 'Математика для группы из восьми человек',
      text: 'Учебный центр ищет преподавателя на весь год, два вечера в неделю. Программа есть, кабинет у нас или ваш.',
      price: 3200,
      places: ['client', 'specialist'],
    },
  ],
  autoAssigned: [
    PHYSICS,
    {
      title: 'Физика, подготовка к зачёту',
      text: 'Первый курс, зачёт по электричеству. Одного-двух занятий хватит, вопросы пришлю.',
      price: 2000,
      places: ['remote'],
    },
  ],
  arepl: [
    MATHS,
    {
      title: 'Алгебра, 7 класс',
      text: 'Формулы сокращённого умножения и графики. Мальчик всё понимает, но невнимательный.',
      price: 1400,
      answers: 12,
      places: ['client', 'specialist'],
    },
  ],
  freeInfoSlide: [
    INFORMATICS,
    {
      title: 'Информатика, ЕГЭ с нуля',
      text: 'Одиннадцатый класс, решили сдавать в последний момент. Программировать не умеет совсем.',
      price: 2200,
      photos: 'textbooks',
      places: ['remote', 'client'],
    },
  ],
  busy: [
    PHYSICS,
    {
      title: 'Физика, 7 класс',
      text: 'Первый год физики, и сразу тройка. Плотность, давление, задачи с единицами измерения.',
      price: 1500,
      places: ['remote'],
    },
  ],
  paused: [
    MATHS,
    {
      title: 'Высшая математика, интегралы',
      text: 'Заочное отделение, сессия в следующем месяце. Нужно научиться решать типовые задания, их двенадцать.',
      price: 2000,
      photos: 'blackboard',
      places: ['remote'],
    },
  ],
}
