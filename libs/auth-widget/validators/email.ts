import {getValidationMethod, isEmpty, type Validator} from './getValidationMethod'

const GROUP = "[-\\w+*/?!{}`~%&'=^$#]+"

export const REG_EMAIL = new RegExp(`^${GROUP}(\\.${GROUP})*@([-\\w]+\\.){1,60}[a-z]{2,11}$`, 'i')

export const emailValidator: Validator<'FRONT_EMAIL_EMPTY' | 'FRONT_EMAIL_INVALID'> = {
  messages: {FRONT_EMAIL_EMPTY: 'Введите email.', FRONT_EMAIL_INVALID: 'Некорректный формат email.'},
  validate(value, options) {
    if (isEmpty(value)) return options?.required ? 'FRONT_EMAIL_EMPTY' : null
    return REG_EMAIL.test(value) ? null : 'FRONT_EMAIL_INVALID'
  },
}

export const getEmailValidationError = getValidationMethod(emailValidator)
