const SECRET_NAMES = ['ke_tkn', 'authToken', 'emailConfirm']
const MASK = '***'

const NAME = `(?:${SECRET_NAMES.join('|')})`
/** In the link itself, and in an address that it carries, encoded once or more. */
const PLAIN_PAIR = new RegExp(`(${NAME}=)[^&#]*`, 'gi')
const ENCODED_PAIR = new RegExp(`(${NAME}%((?:25)*)3D)(?:(?!%\\2(?:26|23))[^&#])*`, 'gi')

/** A link as it may be logged or reported: without the session token and the code that confirms an e-mail. */
export const maskLinkSecrets = (link: string) =>
  link.replace(PLAIN_PAIR, `$1${MASK}`).replace(ENCODED_PAIR, `$1${MASK}`)

/** The same for all that was read from a link: its pairs, the addresses in them, the errors that quote them. */
export function maskLinkData(value: unknown): unknown {
  if (typeof value === 'string') return maskLinkSecrets(value)
  if (value instanceof Error) {
    const message = maskLinkSecrets(value.message)
    return message === value.message ? value : new Error(message)
  }
  if (Array.isArray(value)) return value.map(maskLinkData)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [
      name,
      inner && SECRET_NAMES.includes(name) ? MASK : maskLinkData(inner),
    ]),
  )
}
