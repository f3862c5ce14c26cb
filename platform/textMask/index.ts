import type {TextMask} from './contract'
import {fillMask} from './fillMask'

const countDigits = (text: string) => text.replace(/\D/g, '').length

export const textMask: TextMask = {
  mask: (mask, text) => fillMask(mask, text, true).shown,
  unmask: (mask, text) => fillMask(mask, text).digits,
  attach: (field, mask, options) => (typed, before) => {
    // What was taken away would come back at once if it were completed.
    const isCompleted = typed.length > before.length && options?.autocomplete !== false
    const text = fillMask(mask, typed, isCompleted).shown

    const leftAlone = charactersAfterEdit(before, typed)
    if (leftAlone > 0) {
      const caret = placeAfterDigits(text, countDigits(typed.slice(0, -leftAlone)))
      // The field shows the answer first.
      setTimeout(() => (field.setSelection ?? field.setSelectionRange)?.call(field, caret, caret))
    }
    return text
  },
}

/** How many characters follow the place where the specialist has changed the text. */
function charactersAfterEdit(before: string, typed: string) {
  const shorter = Math.min(before.length, typed.length)
  let same = 0
  while (same < shorter && before[same] === typed[same]) same += 1
  let after = 0
  while (after < shorter - same && before.at(-1 - after) === typed.at(-1 - after)) after += 1
  return after
}

function placeAfterDigits(text: string, count: number) {
  let place = 0
  while (place < text.length && countDigits(text.slice(0, place)) < count) place += 1
  return place
}
