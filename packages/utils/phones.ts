import {isTestEnv} from './buildFlags'
import {digitsOnly} from './strings'

/** Digits of a Russian number, the country's among them. */
export const PHONE_LENGTH = 11

const NATIONAL_LENGTH = PHONE_LENGTH - 1
const MASKED_LENGTH = 5
const RUSSIAN_COUNTRY_DIGIT = /^[78]/
/** Their 8 is not the country's digit. */
const AREA_CODES_WITH_EIGHT = /^(812|800)/

/** "+7 912 345 67 89" for a Russian number, however short; any other only gets its plus. */
export function formatPhoneBase(text: string) {
  if (!text) return ''
  const digits = text.replace(/[^\d*]/g, '')
  const isForeign = !RUSSIAN_COUNTRY_DIGIT.test(digits) || text.startsWith('+8')
  if (isForeign) return `+${digits}`
  const national = AREA_CODES_WITH_EIGHT.test(digits) ? digits : digits.slice(1)
  const groups = [national.slice(0, 3), national.slice(3, 6), national.slice(6, 8), national.slice(8, 10)]
  return ['+7', ...groups].filter(Boolean).join(' ')
}

export const formatPhone = (text: string) => (isTestEnv ? text : formatPhoneBase(text))

export const isPhoneNumber = (text: string) => /^\+?[\d() *-]{6,20}$/.test(text)

export const startsAsPhoneNumber = (text: string) => /^\s*[+\d]/.test(text)

/** Makes a function that hides the end of a number, and leaves alone a text that is none. */
export const obscurePhoneBase = (mask: string, format: (text: string) => string) => (text: string) => {
  const formatted = format(text)
  return isPhoneNumber(formatted) ? formatted.slice(0, -MASKED_LENGTH) + mask : text
}

export const obscurePhone = obscurePhoneBase('•• ••', formatPhoneBase)

/** Its mask is one character shorter than what it hides: "791234****". */
export const obscurePhoneWithoutFormatting = obscurePhoneBase('****', text => text)

/** The prefix takes the place of the country's digit in a full Russian number. */
export function makePhoneDigitsOnly(text?: string | null, prefix = '') {
  const digits = digitsOnly(text ?? '')
  if (digits.length === NATIONAL_LENGTH) return prefix + digits
  const hasCountryDigit = digits.length > NATIONAL_LENGTH && RUSSIAN_COUNTRY_DIGIT.test(digits)
  return hasCountryDigit ? prefix + digits.slice(1) : digits
}
