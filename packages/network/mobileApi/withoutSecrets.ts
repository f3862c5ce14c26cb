const TEXT_SYMBOLS_TO_SEND = 1000

const SECRET_FIELDS = ['pin', 'password', 'token', 'device_token', 'push_token', 'payInfo']
const METHODS_WITH_SECRET_ANSWER = ['getKeToken', 'getSumSubSdk', 'getSumSubAccessToken']
/** As a profile carries it. The answer may break off in the middle of the number. */
const PHONE_IN_ANSWER = /("phone"\s*:\s*")[^"]*/g

/** What the log may keep of a call whose answer couldn't be read. */
export function withoutSecrets(method: string, data: object, body: string): {resp: string; data: unknown} {
  const text = METHODS_WITH_SECRET_ANSWER.includes(method) ? '' : body.slice(0, TEXT_SYMBOLS_TO_SEND)
  return {
    resp: text.replace(PHONE_IN_ANSWER, '$1***'),
    data: JSON.parse(JSON.stringify(data, (key, value) => (SECRET_FIELDS.includes(key) ? '***' : value))),
  }
}
