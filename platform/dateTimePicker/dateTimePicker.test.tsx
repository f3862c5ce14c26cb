/*
 * Works the date dialog through its field and its two buttons, and checks both what `onChange`
 * hears and that the field leaves the document.
 */
import {fireEvent, render, screen} from '@testing-library/react'
import {DatePicker} from '.'

/**
 * Month 11 is December. So late on the last day of a year, a day taken from UTC would differ in
 * many time zones.
 */
const value = new Date(2024, 11, 31, 23, 30)

function open() {
  const onChange = jest.fn()
  const {unmount} = render(<DatePicker value={value} minimumDate={value} onChange={onChange} />)
  return {onChange, unmount, field: screen.getByDisplayValue('2024-12-31')}
}

test('another day is chosen, at the same time of day', () => {
  const {onChange, field} = open()
  fireEvent.change(field, {target: {value: '2025-02-01'}})
  fireEvent.click(screen.getByText('ОК'))
  // Months count from zero, so 1 is February; 23:30 is kept from `value`.
  expect(onChange.mock.calls).toEqual([[new Date(2025, 1, 1, 23, 30)]])
  // The choice itself closes the dialog, before any unmounting.
  expect(field.isConnected).toBe(false)
})

test.each([
  ['a day that is too early', '2024-12-30'],
  ['an emptied field', ''],
])('%s is not taken', (_, text) => {
  const {onChange, field, unmount} = open()
  fireEvent.change(field, {target: {value: text}})
  fireEvent.click(screen.getByText('ОК'))
  // The minimum is the 31st, so the 30th is one day too early.
  expect(onChange).not.toHaveBeenCalled()
  unmount()
  expect(field.isConnected).toBe(false)
})

test('a dialog that is closed gives no day', () => {
  const {onChange} = open()
  fireEvent.click(screen.getByText('Отмена'))
  expect(onChange.mock.calls).toEqual([[undefined]])
})
