import {formatTypedPhone} from './typedPhone'

/** Types letter by letter from the cursor, which goes to the end when the field rewrites the text. */
function type(text: string, letters: string, cursor: number) {
  let shown = text
  let at = cursor
  for (const letter of letters) {
    const typed = shown.slice(0, at) + letter + shown.slice(at)
    shown = formatTypedPhone(typed, shown)
    at = shown === typed ? at + 1 : shown.length
  }
  return shown
}

const AT_HOME = ['9161234567', '89161234567', '79161234567', '+79161234567', '+89161234567']

test.each(AT_HOME)('%s is one Russian number, however it comes into the field', number => {
  const shown = '+7 916 123 45 67'
  for (const text of ['', '+7', '+7 ']) {
    for (let cursor = 0; cursor <= text.length; cursor += 1) {
      expect([text, cursor, type(text, number, cursor)]).toEqual([text, cursor, shown])
      const pasted = text.slice(0, cursor) + number + text.slice(cursor)
      expect([pasted, formatTypedPhone(pasted, text)]).toEqual([pasted, shown])
    }
  }
  for (const old of ['+7 999 000 00 00', '+375291234567']) expect(formatTypedPhone(number, old)).toBe(shown)
})

test.each([
  ['a landline with its 8', '+7', '84951234567', '+7 495 123 45 67'],
  ['a landline whose own code begins with 8', '+7', '8123456789', '+7 812 345 67 89'],
  ['a Kazakh mobile with its 8', '+7', '87011234567', '+7 701 123 45 67'],
  ['another country by its "+"', '+7', '+375291234567', '+375291234567'],
  ['a country whose code begins with 8', '', '+81312345678', '+81312345678'],
  ['one digit too many', '+7 747 123 45 67', '8', '+7 747 123 45 67'],
  ['a "+" behind a number', '+7 916', '+1', '+7 916 1'],
])('typing %s', (_what, text, letters, shown) => {
  expect(type(text, letters, text.length)).toBe(shown)
})

test.each([
  ['the last digit', '+7 9', '+7 ', '+7'],
  ['the country alone, and its "+" with it', '+7', '+', ''],
  ['the country before a number', '+7 916', '+ 916', '+7 916'],
  ['the "+" of another country', '+375291', '375291', '+375291'],
  ['a digit that leaves 79 at the start', '+7 709', '+7 79', '+7 79'],
])('taking away %s', (_what, before, after, shown) => {
  expect(formatTypedPhone(after, before)).toBe(shown)
})

test.each([
  ['a selected country code by a digit', '+7 ', '+9', '+7 9'],
  ['a whole number by one of another country', '+7 912 345 67 89', '+375291234567', '+375291234567'],
  ['a whole number by one that lacks its "+"', '+7 912 345 67 89', '375291234567', '+375291234567'],
  ['a number of another country by a digit', '+375291234567', '9', '+7 9'],
])('replacing %s', (_what, before, after, shown) => {
  expect(formatTypedPhone(after, before)).toBe(shown)
})
