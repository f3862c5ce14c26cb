export const TEXT_SYMBOLS_TO_SEND = 1000

const SECRET_FIELDS = ['pin', 'password', 'token', 'device_token', 'push_token', 'payInfo']
const METHODS_WITH_SECRET_ANSWER = ['getKeToken', 'getSumSubSdk', 'getSumSubAccessToken']

/** What the log may keep of a call whose answer couldn't be read. */
export function withoutSecrets(method: string, data: object, body: string): {resp: string; data: unknown} {
  return {
    resp: METHODS_WITH_SECRET_ANSWER.includes(method) ? '' : body.slice(0, TEXT_SYMBOLS_TO_SEND),
    data: JSON.parse(JSON.stringify(data, (key, value) => (SECRET_FIELDS.includes(key) ? '***' : value))),
  }
}
