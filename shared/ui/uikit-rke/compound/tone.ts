import {COLORS} from '../colors/COLORS'
import {ValueType} from './compoundTypes'

/** The fill behind a value or a description, if its tone has one. */
export function toneFill(tone?: string | null) {
  if (tone === ValueType.POSITIVE) return COLORS.success500
  return tone === ValueType.NEGATIVE ? COLORS.error500 : undefined
}

/** White also where the server names no tone: dark words are asked for by "DEFAULT". */
export const toneText = (tone?: string | null) => tone !== ValueType.DEFAULT && {color: COLORS.g100}
