/*
 * Holds the ready-made outcomes for a login that can't go on. A retry carries a list of errors and
 * may name the field at fault; a failure carries a single error and may invite the person to write
 * to support. `satisfies` checks each entry against Outcome yet keeps its exact shape, so other
 * code can read `wrongPin.errors[0]` without a check of its kind.
 */
import type {Outcome} from './login'

/** Written for the specialist. The app knows the codes of a wrong PIN and of a failed operator login. */
export const REFUSALS = {
  wrongPhone: retry('BAD_PHONE', 'Неверный формат телефона.', 'phoneNumber'),
  captchaNeeded: retry('CAPTCHA_REQUIRED', 'Подтвердите, что вы не робот, и попробуйте ещё раз.'),
  wrongPin: retry('BAD_PINCODE', 'Неверный код.', 'pincode'),
  wrongPassword: retry('BAD_CREDENTIALS', 'Неверный логин или пароль.'),
  strategyUnavailable: failed('STRATEGY_UNAVAILABLE', 'Войти этим способом нельзя. Выберите другой.'),
  operatorRefused: failed(
    'FAILED_MTS_ID_LOGIN',
    'Оператор не подтвердил вход. Вернитесь назад и войдите по коду из СМС.',
  ),
  phoneRefused: failed('PHONE_REFUSED', 'С этим номером войти нельзя. Попробуйте другой.'),
  checkFailed: {
    ...failed('CHECK_FAILED', 'Не получилось проверить номер. Напишите нам: help@zelko.example'),
    askForSupport: {
      title: 'Не получилось войти',
      message: 'Напишите в поддержку: мы проверим номер и поможем войти.',
      chatMessage: 'Здравствуйте! Не могу войти по номеру телефона.',
      supportPayload: {checkId: 'check-5081'},
    },
  },
} satisfies Record<string, Outcome>

/**
 * A function declaration, since REFUSALS calls it while the module loads, before this line is
 * reached. `as const` keeps the kind a literal, as Outcome requires.
 */
function retry(code: string, message: string, param?: string) {
  return {kind: 'retry' as const, errors: [{code, message, param}]}
}

function failed(code: string, message: string) {
  return {kind: 'failed' as const, error: {code, message}}
}
