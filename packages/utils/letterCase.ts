/**
 * Changes, tests and compares the letter case of texts. Here an absent or empty text comes back as
 * it is, so null stays null.
 */
export function upperFirst(text: string): string
export function upperFirst<Absent extends null | undefined>(text: string | Absent): string | Absent
export function upperFirst(text?: string | null) {
  return text && text.charAt(0).toUpperCase() + text.slice(1)
}

export function lowerFirst(text?: string | null): string
export function lowerFirst<T>(value: T): T | string
/**
 * Unlike `upperFirst`, turns null, undefined, 0 and false into ''. Other values that are not texts
 * pass through unchanged.
 */
export function lowerFirst(value: unknown) {
  return typeof value === 'string' ? value.charAt(0).toLowerCase() + value.slice(1) : value || ''
}

/** False for a text without letters. */
export const isUpperCase = (text: string) => text !== text.toLowerCase() && text === text.toUpperCase()

/**
 * Blanks count here: 'a ' and 'A' differ, while `isStringsApproximitlyEqual` trims both sides
 * first.
 */
export const stringsEqualIgnoreCase = (a: string, b: string) => a.toUpperCase() === b.toUpperCase()

export const isStringsApproximitlyEqual = (a: string, b: string) =>
  a.toLowerCase().trim() === b.toLowerCase().trim()

/** An underscore that no Latin letter follows stays. */
export const upperSnakeCaseToCamelCase = (text: string) =>
  text.toLowerCase().replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase())
