/*
 * Checks PhoneInput as a controlled field. Owner keeps the text and hands each change back as the
 * new value, so the next change starts from what the field shows by then. The two mocks record
 * what an owner is told: the shown text with its digits, and whether those digits fill the mask.
 * Focus, typing and pasting all go through the one textbox, so each case runs masking, the choice
 * of country and the reports together.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {useState} from 'react'
import {renderInKit} from '../../testing/renderInKit'
import {PhoneInput, type PhoneInputProps} from './PhoneInput'

/**
 * The text has to be stored here: with a fixed value the code put in on focus would not show, and
 * characters typed one by one would not add up.
 */
function Owner({value: first, onChangeText, ...props}: PhoneInputProps) {
  const [value, setValue] = useState(first)
  function change(text: string, digits?: string) {
    setValue(text)
    onChangeText?.(text, digits)
  }
  return <PhoneInput {...props} value={value} onChangeText={change} />
}

function drawPhoneInput(first = '') {
  const onChangeText = jest.fn()
  const onMaskEndHandler = jest.fn()
  renderInKit(<Owner value={first} onChangeText={onChangeText} onMaskEndHandler={onMaskEndHandler} />)
  return {field: screen.getByRole<HTMLInputElement>('textbox'), onChangeText, onMaskEndHandler}
}

test('the focus puts the calling code into an empty field', () => {
  const {field, onChangeText, onMaskEndHandler} = drawPhoneInput()
  // With an empty value the focus reports the default country's code as plain text. No digits go
  // with it, hence the `undefined`, and the stored "7" comes back through the mask as "+7 ".
  act(() => field.focus())
  expect(field.value).toBe('+7 ')
  expect(onChangeText.mock.calls).toEqual([['7', undefined]])
  // The first call comes from the mount, the second from the focus.
  expect(onMaskEndHandler.mock.calls).toEqual([
    [false, ''],
    [false, '7'],
  ])
})

test('a whole number is reported at the start, and the focus leaves it alone', () => {
  const {field, onChangeText, onMaskEndHandler} = drawPhoneInput('79123456789')
  act(() => field.focus())
  expect(onChangeText).not.toHaveBeenCalled()
  expect(onMaskEndHandler.mock.calls).toEqual([[true, '79123456789']])
})

test.each([
  ['791234567', '+7 912 345 67 ', '791234567', false],
  ['79123456789', '+7 912 345 67 89', '79123456789', true],
  ['89123456789', '+7 912 345 67 89', '79123456789', true],
  ['+375291234567', '+375 29 123 45 67', '375291234567', true],
])('typing %s shows "%s" and reports %s', (typed, text, digits, isComplete) => {
  const {field, onChangeText, onMaskEndHandler} = drawPhoneInput()
  // Each character joins the text as already masked, spaces included, so the mask and the country
  // are worked out anew at every step.
  for (const digit of typed) fireEvent.change(field, {target: {value: field.value + digit}})
  expect(field.value).toBe(text)
  expect(onChangeText).toHaveBeenLastCalledWith(text, digits)
  expect(onMaskEndHandler).toHaveBeenLastCalledWith(isComplete, text)
})

// "+791200011229" holds twelve digits and the Russian mask takes eleven, so the last 9 is dropped.
test.each([
  ['+375291234567', '+375 29 123 45 67', '375291234567'],
  ['8 (912) 000-11-22', '+7 912 000 11 22', '79120001122'],
  ['+791200011229', '+7 912 000 11 22', '79120001122'],
])('pasting %s over a Russian number shows "%s" and reports %s', (pasted, text, digits) => {
  const {field, onChangeText, onMaskEndHandler} = drawPhoneInput('79123456789')
  fireEvent.change(field, {target: {value: pasted}})
  expect(field.value).toBe(text)
  expect(onChangeText.mock.calls).toEqual([[text, digits]])
  expect(onMaskEndHandler).toHaveBeenLastCalledWith(true, text)
})

test.each([
  ['7', '+7 999 000 00 00', '+7 999 000 00 00'],
  ['7', '89123456789', '+7 912 345 67 89'],
  ['7', '812 345 67 89', '+7 812 345 67 89'],
  ['7', '+375291234567', '+375 29 123 45 67'],
  ['7', '+85291234567', '+852 9123 4567'],
  ['7', '+376123456', '+376 123 456'],
  ['79120001122', '+9601234567', '+960 123 4567'],
  ['79120001122', '9990000000', '+7 999 000 00 00'],
  ['375291234567', '+7 999 000 00 00', '+7 999 000 00 00'],
])('behind %s, the pasted %s makes "%s"', (held, pasted, text) => {
  const {field, onChangeText, onMaskEndHandler} = drawPhoneInput(held)
  // The pasted text lands after the held one: "+7 " and "+7 999 000 00 00" must not end with the
  // code twice.
  fireEvent.change(field, {target: {value: field.value + pasted}})
  expect(field.value).toBe(text)
  expect(onChangeText).toHaveBeenLastCalledWith(text, text.replace(/\D/g, ''))
  expect(onMaskEndHandler).toHaveBeenLastCalledWith(true, text)
})
