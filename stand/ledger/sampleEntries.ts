import {SAMPLE_ACCOUNTS} from '../accounts'
import {kopecks, type NewEntry} from './entry'

const HOUR = 60 * 60 * 1000

const LESSONS = [
  'Подготовка к ЕГЭ по математике',
  'Физика, 9 класс',
  'Высшая математика',
  'Подготовка к ОГЭ по математике',
  'Геометрия, 8 класс',
  'Олимпиадная физика',
  'Алгебра, 7 класс',
]

/** Some weeks of a tutor's work, the newest first. */
const tutorsHistory = () =>
  Array.from({length: 44}, (_, index): NewEntry => {
    const subject = LESSONS[index % LESSONS.length]
    const price = 120 + ((index * 37) % 19) * 10
    if (index % 9 === 2) return {kind: 'topUp', money: 1000 + (index % 4) * 500, source: 'Карта VISA •• 4242'}
    if (index % 11 === 5) return {kind: 'commission', money: -price * 4, subject}
    if (index % 13 === 7) return {kind: 'refund', money: price, subject}
    return {kind: 'bid', money: -price, bonus: index % 5 === 1 ? -50 : 0, subject}
  })

/** Begins the history with the top-up that makes it end at this balance. */
function endingAt(balance: number, history: NewEntry[]): NewEntry[] {
  const first = history.reduce((rest, {money}) => rest - kopecks(money), kopecks(balance)) / 100
  return [...history, {kind: 'topUp', money: first, source: 'СБП'}]
}

const HISTORIES: Record<string, () => NewEntry[]> = {
  [SAMPLE_ACCOUNTS.marina.id]: () => endingAt(12345.67, tutorsHistory()),
  [SAMPLE_ACCOUNTS.andrey.id]: () =>
    endingAt(-480, [
      {kind: 'commission', money: -1200, subject: 'Установка бойлера'},
      {kind: 'bid', money: -280, subject: 'Замена смесителя'},
    ]),
}

/** What happened to an account's money before the stand started, the oldest first. */
export const sampleEntries = (accountId: string): NewEntry[] =>
  (HISTORIES[accountId]?.() ?? [])
    .map((entry, index) => ({...entry, at: Date.now() - (3 + index * 29) * HOUR, isSample: true}))
    .reverse()
