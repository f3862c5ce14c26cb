/*
 * Checks two hooks that keep the shown text apart from the owner's value. The first test plays an
 * owner that hands each entry back; in the second the owner's value stays put until the rerender.
 */
import {act, renderHook} from '@testing-library/react'
import {useState} from 'react'
import {useMaskedInputValue} from './useMaskedInputValue'
import {usePatternCheckWithFormatting} from './usePatternCheckWithFormatting'

const PHONE = '+[0] [000] [000] [00] [00]'

test('a masked field formats its value and what is typed, lets a separator be deleted, and follows a new mask', () => {
  const digitsHeard: string[] = []
  const {result, rerender} = renderHook(
    mask => {
      const [value, setValue] = useState('799')
      // An empty object is enough for a field here; with null the hook would take typed text
      // unmasked.
      return useMaskedInputValue({current: {}}, value, mask, (text, digits) => {
        setValue(text)
        digitsHeard.push(digits)
      })
    },
    {initialProps: PHONE},
  )
  const type = (text: string) => {
    act(() => result.current[1](text))
    return result.current[0]
  }

  expect(result.current[0]).toBe('+7 99')
  expect(type('+7 999')).toBe('+7 999 ')
  // This deletes the trailing space. The owner's echo equals the shown text, so it isn't masked
  // again, which would restore the space.
  expect(type('+7 999')).toBe('+7 999')
  expect(digitsHeard).toEqual(['7999', '7999'])

  rerender('+[000] [00]')
  // The digits 7999 are regrouped as three and one.
  expect(result.current[0]).toBe('+799 9')
})

test('an entry is formatted, refused unless it then matches the pattern, and gives way to a new value', () => {
  const onChangeText = jest.fn()
  const addColon = (previous: string, typed: string) =>
    typed.length === 2 && previous.length < 2 ? `${typed}:` : typed
  const {result, rerender} = renderHook(
    value => usePatternCheckWithFormatting(value, onChangeText, '^(\\d?|\\d\\d:?)$', addColon),
    {initialProps: ''},
  )

  for (const typed of ['1', '1x', '12']) act(() => result.current[1](typed))
  // The refused `1x` leaves `1` on show, so `12` is formatted against a one-character text and
  // gains its colon.
  expect(onChangeText.mock.calls).toEqual([['1'], ['12:']])
  expect(result.current[0]).toBe('12:')

  rerender('9')
  expect(result.current[0]).toBe('9')
})
