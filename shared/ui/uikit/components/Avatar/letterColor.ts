/*
 * Picks a background colour by searching a string for letters of four groups, in order; no match
 * gives purple, and an empty string no colour.
 */
import {light} from '../../tokens/colors'

const COLOR_BY_LETTERS: [letters: RegExp, color: string][] = [
  [/[a-eа-е]/i, light.accentYellow],
  [/[f-kж-л]/i, light.accentGreen],
  [/[l-pм-с]/i, light.accentRed],
  [/[q-uт-ч]/i, light.accentBlue],
]

/** The same letter always gets the same colour. */
export function getAvatarBackgroundColorByPlaceholderLetter(letter?: string | null) {
  if (!letter) return undefined
  return COLOR_BY_LETTERS.find(([letters]) => letters.test(letter))?.[1] ?? light.accentPurple
}
