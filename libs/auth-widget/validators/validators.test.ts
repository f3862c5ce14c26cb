import {getEmailValidationError as email} from './email'
import {getNameValidationError as name} from './name'
import {
  makePhoneDigitsOnly,
  getPhoneValidationError as phone,
  getRussianPhoneValidationError as russian,
} from './phone'

const CHECKS = {phone, russian, email, name}
const digits = (count: number) => '1'.repeat(count)
const labels = (count: number) => `a@${'b.'.repeat(count)}ru`

test.each<[keyof typeof CHECKS, string | undefined, string[]]>([
  ['phone', undefined, [digits(9), digits(15), '+7 (999) 000-00-00']],
  ['phone', 'FRONT_PHONE_INVALID', [digits(8), digits(16)]],
  ['phone', 'FRONT_PHONE_EMPTY', ['  ']],
  ['russian', undefined, ['+7 (999) 000-00-00']],
  ['russian', 'FRONT_PHONE_INVALID', [digits(10), digits(12)]],
  ['email', undefined, ["A.b-+*/?!{}`~_%&'=^$#@Mail-.RU", labels(60)]],
  [
    'email',
    'FRONT_EMAIL_INVALID',
    ['a..b@c.ru', '.a@c.ru', ' a@c.ru', 'a|b@c.ru', 'я@c.ru', 'a@c.r', 'a@c.abcdefghijkl', labels(61)],
  ],
  ['email', 'FRONT_EMAIL_EMPTY', ['']],
  ['name', undefined, ['Анна-Мария Ёлкина', 'Jo']],
  ['name', 'FRONT_NAME_INVALID', ['Я']],
  ['name', 'FRONT_EMAIL_INSTEAD_OF_NAME', ['a@b.ru']],
  ['name', 'FRONT_BAD_CUSTOMER_NAME', ['Анна  Мария', ' Анна', 'Анна-', 'Анна2', 'Марія']],
  ['name', 'FRONT_NAME_EMPTY', [' ']],
])('the %s rule gives %s', (rule, code, values) => {
  expect(values.map(value => CHECKS[rule](value, {required: true})?.code)).toEqual(values.map(() => code))
})

test('a blank passes unless it is required, and a caller may word the error', () => {
  expect([phone(' '), email(' '), name(undefined)]).toEqual([null, null, null])
  expect(name('Я', {messages: {FRONT_NAME_INVALID: 'Длиннее.'}})?.message).toBe('Длиннее.')
})

test.each([
  ['8 (999) 000-00-00', '+79990000000'],
  ['+7', '7'],
  [`8${digits(8)}`, `8${digits(8)}`],
  [`8${digits(15)}`, `+8${digits(15)}`],
  [undefined, ''],
])('the digits of %s are "%s"', (value, expected) => {
  expect(makePhoneDigitsOnly(value, {withPlus: true})).toBe(expected)
})
