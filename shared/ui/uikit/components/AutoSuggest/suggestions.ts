/*
 * Filters suggestions by a typed text and marks the match in brackets, then cuts marked text into
 * parts for drawing. The mark is a plain string on the item, so another source can supply it too.
 */
import type {ReactNode} from 'react'

export type SuggestionKey = string | number

/** Whatever else an item carries comes back with it when it is chosen. */
export interface AutoSuggestItem {
  text: string
  description?: ReactNode
  /** The text with its matching part in square brackets: "[Мос]ква". */
  highlight?: string
  key?: SuggestionKey
  id?: SuggestionKey
  _id?: SuggestionKey
  index?: SuggestionKey
}

export interface SuggestionsOptions {
  mode?: 'STARTS_WITH' | 'CONTAINS'
  withHighlighting?: boolean
}

export interface HighlightedPart {
  highlighted: boolean
  text: string
}

export function getSuggestions<Item extends AutoSuggestItem>(
  text: string,
  items: readonly Item[],
  {mode = 'STARTS_WITH', withHighlighting}: SuggestionsOptions = {},
): readonly Item[] {
  const query = text.trim().toLowerCase()
  if (!query) return items

  return items.flatMap(item => {
    const start = item.text.toLowerCase().indexOf(query)
    const isMatch = mode === 'CONTAINS' ? start >= 0 : start === 0
    if (!isMatch) return []
    // A copy, so the given items stay unchanged. For "мос", «Подмосковье» has its start at 3 and
    // becomes «Под[мос]ковье».
    return {
      ...item,
      highlight: withHighlighting ? enclose(item.text, start, start + query.length) : undefined,
    }
  })
}

const enclose = (text: string, start: number, end: number) =>
  `${text.slice(0, start)}[${text.slice(start, end)}]${text.slice(end)}`

/**
 * A bracket without its pair and an empty pair fit neither branch and are dropped: «а[]б» gives
 * «а» and «б».
 */
const PLAIN_OR_BRACKETED_RUN = /[^[\]]+|\[[^\]]+\]/g

export function getHighlightedPartsForAutoSuggest(highlight?: string): HighlightedPart[] | undefined {
  return highlight
    ?.match(PLAIN_OR_BRACKETED_RUN)
    ?.map(run => ({highlighted: run.startsWith('['), text: run.replace(/[[\]]/g, '')}))
}

export function getItemKey(item: AutoSuggestItem, position: number): SuggestionKey {
  // The position is the last resort, since it changes when the list is filtered.
  return item.key || item.id || item._id || item.index || String(position)
}
