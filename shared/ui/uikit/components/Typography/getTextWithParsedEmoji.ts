const isCharacter = (codePoint: number) => codePoint <= 0x10ffff && (codePoint < 0xd800 || codePoint > 0xdfff)

/** Turns "&#128512;" into the character. A number that is no character stays as it is written. */
export function getTextWithParsedEmoji(text: string) {
  return text.replace(/&#(\d+);/g, (reference, digits: string) =>
    isCharacter(Number(digits)) ? String.fromCodePoint(Number(digits)) : reference,
  )
}
