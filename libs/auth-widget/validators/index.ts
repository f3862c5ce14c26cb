export {emailValidator, getEmailValidationError} from './email'
export {getNameValidationError, nameValidator} from './name'
export {
  checkIsEmptyPhone,
  getPhoneValidationError,
  getRussianPhoneValidationError,
  makePhoneDigitsOnly,
  phoneValidator,
  russianPhoneValidator,
} from './phone'
export {useValidator} from './useValidator'
