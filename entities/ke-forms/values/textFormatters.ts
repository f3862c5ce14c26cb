import {formatTypedPhone, wholeNumberText} from '@vandro/utils'

/** Accepts a time while it is being typed. */
export const TIME_PATTERN =
  '^(([0-2]?)|([0-1][0-9]|2[0-3])|(([0-1][0-9]|2[0-3]):)|(([0-1][0-9]|2[0-3]):[0-5])|(([0-1][0-9]|2[0-3]):[0-5][0-9]))$'

export function timeTextFormatter(previous: string, typed: string) {
  const digits = typed.replace(/\D/g, '')
  if (/^[3-9]$/.test(digits)) return `0${digits}:`
  const isColonErased = typed.length === previous.length - 1 && previous.endsWith(':')
  if (isColonErased || digits.length < 2 || digits.length > 4) return digits
  return `${digits.slice(0, 2)}:${digits.slice(2)}`
}

const phoneTextFormatter = (previous: string, typed: string) => formatTypedPhone(typed, previous)

/** The comma stays in sight: a pattern that refused it would let the kopecks typed next join the roubles. */
export const wholeNumberFormatter = (_previous: string, typed: string) => wholeNumberText(typed)

export function getTextFormatterByMaskType(maskType?: string | null) {
  if (maskType === 'TIME') return timeTextFormatter
  return maskType === 'PHONE' ? phoneTextFormatter : undefined
}

/** A pattern that this engine can't read counts as none. */
export function getUsablePattern(pattern?: string | null) {
  try {
    return pattern ? new RegExp(pattern).source : undefined
  } catch {
    return undefined
  }
}
