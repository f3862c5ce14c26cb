/*
 * Rebuilds the search field's items after its text was edited. The previous items are walked from
 * left to right; those still found are kept, and the text between them becomes typed words. Put
 * together, the titles of the result give the text again.
 */
import {isBlankItem, isTextItem, type SearchQueryItem, textItem} from './SearchQueryItem'

const NOT_FOUND = -1

/** The items of an edited text: an entity stays for as long as its title stands in the text whole. */
export function mergeSearchTextWithEntities(previous: readonly SearchQueryItem[], text: string) {
  const last = previous.at(-1)
  // A space at the end returns as typed text if it is still there.
  const items = last && isBlankItem(last) ? previous.slice(0, -1) : previous
  const result: SearchQueryItem[] = []
  let position = 0

  for (const [index, item] of items.entries()) {
    const start = findItem(item, text, position, index === items.length - 1)
    if (start === NOT_FOUND) continue
    if (start > position) result.push(textItem(text.slice(position, start)))
    result.push(item)
    position = start + item.title.length
  }
  if (position < text.length) result.push(textItem(text.slice(position)))
  return joinTextItems(result)
}

function findItem(item: SearchQueryItem, text: string, from: number, isLast: boolean) {
  // Typed words must stand exactly at the current position; otherwise what is left of them is
  // taken up as new text.
  if (isTextItem(item)) return text.startsWith(item.title, from) ? from : NOT_FOUND
  if (!isLast) return text.indexOf(`${item.title} `, from)
  const start = text.indexOf(item.title, from)
  // The last entity may also end the text. If its title is absent, `start` is already -1, so both
  // branches give `NOT_FOUND`.
  const following = text[start + item.title.length] ?? ' '
  return following === ' ' ? start : NOT_FOUND
}

function joinTextItems(items: SearchQueryItem[]) {
  const joined: SearchQueryItem[] = []
  for (const item of items) {
    const before = joined.at(-1)
    if (before && isTextItem(before) && isTextItem(item)) {
      joined[joined.length - 1] = {...before, id: before.id + item.id, title: before.title + item.title}
    } else joined.push(item)
  }
  return joined
}
