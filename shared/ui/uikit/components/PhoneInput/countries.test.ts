/*
 * Pins down how digits lead to a country and how a number is completed and measured. The lookup
 * takes the first row whose calling code, and sub code if it has any, begins the digits, so the
 * cases depend on the order and content of the rows.
 */
import {BASE_COUNTRIES, correctPhone, fillsMask, getCountryByCode, getCountryByPhone} from './countries'

test.each([
  ['+7 912', 'ru'],
  ['+7 701', 'kz'],
  ['+7 312', 'kz'],
  ['+375 29', 'by'],
  ['1 242', 'bs'],
  ['1 204', 'ca'],
  ['1 226', 'ca'],
  ['1 209', 'us'],
  ['1 212', 'us'],
  ['1 787', 'pr'],
  ['1 829', 'do'],
  ['52 55', 'mx'],
  ['61 4', 'au'],
])('%s is a number of "%s"', (phone, code) => {
  // "ua" is expected by no case, so a fall back to the default can't pass for a match.
  expect(getCountryByPhone(phone, 'ua').countryCode).toBe(code)
})

test.each([undefined, '+', '7 495', '1 100', '52 1', '61 5', '8 912'])(
  '%s takes the default country, and Russia when that is unknown',
  phone => {
    expect(getCountryByPhone(phone, 'ua').countryCode).toBe('ua')
    expect(getCountryByPhone(phone, 'xx').countryCode).toBe('ru')
  },
)

test('no row is hidden behind an earlier one', () => {
  // The empty sub code stands for rows that have none. A row is hidden when an earlier one takes
  // every number built from its code.
  const hidden = BASE_COUNTRIES.filter(
    country =>
      ![...country.subCodes, ''].some(sub => getCountryByPhone(country.phoneCode + sub, '') === country),
  )
  expect(hidden).toEqual([])
})

test.each([
  ['by', '+375'],
  ['af', '93 99 99 999 9999'],
  ['bs', '1242 9 999 999 9999'],
  ['sk', '421 199 99 999 99'],
])('the placeholder of "%s" is "%s"', (code, placeholder) => {
  // "+375" must be given by the row itself, since a built placeholder has a space after the
  // calling code.
  expect(getCountryByCode(code).placeholder).toBe(placeholder)
})

test.each([
  ['8 912 345 67 89', '7', '79123456789'],
  ['912 345 67 89', '7', '79123456789'],
  ['+7 912 345 67 89', '7', '79123456789'],
  ['375 29 123 45 67', '375', '375291234567'],
  ['81 312 345 678', '81', '81312345678'],
  ['8 912 345 67 8', '7', '8912345678'],
])('%s under the code %s is %s', (phone, code, corrected) => {
  // "81 312 345 678" has the shape of a home number, an 8 and ten digits, but its own code is
  // tested first, so it does not become 71312345678.
  expect(correctPhone(phone, code)).toBe(corrected)
})

test.each([
  ['ru', [11]],
  ['de', [12, 13]],
  ['sk', [8, 9, 10, 11, 12]],
])('a number of "%s" is whole with %j digits', (code, counts) => {
  // Lengths 0 to 15 are tried, calling code included.
  const all = Array.from({length: 16}, (_, count) => count)
  expect(all.filter(count => fillsMask(`+${'1 '.repeat(count)}`, getCountryByCode(code).mask))).toEqual(
    counts,
  )
})
