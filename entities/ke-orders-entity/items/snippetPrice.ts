import type {SnippetPrice} from './KeSearchSnippet'

/** "от 1500 ₽ за урок": the parts that are there, one space apart. */
export const getSnippetPriceString = (price?: SnippetPrice | null) =>
  [price?.prefix, price?.value, price?.suffix].filter(Boolean).join(' ')

/** For a screen reader: each part on a line of its own, and the currency as a word. No screen reaches it. */
export function formatPriceForAccessibility({prefix, value, suffix}: SnippetPrice) {
  const parts = [prefix, value, suffix?.replace('₽', 'рублей')]
  return `${parts.map(part => `\n    ${part ?? ''}`).join('')}\n  `
}
