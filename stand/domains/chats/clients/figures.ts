import range from 'lodash/range'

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

const readHour = (word: string) =>
  HOURS_IN_WORDS.findIndex(hour => new RegExp(`^${hour}$`, 'i').test(word)) + 1

/** "1500 ₽ в час" is a price. */
const HOUR_IN_WORDS = new RegExp(
  `(?<!\\p{L})(?!в час(?! дня))(в|к|с|после) (${HOURS_IN_WORDS.join('|')})(?!\\p{L})(?: час\\p{L}*)?`,
  'giu',
)

const HOURS_WITH_DASH = /(\d{1,2}:\d\d) ?[–—-] ?(\d{1,2}:\d\d)/g

/** "31.12" and "31.12.2026". */
const DATE_IN_DIGITS = /(?<![\d.,])(\d{1,2})\.(0[1-9]|1[0-2])(?:\.\d{2,4})?(?![\d%])/g
/** "3-го января". */
const ORDINAL_OF_MONTH = new RegExp(`(?<!\\d)(\\d{1,2})-?(?:го|е) (?=${MONTHS.join('|')})`, 'giu')
/** "31-го" and "31 числа". */
const DAY_OF_MONTH = /(?<!\d)(\d{1,2})(?:-?го(?: числа)?| числа)(?!\p{L})/giu

function withMonth(day: string) {
  const today = new Date()
  const isOver = Number(day) < today.getDate()
  return `${day} ${MONTHS[(today.getMonth() + (isOver ? 1 : 0)) % 12]}`
}

/** People write hours and dates in many ways: here each becomes "в 7 вечера" or "31 декабря". */
export const inFigures = (text: string) =>
  text
    .replace(HOURS_WITH_DASH, 'с $1 до $2')
    .replace(HOUR_IN_WORDS, (_, from, word) => `${from} ${readHour(word)}`)
    .replace(DATE_IN_DIGITS, (_, day, month) => `${Number(day)} ${MONTHS[month - 1]}`)
    .replace(ORDINAL_OF_MONTH, '$1 ')
    .replace(DAY_OF_MONTH, (_, day) => withMonth(day))
