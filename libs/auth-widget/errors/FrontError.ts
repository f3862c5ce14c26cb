const TRY_LATER = 'Что-то пошло не так. Попробуйте повторить попытку позже.'

export const messages = {
  FRONT_NETWORK_ERROR: 'Проверьте подключение к интернету и попробуйте ещё раз.',
  FRONT_POPUP_BLOCKED: 'Отключите блокировку всплывающих окон в настройках браузера',
  FRONT_CATCHED: TRY_LATER,
  FRONT_NO_RESULT: TRY_LATER,
  FRONT_NETWORK_HTTP_ERROR_STATUS: TRY_LATER,
  FRONT_GQL_ERROR: TRY_LATER,
  FRONT_SOCIAL_ABORTED: TRY_LATER,
  FRONT_SOCIAL_ERROR: 'Что-то не сработало. Попробуйте другой способ авторизации.',
}

/** What the specialist is told of a failure of the widget's own. Its message may be one for the log. */
export const textOfFrontError = (code = '') => Object.entries(messages).find(([known]) => known === code)?.[1]

type Fields = Partial<Record<'code' | 'message' | 'param' | 'originalMessage' | 'originalError', string>>

/** A failure of the widget's own, with a text for the specialist. */
export class FrontError extends Error {
  override name = 'FrontError'
  /** The input field that the error belongs to. */
  param?: string
  /** The message of the failure behind it. */
  originalMessage?: string
  /** The name of the failure behind it. */
  originalError?: string
  private currentCode?: string

  constructor({code, message, param, originalMessage, originalError}: Fields) {
    super(message ?? textOfFrontError(code))
    this.currentCode = code
    this.param = param
    this.originalMessage = originalMessage
    this.originalError = originalError
  }

  get code() {
    return this.currentCode
  }

  /** A code of the table brings its text with it. */
  set code(code: string | undefined) {
    this.currentCode = code
    this.message = textOfFrontError(code) ?? this.message
  }
}
