/*
 * Checks the rules of the work conditions: which year a start gets, what is sent to the gateway,
 * and when a form, a price or a tapped slot is accepted. The dates depend on a faked clock, given
 * back after each test.
 */
import {
  canConfirmPrice,
  canSend,
  readConditions,
  readPrice,
  shorter,
  tappedSlotOf,
  toVariables,
  type WorkConditions,
} from './workConditions'

afterEach(() => jest.useRealTimers())

// Of the same day in this year, the next and the last, the one nearest to today wins: on 26
// December 2026, 5 January lies 355 days back in 2026 but ten days ahead in 2027. A text without a
// day gives today.
test.each([
  ['2026-12-26', '05.01', '2027-01-05'],
  ['2027-01-02', '30.12', '2026-12-30'],
  ['2026-06-01', '12.05', '2026-05-12'],
  ['2027-12-26', '29.02', '2028-02-29'],
  ['2026-06-01', 'скоро', '2026-06-01'],
])('on %s the start "%s" is sent as %s', (today, value, date) => {
  jest.useFakeTimers({now: new Date(`${today}T12:00`)})
  expect(toVariables(readConditions([{key: 'START_DATE', value}])).date).toBe(date)
})

test('a later item wins, a missing one takes its default, and the gateway gets whole numbers', () => {
  // 1.33 hours are 79.8 minutes, rounded to 80. The item without a key is passed over.
  const items = [{key: 'DURATION', value: '2'}, {value: '7'}, {key: 'DURATION', value: '1.33'}]

  expect(toVariables(readConditions(items))).toMatchObject({time: '10:00', duration: 80, price: 0})
})

test('a task never gets shorter than half an hour', () => {
  expect([0, 0.5, 1].map(shorter)).toEqual([0.5, 0.5, 0.5])
})

const fromServer = {date: new Date(2026, 4, 12), time: '09:30', duration: 2, price: 5000}

// The second row differs only in the year, which the comparison leaves out.
test.each<[Partial<WorkConditions>, boolean]>([
  [{}, false],
  [{date: new Date(2027, 4, 12)}, false],
  [{date: new Date(2026, 4, 13)}, true],
  [{time: '10:00'}, true],
  [{time: ''}, false],
  [{duration: 0}, false],
  [{price: 0}, false],
])('conditions changed by %j can be sent: %s', (changes, expected) => {
  expect(canSend({...fromServer, ...changes}, fromServer)).toBe(expected)
})

// Only the first comma becomes a point, so "1,2,3" is no number and counts as 0.
test.each([
  ['5\u00a0000', '', true],
  ['5000', '', true],
  ['5000,4', '', true],
  ['6000', '', false],
  ['6000', 'Больше работы', true],
  ['', 'Бесплатно', false],
  ['0,4', 'Почти бесплатно', false],
  ['1,2,3', 'Опечатка', false],
])('in place of 5000, the price "%s" with the reason "%s" is taken: %s', (text, reason, expected) => {
  expect(canConfirmPrice(readPrice(text), reason, 5000)).toBe(expected)
})

test('a tap selects its own slot, before or after the selected one, and clears that one', () => {
  const runs = [['11:00', '11:30', '12:00'], ['12:00', '12:30', '13:00'], []]
  expect(runs.map(run => tappedSlotOf(run, '12:00'))).toEqual(['11:00', '13:00', undefined])
})
