import {THINSP} from './characters'

/** In characters, a minus and a point among them. */
const LONGEST_UNGROUPED = 4

interface PrettyNumberOptions {
  /** Decimals of a number; a text is taken as it is. */
  fixTo?: number
  /** A comma in place of the point. */
  replaceDot?: boolean
  digitsSeparator?: string
}

/** "1234", but "12 345". More than three decimals are grouped too: `fixTo` keeps them short. */
export function prettyNumber(
  value: number | string | null | undefined,
  {fixTo, replaceDot = false, digitsSeparator = THINSP}: PrettyNumberOptions = {},
): string {
  if (value === null || value === undefined) return ''
  const text = typeof value === 'number' && fixTo !== undefined ? value.toFixed(fixTo) : String(value)
  const grouped =
    text.length > LONGEST_UNGROUPED
      ? text.replace(/\d(?=(\d{3})+(?!\d))/g, digit => digit + digitsSeparator)
      : text
  return replaceDot ? grouped.replace('.', ',') : grouped
}

export function convertNumberBadgeCountToText(count: number, max = 99) {
  if (count <= 0) return ''
  return count > max ? `${max}+` : String(count)
}
