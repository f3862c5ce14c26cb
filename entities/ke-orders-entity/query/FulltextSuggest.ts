import type {KeSearchSuggestions, KeSuggest, KeSuggestEntity} from '@vandro/network/schema.generated'

/** A row under the search field; `inputToReplace` is the query that it stands for. */
export type FulltextSuggest = KeSuggest

/** A hint of a service, place or time; a tap puts its `inputToReplace` into the field. */
export type FulltextSuggestEntity = KeSuggestEntity

export type FulltextSuggestResponse = KeSearchSuggestions

export type FulltextSuggestList = readonly (FulltextSuggest | null)[]

export const rowsOf = (suggests?: FulltextSuggestList | null) => suggests?.filter(row => row !== null) ?? []

export const FulltextSuggestType = {
  HISTORY: 'HISTORY',
  SUGGEST: 'SUGGEST',
  POPULAR: 'POPULAR',
  OBJECT: 'OBJECT',
} as const

export type FulltextSuggestType = (typeof FulltextSuggestType)[keyof typeof FulltextSuggestType]
