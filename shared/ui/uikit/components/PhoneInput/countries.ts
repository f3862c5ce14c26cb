import {digitsOnly} from '@vandro/utils'
import {COUNTRY_ROWS, type CountryRow} from './countryRows'
import {SUB_CODES} from './subCodes'

export interface Country {
  /** ISO 3166-1 alpha-2, in lower case. */
  countryCode: string
  placeholder: string
  /** The calling code, without "+". */
  phoneCode: string
  /** "[0]" is a digit, "[9]" a digit that may be missing. */
  mask: string
  /** When there are any, one of them must follow the calling code. */
  subCodes: string[]
}

function toCountry([countryCode, phoneCode, mask, placeholder]: CountryRow): Country {
  return {
    countryCode,
    phoneCode,
    mask,
    placeholder: placeholder ?? `${phoneCode} ${mask.replace(/[+[\]]/g, '').replace(/0/g, '9')}`,
    subCodes: SUB_CODES[countryCode]?.match(/\d+/g) ?? [],
  }
}

const [FIRST_ROW, ...OTHER_ROWS] = COUNTRY_ROWS

export const DEFAULT_COUNTRY = toCountry(FIRST_ROW)

export const BASE_COUNTRIES = [DEFAULT_COUNTRY, ...OTHER_ROWS.map(toCountry)]

export function getCountryByCode(code: string): Country {
  return BASE_COUNTRIES.find(country => country.countryCode === code) ?? DEFAULT_COUNTRY
}

export function getCountryByPhone(phone: string | undefined, defaultCode: string): Country {
  const digits = digitsOnly(phone ?? '')
  const fits = ({phoneCode, subCodes}: Country) =>
    digits.startsWith(phoneCode) &&
    (subCodes.length === 0 || subCodes.some(subCode => digits.startsWith(subCode, phoneCode.length)))
  return BASE_COUNTRIES.find(fits) ?? getCountryByCode(defaultCode)
}

/** Makes a full number of the two ways in which people write one at home: "8 912 …" and "912 …". */
export function correctPhone(phone: string, phoneCode: string): string {
  const digits = digitsOnly(phone)
  if (digits.startsWith(phoneCode)) return digits
  if (/^8\d{10}$/.test(digits)) return `7${digits.slice(1)}`
  if (/^9\d{9}$/.test(digits)) return phoneCode + digits
  return digits
}

export function fillsMask(phone: string, mask: string): boolean {
  const slots = digitsOnly(mask)
  const typed = digitsOnly(phone).length
  return typed >= slots.replace(/9/g, '').length && typed <= slots.length
}
