import {maskBirthDate, toStoredBirthDate} from './birthDate'

test.each([
  ['12', '12'],
  ['12.', '12'],
  ['1203', '12.03'],
  ['12031', '12.03.1'],
  ['12/03/1990', '12.03.1990'],
  ['1203199012', '12.03.1990'],
  ['дд', ''],
])('"%s" is shown as "%s"', (typed, shown) => {
  expect(maskBirthDate(typed)).toBe(shown)
})

test.each([
  ['29.02.2020', '2020-02-29'],
  ['31.12.2099', '2099-12-31'],
  ['29.02.2021', undefined],
  ['31.04.2020', undefined],
  ['00.01.2000', undefined],
  ['01.13.2000', undefined],
  ['01.01.0050', undefined],
  ['12.03.199', undefined],
])('%s is stored as %s', (shown, stored) => {
  expect(toStoredBirthDate(shown)).toBe(stored)
})
