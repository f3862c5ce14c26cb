/*
 * Checks masks in two ways: whole texts laid into a phone number's mask, and single edits in a
 * field, where the place of the caret counts too. The expected strings of the second part mark the
 * caret with "|".
 */
import {textMask} from '.'

const russia = '+[0] [000] [000] [00] [00]'
/**
 * All of "[0000009]" is seven digit places, so the mask takes up to 13 digits; the 9 makes no
 * difference to the filling.
 */
const germany = '+[00] [000] [0] [0000009]'
const slovakia = '+[000] [99] [099] [00] [00]'

test.each([
  [russia, '', '', ''],
  [russia, '7', '+7 ', '7'],
  [russia, '+7', '+7 ', '7'],
  [russia, '79123456789', '+7 912 345 67 89', '79123456789'],
  [russia, '+7 (912) 345-67-89', '+7 912 345 67 89', '79123456789'],
  [russia, '791234567890', '+7 912 345 67 89', '79123456789'],
  [russia, 'абв', '+', ''],
  [germany, '491511234567', '+49 151 1 234567', '491511234567'],
  [germany, '4915112345678', '+49 151 1 2345678', '4915112345678'],
  [slovakia, '42112345', '+421 12 345 ', '42112345'],
])('%s over "%s" shows "%s"', (mask, text, shown, digits) => {
  expect(textMask.mask(mask, text)).toBe(shown)
  expect(textMask.unmask(mask, text)).toBe(digits)
  // What is shown is typed on, so it must stay as it is.
  expect(textMask.mask(mask, shown)).toBe(shown)
})

describe('a field that is typed in', () => {
  beforeEach(() => jest.useFakeTimers())

  // The caret is set in a timeout, so the timers must run before the mock's calls are read. An
  // edit at the end sets no caret, and the bar is then put last.
  function type(before: string, typed: string) {
    const setSelectionRange = jest.fn()
    const text = textMask.attach({setSelectionRange}, russia)(typed, before)
    jest.runAllTimers()
    const caret: number | undefined = setSelectionRange.mock.calls[0]?.[0]
    return caret === undefined ? `${text}|` : `${text.slice(0, caret)}|${text.slice(caret)}`
  }

  // For the digit in the middle, "12 45" follows the edit and "+7 93" comes before it: three
  // digits, so the caret goes behind the third digit of "+7 931 245 ".
  test.each([
    ['the first digit', '', '7', '+7 |'],
    ['a digit at the end, like the one before it', '+7 9', '+7 99', '+7 99|'],
    ['the last digit of a group', '+7 91', '+7 912', '+7 912 |'],
    ['a blank taken away at the end', '+7 912 ', '+7 912', '+7 912|'],
    ['the digit before it taken away', '+7 912', '+7 91', '+7 91|'],
    ['a digit in the middle', '+7 912 45', '+7 9312 45', '+7 93|1 245 '],
    ['a digit taken away in the middle', '+7 912 345', '+7 92 345', '+7 9|23 45'],
  ])('%s', (_what, before, typed, after) => expect(type(before, typed)).toBe(after))
})
