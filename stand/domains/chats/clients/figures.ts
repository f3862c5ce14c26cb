/*
 * Rewrites the ways in which people put hours, dates and thousands into a few forms with digits,
 * so that later patterns have less to cover. inFigures depends on its order: short names of days
 * and months are written out first, because the patterns for dates look for full months. "3-го
 * января" loses its ending before bare days get a month, or it would end up with two. Days without
 * a month and "через 3 дня" are counted from today, so the same text may read differently
 * tomorrow.
 */
import range from 'lodash/range'
import {DAY} from '../../../dates'

/** In the genitive, as in "1 января". */
export const MONTHS = range(12).map(month =>
  new Date(2000, month, 1).toLocaleDateString('ru', {day: 'numeric', month: 'long'}).replace('1 ', ''),
)

/** Also after "к" and "после". */
const HOURS_IN_WORDS = [
  'час[ау]?',
  'дв(?:а|ум|ух)',
  'тр(?:и|[её]м|[её]х)',
  'четыр(?:е|[её]м|[её]х)',
  'пят[ьи]',
  'шест[ьи]',
  'сем[ьи]',
  'вос(?:емь|ьми)',
  'девят[ьи]',
  'десят[ьи]',
  'одиннадцат[ьи]',
  'двенадцат[ьи]',
]

/**
 * A word's place in the list is its hour: "двух" is at index 1 and gives 2, and an unknown word
 * gives 0. Without ^ and $, "восемь" would be read as 7, for it contains "семь".
 */
const readHour = (word: string) =>
  HOURS_IN_WORDS.findIndex(hour => new RegExp(`^${hour}$`, 'i').test(word)) + 1

/** "1500 ₽ в час" is a price. */
const HOUR_IN_WORDS = new RegExp(
  `(?<!\\p{L})(?!в час(?! дня))(в|к|с|после) (${HOURS_IN_WORDS.join('|')})(?!\\p{L})(?: час\\p{L}*)?`,
  'giu',
)

/**
 * "10:00–14:00" becomes "с 10:00 до 14:00". Both sides need minutes, so "10-14" is left as it is.
 */
const HOURS_WITH_DASH = /(\d{1,2}:\d\d) ?[–—-] ?(\d{1,2}:\d\d)/g

/** "31.12" and "31.12.2026". */
const DATE_IN_DIGITS = /(?<![\d.,])(\d{1,2})\.(0[1-9]|1[0-2])(?:\.\d{2,4})?(?![\d%])/g
/** "3-го января". */
const ORDINAL_OF_MONTH = new RegExp(`(?<!\\d)(\\d{1,2})-?(?:го|е) (?=${MONTHS.join('|')})`, 'giu')
/** "31-го" and "31 числа". */
const DAY_OF_MONTH = /(?<!\d)(\d{1,2})(?:-?го(?: числа)?| числа)(?!\p{L})/giu

/** "30 или 31 декабря" and "с 2 по 5 января". */
const DAYS_OF_MONTH = new RegExp(
  `(?<![\\d:])(?:с )?(\\d{1,2})( или | и | по |-)(\\d{1,2}) (${MONTHS.join('|')})`,
  'giu',
)

/**
 * Takes its arguments in the order in which replace passes the match and its groups. "30 или 31
 * декабря" becomes "30 декабря или 31 декабря", and "с 2 по 5 января" becomes a list of four
 * dates, each with its month.
 */
function allWithMonth(words: string, first: string, between: string, last: string, month: string) {
  if (!/по|-/.test(between)) return `${first} ${month}${between}${last} ${month}`
  // range leaves out its end, hence the 1 that is added to keep the last day in.
  const days = range(Number(first), Number(last) + 1)
  return days.length > 0 ? days.map(day => `${day} ${month}`).join(', ') : words
}

/** "Через неделю" and "через 3 дня". */
const DAYS_FROM_NOW = /через (?:неделю|(\d|два|три|четыре|пять) дн\p{L}+)/giu
/**
 * Each word stands at the index of its number, and the two empty strings hold the places of 0 and
 * 1.
 */
const FEW = ['', '', 'два', 'три', 'четыре', 'пять']

function inDays(count?: string) {
  const days = count ? Number(count) || FEW.indexOf(count.toLowerCase()) : 7
  // The Date carries over into the next month or year: three days after 30 December is "2 января".
  const date = new Date(Date.now() + days * DAY)
  return `${date.getDate()} ${MONTHS[date.getMonth()]}`
}

function withMonth(day: string) {
  const today = new Date()
  // A day that has passed belongs to the next month: on 20 December "3-го" is "3 января", where %
  // 12 turns month 12 into 0. Today's own number stays in this month.
  const isOver = Number(day) < today.getDate()
  return `${day} ${MONTHS[(today.getMonth() + (isOver ? 1 : 0)) % 12]}`
}

/** "В сб", "2 янв", "перенесём на вечер". */
const SHORT: [RegExp, string][] = [
  ...['понедельник', 'вторник', 'среду', 'четверг', 'пятницу', 'субботу', 'воскресенье'].map(
    (day, index): [RegExp, string] => [
      new RegExp(`(?<!\\p{L})${['пн', 'вт', 'ср', 'чт', 'пт', 'сб', 'вс'][index]}(?!\\p{L})`, 'giu'),
      day,
    ],
  ),
  ...MONTHS.map((month): [RegExp, string] => [
    new RegExp(`(?<=\\d )${month.slice(0, 3)}(?!\\p{L})\\.?`, 'giu'),
    month,
  ]),
  [/(?<!\p{L})на вечер(?!\p{L})/giu, 'вечером'],
  [/(?<!\p{L})на утро(?!\p{L})/giu, 'утром'],
  [/(?<=перенес\p{L}* (?:\p{L}+ )?)на (?=\d{1,2}(?: час|[.!?]|$))/giu, 'в '],
  [/(?<=(?:давайте|сдвинем) )на (?=\d{1,2}[.!?]*$)/giu, 'в '],
]

/** People write hours and dates in many ways: here each becomes "в 7 вечера" or "31 декабря". */
export const inFigures = (text: string) =>
  SHORT.reduce((longer, [words, meaning]) => longer.replace(words, meaning), text)
    .replace(HOURS_WITH_DASH, 'с $1 до $2')
    .replace(HOUR_IN_WORDS, (_, from, word) => `${from} ${readHour(word)}`)
    .replace(DATE_IN_DIGITS, (_, day, month) => `${Number(day)} ${MONTHS[month - 1]}`)
    .replace(ORDINAL_OF_MONTH, '$1 ')
    .replace(DAY_OF_MONTH, (_, day) => withMonth(day))
    .replace(DAYS_OF_MONTH, allWithMonth)
    .replace(DAYS_FROM_NOW, (_, count) => inDays(count))

/**
 * Here too the index is the number. The pattern below leaves out the empty string at 0, which
 * would match anywhere.
 */
const THOUSANDS_IN_WORDS = [
  '',
  'одна',
  'две',
  'три',
  'четыре',
  'пять',
  'шесть',
  'семь',
  'восемь',
  'девять',
  'десять',
]
const THOUSANDS = new RegExp(
  `(?<![\\p{L}\\d])(?:(\\d{1,3}(?:[.,]5)?|полторы|${THOUSANDS_IN_WORDS.slice(1).join('|')}) ?)?(?:тысяч\\p{L}*|тыс(?!\\p{L})\\.?)`,
  'giu',
)

/** "3 тысячи", "2,5 тыс." and "полторы тысячи". */
export const sumsInFigures = (text: string) =>
  text.replace(THOUSANDS, (_, count = 'одна') => {
    // "2,5" isn't in the list, so indexOf gives -1 and the digits are read instead: 2.5 * 1000 =
    // 2500. "Полторы" gives 1500, and a bare "тысяча" takes the default and gives 1000.
    const word = count.toLowerCase()
    const thousands = word === 'полторы' ? 1.5 : THOUSANDS_IN_WORDS.indexOf(word)
    return String((thousands > 0 ? thousands : Number(word.replace(',', '.'))) * 1000)
  })
