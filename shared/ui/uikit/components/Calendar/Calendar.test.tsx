/*
 * Checks which month `Calendar` shows and what it reports, with arrows and days pressed as a user
 * would.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {Calendar} from './Calendar'

const title = () => screen.getByTestId('calendarMonth').textContent
const press = (arrow: string) => fireEvent.click(screen.getByLabelText(arrow))

afterEach(() => jest.useRealTimers())

test('who looks ahead on the last day of a year can come back to today and choose it', () => {
  // With `minDate` left out, the afternoon of 31 December is the lower limit, and one step ahead
  // crosses into a new year.
  jest.useFakeTimers({now: new Date(2024, 11, 31, 15)})
  const [onChange, onMonthChange] = [jest.fn(), jest.fn()]
  renderInKit(<Calendar selectedDays={[]} onChange={onChange} onMonthChange={onMonthChange} />)

  press('Следующий месяц')
  expect(title()).toBe('Январь')
  press('Предыдущий месяц')
  press('Предыдущий месяц')
  // Three presses make two reports: the arrow back is disabled once the month of today is reached.
  expect(onMonthChange.mock.calls).toEqual([[new Date(2025, 0, 1)], [new Date(2024, 11, 1)]])

  fireEvent.click(screen.getByText('30'))
  fireEvent.click(screen.getByText('31'))
  // The 30th lies before today, so its tap is not heard. The 31st stays open although its midnight
  // is earlier than 15:00.
  expect(onChange.mock.calls).toEqual([[[new Date('2024-12-31T00:00Z')]]])
})

test('it opens on the earliest selected day, and later follows only a forced month', () => {
  const [march, may] = [new Date(2025, 2, 8, 12), new Date(2025, 4, 9, 12)]
  const {rerender} = renderInKit(<Calendar selectedDays={[may, march]} />)
  expect(title()).toBe('Март')
  expect(screen.getByTestId('uiCalendarDaySelected').textContent).toBe('8')

  // A new selection alone leaves the month where it was.
  rerender(<Calendar selectedDays={[may]} />)
  expect(title()).toBe('Март')
  rerender(<Calendar selectedDays={[]} forceMonth={may} />)
  expect(title()).toBe('Май')
  // A forced month does not hold the calendar: the arrows still turn it.
  press('Следующий месяц')
  expect(title()).toBe('Июнь')
})
