/*
 * Tells in one word how a query came about, either from its items or from the suggestion row that
 * was tapped. For items the order of the checks decides, since a later check relies on the earlier
 * ones having failed. For a row its kind decides, and history alone is split by whether it holds
 * entities.
 */
import {type FulltextSuggest, FulltextSuggestType} from './FulltextSuggest'
import {
  isTextItem,
  removeSpacesFromInput,
  SERVICE_FROM_HISTORY,
  type SearchQueryItem,
} from './SearchQueryItem'

/** How a query was made. */
export const FulltextQuerySource = {
  empty: '',
  input: 'input',
  inputWithEntities: 'input_with_entities',
  entities: 'entities',
  entitiesHistory: 'entities_history',
  history: 'history',
  historyWithEntities: 'history_with_entities',
  example: 'example',
  popular: 'popular',
  suggest: 'suggest',
} as const

export type FulltextQuerySource = (typeof FulltextQuerySource)[keyof typeof FulltextQuerySource]

const SOURCES_OF_SUGGESTS: Record<string, FulltextQuerySource> = {
  HISTORY: FulltextQuerySource.history,
  POPULAR: FulltextQuerySource.popular,
  SUGGEST: FulltextQuerySource.suggest,
}

export function searchQueryItemsToQuerySource(
  items?: readonly SearchQueryItem[] | null,
): FulltextQuerySource {
  // Null, undefined, an empty list and items with nothing but empty titles all end here.
  if (!items?.some(({title}) => title !== '')) return FulltextQuerySource.empty
  // Analytics count a text of spaces alone among these too.
  if (removeSpacesFromInput(items).every(({type}) => type === SERVICE_FROM_HISTORY)) {
    // `every` holds for an empty list, so a query of one space, which has nothing left once spaces
    // are removed, gets this source.
    return FulltextQuerySource.entitiesHistory
  }
  if (items.every(isTextItem)) return FulltextQuerySource.input
  // A single space only separates entities.
  const hasWords = items.filter(isTextItem).some(({title}) => title !== '' && title !== ' ')
  return hasWords ? FulltextQuerySource.inputWithEntities : FulltextQuerySource.entities
}

/**
 * A kind that the table lacks, such as 'OBJECT', counts as typed input, and so does a missing one.
 */
export const mapFullTextSuggestTypeToQuerySource = (kind = '') =>
  SOURCES_OF_SUGGESTS[kind] ?? FulltextQuerySource.input

export function suggestKeToQuerySource(suggest?: FulltextSuggest | null): FulltextQuerySource {
  const hasEntities = suggest?.inputToReplace?.some(item => !isTextItem(item))
  return suggest?.type === FulltextSuggestType.HISTORY && hasEntities
    ? FulltextQuerySource.historyWithEntities
    : mapFullTextSuggestTypeToQuerySource(suggest?.type)
}
