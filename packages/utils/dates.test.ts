/*
 * Checks the date helpers against a clock that stands at noon on 14 March 2024, local time. The
 * tables pair arguments with the text expected for them, and many rows sit on a border where the
 * text changes its form. Real timers come back after each test.
 */
import {areDatesEqualWithoutTime, isWeeksPassed, tomorrow} from './calendar'
import {getDateTimeForLog, getMinutesAndSecondsFromSeconds} from './clockTexts'
import {convertDateToInformativeString, convertTimestampToInformativeString, simpleDate} from './dateTexts'
import {getMonthRange, shortMonth} from './months'

/**
 * Months count from 0, so 2 is March. Local parts keep this at noon whatever the time zone.
 */
const NOW = new Date(2024, 2, 14, 12, 0, 0)

beforeEach(() => jest.useFakeTimers({now: NOW}))
afterEach(() => jest.useRealTimers())

// The year appears as soon as it differs from the current one, for a later year as for an earlier
// one. The ISO row is built from local parts, so it reads 07:08 in any time zone.
test.each<[Parameters<typeof convertDateToInformativeString>, string]>([
  [['2024-03-14 09:05:00'], '09:05'],
  [['2024-03-14 09:05:00', 'when', false], 'Сегодня'],
  [['2024-03-13 18:40:00'], 'Вчера'],
  [['2024-03-13 18:40:00', 'howLong'], 'Вчера в 18:40'],
  [['2024-03-13 18:40:00', 'howLong', false], 'Вчера'],
  [['2024-03-12 14:05:00'], '12 мар'],
  [['2024-03-12 14:05:00', 'howLong'], '12 мар в 14:05'],
  [['2023-03-14 14:05:00', 'when', true, false], '14 марта 2023'],
  [['2025-01-02 14:05:00'], '2 янв 2025'],
  [[new Date(2024, 2, 14, 7, 8).toISOString()], '07:08'],
  [['скоро'], 'скоро'],
  [[new Date(Number.NaN)], 'NaN'],
])('the moment %j reads "%s"', (args, text) => {
  expect(convertDateToInformativeString(...args)).toBe(text)
})

// Minutes are rounded, so the borders lie at half a minute: 89 seconds make 1.48 and round to 1,
// 90 make 1.5 and round to 2. A time too far ahead falls back to a date with a short month, while
// an old one has its month in full.
test.each([
  [-31, '14 мар'],
  [-30, 'только что'],
  [89, 'только что'],
  [90, '2 минуты назад'],
  [21 * 60, '21 минуту назад'],
  [3599, '60 минут назад'],
  [3600, '1 час назад'],
  [5 * 3600 + 3000, '5 часов назад'],
  [48 * 3600, '12 марта'],
])('an age of %i seconds reads "%s"', (age, text) => {
  expect(convertTimestampToInformativeString(NOW.getTime() / 1000 - age)).toBe(text)
})

test('a date can carry its time behind any separator', () => {
  expect(simpleDate('2023-03-05 14:05:00', true, false, true)).toBe('5 марта 2023 в 14:05')
  expect(simpleDate('2023-03-05 14:05:00', false, false, true, ' ')).toBe('5 марта 14:05')
})

test('months wrap around the year in both directions', () => {
  expect(getMonthRange(new Date(2024, 10), 3)).toEqual(['Ноябрь', 'Декабрь', 'Январь'])
  // A negative count gives the months that end with the given one, still in calendar order.
  expect(getMonthRange(new Date(2024, 1), -3)).toEqual(['Декабрь', 'Январь', 'Февраль'])
  // The first of 26 months ending in February 2024 is January 2022, index 1 - 25 = -24, so adding
  // 12 once would not bring it back into the year.
  expect(getMonthRange(new Date(2024, 1), -26)[0]).toBe('Январь')
  expect([0, 12, 13].map(shortMonth)).toEqual(['', 'дек', ''])
})

test('weeks have passed from the same clock time on', () => {
  // Two weeks before the fixed noon is noon on 29 February, and that very moment counts as passed.
  expect(isWeeksPassed('2024-02-29 12:00:00', 2)).toBe(true)
  expect(isWeeksPassed('2024-02-29 12:01:00', 2)).toBe(false)
})

test('comparing days leaves a date alone, asking for its next day moves it', () => {
  const date = new Date(2024, 1, 29, 23, 59)
  expect(areDatesEqualWithoutTime(date, '2024-02-29 00:00:00')).toBe(true)
  // Moves `date` itself and keeps its clock time, whereas the comparison above set only its own
  // copy to midnight.
  tomorrow(date)
  expect(date).toEqual(new Date(2024, 2, 1, 23, 59))
})

test('a countdown drops whole hours, and a log is in local time', () => {
  // 3725.9 seconds are 62 minutes and 5.9 seconds: 62 % 60 leaves 2, and the fraction is cut off.
  expect(getMinutesAndSecondsFromSeconds(3725.9)).toBe('02:05')
  expect(getDateTimeForLog()).toBe('2024-03-14 12:00:00')
  expect(getDateTimeForLog(0)).toBe('1970-01-01 00:00:00')
})
