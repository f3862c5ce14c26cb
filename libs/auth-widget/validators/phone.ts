import {digitsOnly} from '@vandro/utils'
import {type FieldValue, getValidationMethod, isEmpty, type Validator} from './getValidationMethod'

const MIN_PHONE_LENGTH = 9
const MAX_PHONE_LENGTH = 15

const RUSSIAN_PHONE_LENGTH = 11
/** A shorter text stays as it is: it may be only the beginning of a number. */
const WHOLE_PHONE_LENGTH = 10

const digitsOf = (value: FieldValue) => digitsOnly(value ?? '')

const validatorOfLength = (
  min: number,
  max: number,
): Validator<'FRONT_PHONE_EMPTY' | 'FRONT_PHONE_INVALID'> => ({
  messages: {FRONT_PHONE_EMPTY: 'Введите номер телефона.', FRONT_PHONE_INVALID: 'Неверный формат телефона.'},
  validate(value, options) {
    if (isEmpty(value)) return options?.required ? 'FRONT_PHONE_EMPTY' : null
    const {length} = digitsOf(value)
    return length < min || length > max ? 'FRONT_PHONE_INVALID' : null
  },
})

export const phoneValidator = validatorOfLength(MIN_PHONE_LENGTH, MAX_PHONE_LENGTH)
export const russianPhoneValidator = validatorOfLength(RUSSIAN_PHONE_LENGTH, RUSSIAN_PHONE_LENGTH)

export const getPhoneValidationError = getValidationMethod(phoneValidator)
export const getRussianPhoneValidationError = getValidationMethod(russianPhoneValidator)

/** "7" is what remains of a field that holds only its "+7". */
export const checkIsEmptyPhone = (phone: FieldValue) => !phone || phone === '7'

/** Keeps the country's digit, unlike the function of this name in the app's utilities. */
export function makePhoneDigitsOnly(value: FieldValue, {withPlus = false} = {}) {
  const digits = digitsOf(value)
  if (digits.length < WHOLE_PHONE_LENGTH) return digits
  const international = digits.length <= MAX_PHONE_LENGTH ? digits.replace(/^8/, '7') : digits
  return withPlus ? `+${international}` : international
}
