const PIN_LENGTH = 4
const ELLIPSIS = '...'
const BR = '<br>'

export const digitsOnly = (text = '') => text.replace(/\D/g, '')

/**
 * What a field of whole numbers holds of the typed text: its first number. A comma stays where it has ended, or the next
 * digits would join it, and make 50000 of 500,00 and 15002000 of a range.
 */
export function wholeNumberText(typed: string) {
  const [, number, rest = ''] = /(\d[\d\s]*)(.*)/s.exec(typed) ?? []
  return digitsOnly(number) + (/^[.,\-–—−]|\d/.test(rest) ? ',' : '')
}

export const pinOnly = (text = '') => digitsOnly(text).slice(0, PIN_LENGTH)

/** The limit counts the three dots too. */
export const cropStringIfLong = (text: string, limit: number) =>
  text.length > limit ? text.slice(0, limit - ELLIPSIS.length) + ELLIPSIS : text

/** In code points: an emoji of two code units counts once. */
export const getUnicodeTextLength = (text: string) => Array.from(text).length

/** The pattern is a regular expression: never pass what a person typed. */
export const replaceAll = (pattern: string, replacement: string, text: string) =>
  pattern === replacement ? text : text.replace(new RegExp(pattern, 'g'), replacement)

export const replaceNewLinesAndReturns = (text: string, replacement: string) =>
  text.replace(/\r\n|\r|\n/g, () => replacement)

/** @unreached */
export const trimWithNewlines = (text: string) => replaceNewLinesAndReturns(text.trim(), '')

/** Leaves at most one empty line between paragraphs. */
export const trimAndSquashSpaces = (text: string) => text.trim().replace(/(\r\n|\r(?!\n)|\n){2,}/g, '$1$1')

/** Each piece keeps the delimiter that ends it. */
export function splitAfter(text: string, delimiters: string): string[] {
  const pieces: string[] = []
  let piece = ''
  for (const character of text) {
    piece += character
    if (!delimiters.includes(character)) continue
    pieces.push(piece)
    piece = ''
  }
  return piece ? [...pieces, piece] : pieces
}

export function removeLastBRFromHTMLText(html: string) {
  let rest = html.trim()
  while (rest.endsWith(BR)) rest = rest.slice(0, -BR.length)
  return rest
}

export function removeLastWordFromString(text: string) {
  const trimmed = text.trimEnd()
  return trimmed.slice(0, Math.max(trimmed.lastIndexOf(' '), 0))
}

/** Loose on purpose: the address may stand among other words. */
export const isEmailValid = (text: string) => /\S@\S+\.\S/.test(text)

/** A signed 32-bit hash. */
export function getHashCode(text: string) {
  let hash = 0
  for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) | 0
  return hash
}
