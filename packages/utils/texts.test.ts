/*
 * Checks the text helpers for names, links, colours, file names and typed numbers. Most cases
 * share one table of function, input and expected result; helpers that take more arguments have
 * tests of their own below it.
 */
import {hexToRgbA, themeColorToHex} from './colors'
import {makeFileName} from './files'
import {upperSnakeCaseToCamelCase} from './letterCase'
import {NormalizeFIO, normalizeElementValue} from './person'
import {
  cropStringIfLong,
  getHashCode,
  isEmailValid,
  removeLastBRFromHTMLText,
  removeLastWordFromString,
  splitAfter,
  trimAndSquashSpaces,
  wholeNumberText,
} from './strings'
import {appendProtocol, appendProtocolToUrl, resolveUrlWithoutProtocol} from './urls'

// In '1 500,50 ₽' the number ends at the comma, which stays as a mark: '1500,'. 'от 1500 ₽' has no
// digit after its number and gets no mark. The long file name keeps 30 characters before '..' and
// '.pdf'; without an extension the two dots count, which leaves 28. In '1 анна' the first
// character is a digit, so nothing is capitalised before it is removed. 'A__B_1' loses just the
// underscore directly before the letter. The hash of 'polygenelubricants' is the lowest signed
// 32-bit number, so it guards the wrap-around.
test.each<[(text: string) => unknown, string, unknown]>([
  [NormalizeFIO, '-- Анна-Мария O’Нил 2', 'Анна-Мария O’Нил '],
  [NormalizeFIO, 'ёжΩ李𠀀🙂\ud800', 'ЁжΩ李𠀀'],
  [NormalizeFIO, '1 анна', ' анна'],
  [upperSnakeCaseToCamelCase, 'ORDER_STATUS', 'orderStatus'],
  [upperSnakeCaseToCamelCase, 'A__B_1', 'a_B_1'],
  [removeLastBRFromHTMLText, ' a<br>b<br><br>\n', 'a<br>b'],
  [removeLastBRFromHTMLText, 'a<br> <br>', 'a<br> '],
  [removeLastWordFromString, 'one two  ', 'one'],
  [removeLastWordFromString, 'single', ''],
  [trimAndSquashSpaces, ' a\r\nb\n\n\r\nc ', 'a\r\nb\r\n\r\nc'],
  [isEmailValid, 'пишите на a@b.ru сегодня', true],
  [isEmailValid, 'a@b', false],
  [isEmailValid, 'a @b.ru', false],
  [wholeNumberText, '1 500,50 ₽', '1500,'],
  [wholeNumberText, '1500-2000', '1500,'],
  [wholeNumberText, 'от 1 500 ₽ – 2 000 ₽', '1500,'],
  [wholeNumberText, '1500 ₽ за 2 часа', '1500,'],
  [wholeNumberText, 'от 1500 ₽', '1500'],
  [wholeNumberText, '-5', '5'],
  [getHashCode, 'abc', 96354],
  [getHashCode, 'polygenelubricants', -2147483648],
  [makeFileName, 'Договор.PDF', 'Договор.PDF'],
  [makeFileName, 'Договор_на_оказание_услуг_от_1_марта.PDF', 'Договор_на_оказание_услуг_от_1...pdf'],
  [makeFileName, 'Договор_на_оказание_услуг_от_1_марта', 'Договор_на_оказание_услуг_от..'],
  [themeColorToHex, 'rgba(255, 0, 128, 0.5)', '#ff0080'],
  [themeColorToHex, '#ABC', '#aabbcc'],
  [themeColorToHex, 'Red', 'Red'],
  [hexToRgbA, '#FF8000', 'rgba(255, 128, 0, 1)'],
  [appendProtocol, '//host/a.jpg', 'https://host/a.jpg'],
  [appendProtocol, 'https://host/a.jpg', 'https://host/a.jpg'],
  [appendProtocol, '', ''],
  [appendProtocolToUrl('http:'), 'https://host/a.jpg', 'https://host/a.jpg'],
  [resolveUrlWithoutProtocol, 'http://host', 'http://host'],
  [resolveUrlWithoutProtocol, '//host', 'https://host'],
])('%p of %j is %j', (convert, text, expected) => {
  expect(convert(text)).toBe(expected)
})

// With a limit of 10, seven characters and three dots remain. A text of exactly ten is left whole.
test('a cropped text is as long as its limit', () => {
  expect(cropStringIfLong('123456789012', 10)).toBe('1234567...')
  expect(cropStringIfLong('1234567890', 10)).toBe('1234567890')
})

// A text that ends with a delimiter yields no empty last piece.
test('pieces keep their delimiters', () => {
  expect(splitAfter('a,b;c', ',;')).toEqual(['a,', 'b;', 'c'])
  expect(splitAfter('a,', ',')).toEqual(['a,'])
})

test('only the name of a form is cleaned', () => {
  expect(normalizeElementValue('анна1', 'name')).toBe('Анна')
  expect(normalizeElementValue('анна1', 'email')).toBe('анна1')
})
