/*
 * Checks how phone numbers are shown, recognised, masked and reduced to digits, with Russian
 * numbers treated apart from foreign ones.
 */
import {
  formatPhoneBase,
  isPhoneNumber,
  makePhoneDigitsOnly,
  obscurePhone,
  obscurePhoneWithoutFormatting,
} from './phones'

// '8123456789' begins with the area code 812, so its 8 is kept, while the first 8 of '88001234567'
// is dropped. The extension's digit is cut off because the groups take ten digits at most.
test.each([
  ['89123456789', '+7 912 345 67 89'],
  ['+7 (912) 345-67-89 доб. 1', '+7 912 345 67 89'],
  ['8123456789', '+7 812 345 67 89'],
  ['88001234567', '+7 800 123 45 67'],
  ['7912345****', '+7 912 345 ** **'],
  ['7912', '+7 912'],
  ['8', '+7'],
  ['375291234567', '+375291234567'],
  ['abc', '+'],
  ['', ''],
])('"%s" is shown as "%s"', (typed, shown) => {
  expect(formatPhoneBase(typed)).toBe(shown)
})

test.each([
  ['(812) 555-55-55', true],
  ['7912345****', true],
  ['12345', false],
  ['1'.repeat(21), false],
  ['123456a', false],
])('"%s" is a phone number: %s', (text, expected) => {
  expect(isPhoneNumber(text)).toBe(expected)
})

// Both masks replace the last five characters: "67 89" in the spaced form, but five digits in the
// bare one.
test('a mask hides the end of a number, and of nothing else', () => {
  expect(obscurePhone('89123456789')).toBe('+7 912 345 •• ••')
  expect(obscurePhoneWithoutFormatting('79123456789')).toBe('791234****')
  expect(obscurePhone('нет номера')).toBe('нет номера')
})

// Only ten digits, or more that begin with 7 or 8, receive the prefix.
test.each([
  ['8 (912) 345-67-89', '+79123456789'],
  ['912 345 67 89', '+79123456789'],
  ['375291234567', '375291234567'],
  ['12345', '12345'],
  [undefined, ''],
])('the digits of %j are "%s"', (typed, digits) => {
  expect(makePhoneDigitsOnly(typed, '+7')).toBe(digits)
})
