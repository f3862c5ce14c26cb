import {formatPhoneBase, PHONE_LENGTH} from './phones'
import {digitsOnly} from './strings'

const LONGEST_COUNTRY_CODE = 4
const STARTS_RUSSIAN = /^\+7/
/** At home a number is dialled with an 8 in front. Behind "+7" that 8, or a second 7, is no part of the number. */
const SECOND_COUNTRY_DIGIT = /^(\+7\D*)(?:[78](?=\D*9)|8(?=\D*[3478](?:\D*\d){9}))/

/**
 * The number that a field holds after an edit, from its text before and after it. It is a Russian one, wherever in
 * the text the cursor stood, unless it was typed or pasted with the "+" of another country.
 */
export function readTypedPhone(before: string, after: string): string {
  const {head, inserted, tail, isReplaced} = findEdit(before, after)
  if (!inserted && !digitsOnly(after)) return ''

  const held = digitsOnly(before).length
  const isWhole = digitsOnly(inserted).length >= PHONE_LENGTH - 1
  const isRussian = STARTS_RUSSIAN.test(before)
  // A filled field shows a "+". A text without it replaces the whole number, unless only the "+" was taken away.
  const isAllNew = !after.includes('+') && after !== before.slice(1)
  if (isAllNew) return readNumber(after)
  if (inserted.includes('+') && (isWhole || held <= 1)) return readNumber(inserted.replace(/^.*\+/, '+'))
  if (isWhole && isReplaced) return readNumber(after)
  if (isWhole && (isRussian || held > LONGEST_COUNTRY_CODE)) return readNumber(inserted)
  if (!isRussian) return readNumber(`+${after.replace('+', '')}`)

  // What is typed in front of the country's 7, or over it, belongs behind it.
  const text = STARTS_RUSSIAN.test(head) ? after : `+7 ${inserted}${tail.replace(/^\+?7? ?/, '')}`
  return inserted ? withoutSecondCountryDigit(text) : text
}

/** For a field without a mask of its own. */
export const formatTypedPhone = (after: string, before = '') => formatPhoneBase(readTypedPhone(before, after))

function readNumber(text: string) {
  const digits = digitsOnly(text)
  const hasPlus = text.includes('+')
  // No country's code begins with 89, but some write the 8 of home with a plus.
  const isForeign = hasPlus ? !/^(7|89)/.test(digits) : /^[^78]\d{11}/.test(digits)
  if (isForeign) return hasPlus ? text : `+${digits}`
  const hasCountryDigit = digits.startsWith('7') && (hasPlus || digits.length !== PHONE_LENGTH - 1)
  return withoutSecondCountryDigit(`+${hasCountryDigit ? '' : '7'}${digits}`)
}

const withoutSecondCountryDigit = (text: string) => text.replace(SECOND_COUNTRY_DIGIT, '$1')

function findEdit(before: string, after: string) {
  const shorter = Math.min(before.length, after.length)
  // What is put in front may begin like the text behind it.
  const isInFront = after.endsWith(before)
  let start = 0
  while (!isInFront && start < shorter && before[start] === after[start]) start += 1
  let same = 0
  while (same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same += 1
  const end = after.length - same
  return {
    head: after.slice(0, start),
    inserted: after.slice(start, end),
    tail: after.slice(end),
    isReplaced: before.length > start + same,
  }
}
