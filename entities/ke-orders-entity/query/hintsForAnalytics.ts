/*
 * Describes the search hints for analytics. Every entity hint and every row becomes one record of
 * text, type, ids and kinds, and the records are then split into parallel arrays. The type is
 * looked up by kind in two tables, and a row's ids come from the function that also describes a
 * whole search.
 */
import {
  type FulltextSuggest,
  type FulltextSuggestEntity,
  type FulltextSuggestList,
  type FulltextSuggestResponse,
  FulltextSuggestType,
  rowsOf,
} from './FulltextSuggest'
import {
  mapFulltextSuggestTypeToHintEntityType,
  margeSearchEntitiesAndPlainQueryForAnalytics,
} from './queryForAnalytics'
import {
  convertSearchQueryItemsToQuery,
  convertSearchQueryItemsToSuggestEntity,
  removeSpacesFromInput,
  SERVICE_FROM_HISTORY,
} from './SearchQueryItem'

export const FulltextHintType = {
  entities: 'entities',
  entitiesHistory: 'entities_history',
  history: 'history',
  historyWithEntities: 'history_with_entities',
  popular: 'popular',
  suggest: 'suggest',
  unknown: 'unknown',
} as const

export type FulltextHintType = (typeof FulltextHintType)[keyof typeof FulltextHintType]

/**
 * The keys also decide what counts as an entity inside a row, so a kind added here changes the
 * type of history rows that contain it.
 */
const ENTITY_HINT_TYPES: Record<string, FulltextHintType> = {
  PSERVICE: FulltextHintType.entities,
  GEO: FulltextHintType.entities,
  ALLOC: FulltextHintType.entities,
  TIME: FulltextHintType.entities,
  [SERVICE_FROM_HISTORY]: FulltextHintType.entitiesHistory,
}

const ROW_HINT_TYPES: Record<string, FulltextHintType> = {
  HISTORY: FulltextHintType.history,
  POPULAR: FulltextHintType.popular,
  SUGGEST: FulltextHintType.suggest,
}

export function mapFullTextSuggestTypeToHintType(kind: string, suggest?: FulltextSuggest): FulltextHintType {
  const hasEntities = suggest?.inputToReplace?.some(({type}) => type in ENTITY_HINT_TYPES)
  // Has to come before the tables, which know HISTORY only as plain history. A history row with a
  // GEO item gives 'history_with_entities', one with nothing but TEXT items gives 'history'.
  if (kind === FulltextSuggestType.HISTORY && hasEntities) return FulltextHintType.historyWithEntities
  // A kind in neither table, such as OBJECT, gives 'unknown'.
  return ENTITY_HINT_TYPES[kind] ?? ROW_HINT_TYPES[kind] ?? FulltextHintType.unknown
}

function describeEntity({id, title, type}: FulltextSuggestEntity) {
  const kinds = mapFulltextSuggestTypeToHintEntityType(type)
  // An entity has a single kind, which is also the key of its id in the JSON text.
  return {
    text: title,
    type: mapFullTextSuggestTypeToHintType(type),
    ids: JSON.stringify({[kinds]: id}),
    kinds,
  }
}

function describeRow(row: FulltextSuggest) {
  const {text, inputToReplace: items} = row
  const type = mapFullTextSuggestTypeToHintType(row.type, row)
  // A row without items is known by its text alone. The empty `kinds` still fills its place, so
  // that the arrays keep equal lengths.
  if (!items) return {text, type, ids: JSON.stringify({text}), kinds: ''}

  const ids = margeSearchEntitiesAndPlainQueryForAnalytics({
    searchQuery: convertSearchQueryItemsToQuery(items),
    searchEntities: convertSearchQueryItemsToSuggestEntity(items),
  })
  // Blank items are dropped first, or the spaces between entities would count as a kind of their
  // own.
  const kinds = removeSpacesFromInput(items).map(item => mapFulltextSuggestTypeToHintEntityType(item.type))
  // Each kind appears once and in sorted order, so rows with the same kinds give the same text
  // however their items are arranged.
  return {text, type, ids, kinds: [...new Set(kinds)].sort().join(';')}
}

/** Four lists in step: the entity hints first, then the rows. */
export function mapFulltextSuggestItemsToAnalyticsArrays({entities, suggests}: FulltextSuggestResponse) {
  // Null rows are dropped before the split, so one index means the same hint in each array.
  const hints = [...(entities ?? []).map(describeEntity), ...rowsOf(suggests).map(describeRow)]
  return {
    boardSearchHints: hints.map(({text}) => text),
    boardSearchHintsTypes: hints.map(({type}) => type),
    boardSearchHintsEntities: hints.map(({ids}) => ids),
    boardSearchHintsEntitiesTypes: hints.map(({kinds}) => kinds),
  }
}

/** Of the rows alone. No screen reaches it. */
export const mapFulltextSuggestItemsToAnalyticsArraysDeprecated = (
  suggests?: FulltextSuggestList | null,
) => ({
  boardSearchHints: rowsOf(suggests).map(({text}) => text),
  boardSearchHintsTypes: rowsOf(suggests).map(({type}) => mapFullTextSuggestTypeToHintType(type)),
})
