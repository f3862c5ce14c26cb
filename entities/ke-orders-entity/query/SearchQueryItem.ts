/** One stretch of the text in the search field: typed words, or something that the server recognised in them. */
export interface SearchQueryItem {
  /** Of typed words, the words themselves. */
  id: string
  /** What the item adds to the field, with its spaces. */
  title: string
  /** "TEXT", or an entity's kind: "PSERVICE", "PSERVICE_HISTORY", "GEO", "ALLOC", "TIME" or one not known yet. */
  type: string
}

/** A service that was taken from the history of searches. */
export const SERVICE_FROM_HISTORY = 'PSERVICE_HISTORY'

export const textItem = (text: string): SearchQueryItem => ({id: text, title: text, type: 'TEXT'})

export const EMPTY_SEARCH_QUERY: SearchQueryItem[] = [textItem('')]

export const isTextItem = ({type}: SearchQueryItem) => type === 'TEXT'

export const isBlankItem = ({title}: SearchQueryItem) => title.trim() === ''

export const convertSearchQueryItemsToQuery = (items: readonly SearchQueryItem[]) =>
  items.map(({title}) => title).join('')

/** Unlike `isTextItem` it knows typed words in any case: they must not reach the server as an entity. */
export const convertSearchQueryItemsToSuggestEntity = (items: readonly SearchQueryItem[]) =>
  items.filter(({type}) => type.toLowerCase() !== 'text')

export const removeSpacesFromInput = (items: readonly SearchQueryItem[]) =>
  items.filter(item => !isBlankItem(item))
