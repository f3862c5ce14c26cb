/*
 * Puts one fixed text at a time through `readArguments`, and checks the switch and the number that
 * come out.
 */
import {readArguments} from './readArguments'

test.each([
  [undefined, false, undefined],
  ['', true, undefined],
  ['true', true, undefined],
  ['false', false, undefined],
  ['10000', true, 10000],
  ['0', false, 0],
  ['10 s', true, undefined],
])('%p: on is %p, the number is %p', (text, isOn, number) => {
  const given = readArguments(() => text)
  // Without this each row would read as a missing argument: off, and no number.
  given.noteScreen()
  expect(given.isOn('any')).toBe(isOn)
  expect(given.number('any')).toBe(number)
})

test('nothing is read before there is a screen', () => {
  const read = jest.fn()
  expect(readArguments(read).isOn('any')).toBe(false)
  expect(read).not.toHaveBeenCalled()
})
