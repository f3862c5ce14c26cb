/*
 * Checks the form's functions without any rendering: opening a stored schedule, toggling days,
 * naming what is missing, and turning the form back into intervals. Stored times may carry
 * seconds, while the results expected here have none.
 */
import {
  EMPTY_FORM,
  findProblem,
  formOf,
  hoursWithin,
  intervalsOf,
  isSameSchedule,
  toggleWeekday,
  type Weekday,
} from './scheduleForm'

/**
 * The defaults carry seconds on purpose, so the expected `09:00` also proves that they are cut.
 */
const on = (weekday: Weekday, start = '09:00:00', end = '18:00:00') => ({weekday, start, end})
/**
 * `formOf` gives undefined for an empty schedule, hence the fallback.
 */
const loaded = (...schedule: ReturnType<typeof on>[]) => formOf(schedule) ?? EMPTY_FORM

test('equal hours open as one row, whose hours an added day takes', () => {
  // Friday has seconds and Monday has none, yet they count as equal. Days keep the order in which
  // they were added, not that of the week.
  const form = toggleWeekday(loaded(on('FRIDAY'), on('MONDAY', '09:00', '18:00')), 'SUNDAY')

  expect(findProblem(form)).toBeUndefined()
  expect(intervalsOf(form)).toEqual(
    (['FRIDAY', 'MONDAY', 'SUNDAY'] as const).map(day => on(day, '09:00', '18:00')),
  )
  expect(findProblem({...form, isUnifiedMode: false})).toEqual({
    message: 'Заполните время работы',
    rows: ['SUNDAY'],
  })
})

test('with differing hours, a day that is taken out and put back has none', () => {
  // Hours that run past midnight, 22:00 to 02:00, come back unchanged.
  const form = loaded(on('MONDAY'), on('SATURDAY', '22:00', '02:00'))

  expect(intervalsOf(form)).toEqual([on('MONDAY', '09:00', '18:00'), on('SATURDAY', '22:00', '02:00')])
  expect(findProblem(toggleWeekday(toggleWeekday(form, 'MONDAY'), 'MONDAY'))?.rows).toEqual(['MONDAY'])
})

test('an empty schedule needs a day, and then hours', () => {
  expect(formOf([])).toBeUndefined()
  expect(findProblem(EMPTY_FORM)).toEqual({message: 'Выберите хотя бы один рабочий день', rows: []})
  // The null row is the common one: a first day opens with shared hours still to be filled.
  expect(findProblem(toggleWeekday(EMPTY_FORM, 'MONDAY'))?.rows).toEqual([null])
})

test('neither the order of the days nor seconds make a schedule another one', () => {
  const stored = [on('MONDAY'), on('TUESDAY')]

  expect(isSameSchedule([on('TUESDAY', '09:00', '18:00'), on('MONDAY')], stored)).toBe(true)
  expect(isSameSchedule([on('MONDAY'), on('TUESDAY', '10:00')], stored)).toBe(false)
  expect(isSameSchedule([on('MONDAY')], stored)).toBe(false)
})

test.each([
  ['09:00:00', '11:00:00', ['09:00', '10:00', '11:00']],
  ['09:30', '11:00', []],
  ['22:00', '02:00', []],
  [null, null, []],
])('the picker opens %s to %s with %j', (start, end, hours) => {
  expect(hoursWithin({start, end})).toEqual(hours)
})
