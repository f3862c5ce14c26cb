type Slot = {kind: 'digit'} | {kind: 'fixed'; character: string}

function parseMask(mask: string): Slot[] {
  const slots: Slot[] = []
  let isInBrackets = false
  for (const character of mask) {
    if (character === '[' || character === ']') isInBrackets = character === '['
    else slots.push(isInBrackets ? {kind: 'digit'} : {kind: 'fixed', character})
  }
  return slots
}

const isDigit = (character: string) => /^\d$/.test(character)

/**
 * Lays the text's digits into the mask, as far as they go. A digit that may be missing is filled like any other:
 * only somebody who wants the whole number has to know the difference.
 */
export function fillMask(mask: string, text: string, isCompleted = false) {
  let shown = ''
  let digits = ''
  const rest = [...text]
  if (rest.length === 0) return {shown, digits}

  for (const slot of parseMask(mask)) {
    if (slot.kind === 'digit') {
      const next = rest.findIndex(isDigit)
      if (next === -1) break
      const digit = rest.splice(0, next + 1).at(-1) ?? ''
      shown += digit
      digits += digit
    } else {
      if (rest[0] === slot.character) rest.shift()
      else if (!isCompleted && !rest.some(isDigit)) break
      shown += slot.character
    }
  }
  return {shown, digits}
}
