import {REG_EMAIL} from './email'
import {getValidationMethod, isEmpty, type Validator} from './getValidationMethod'

const MIN_NAME_LENGTH = 2
const WORDS = /^[A-Za-zА-Яа-яЁё]+([ -][A-Za-zА-Яа-яЁё]+)*$/

const messages = {
  FRONT_NAME_EMPTY: 'Введите имя.',
  FRONT_NAME_INVALID: 'Имя должно содержать минимум 2 символа.',
  FRONT_EMAIL_INSTEAD_OF_NAME: 'Укажите своё настоящее имя без цифр и символов.',
  FRONT_BAD_CUSTOMER_NAME: 'Проверьте имя. Оно не должно содержать цифры и спец. символы.',
}

export const nameValidator: Validator<keyof typeof messages> = {
  messages,
  validate(value, options) {
    if (isEmpty(value)) return options?.required ? 'FRONT_NAME_EMPTY' : null
    if (REG_EMAIL.test(value)) return 'FRONT_EMAIL_INSTEAD_OF_NAME'
    if (value.length < MIN_NAME_LENGTH) return 'FRONT_NAME_INVALID'
    return WORDS.test(value) ? null : 'FRONT_BAD_CUSTOMER_NAME'
  },
}

export const getNameValidationError = getValidationMethod(nameValidator)
