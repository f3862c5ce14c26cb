import {mergeSearchTextWithEntities} from './mergeSearchTextWithEntities'
import {removeSpacesFromInput, SERVICE_FROM_HISTORY, type SearchQueryItem} from './SearchQueryItem'

export const mapFulltextSuggestTypeToHintEntityType = (kind: string) =>
  kind === SERVICE_FROM_HISTORY ? 'pservice' : kind.toLowerCase()

/** The ids of a query by their kind: `{pservice: '7;9', text: ' срочно'}`. */
export function searchQueryToAnalyticsQueryEntities(items: readonly SearchQueryItem[]) {
  const idsByKind: Record<string, string> = {}
  for (const {id, type} of removeSpacesFromInput(items)) {
    const kind = mapFulltextSuggestTypeToHintEntityType(type)
    idsByKind[kind] = idsByKind[kind] ? `${idsByKind[kind]};${id}` : id
  }
  return idsByKind
}

/** The same as JSON text, of a query in the form in which the server gets it. */
export function margeSearchEntitiesAndPlainQueryForAnalytics({
  searchQuery = '',
  searchEntities = [],
}: {
  searchQuery?: string
  searchEntities?: readonly SearchQueryItem[]
}) {
  const items = mergeSearchTextWithEntities(searchEntities, searchQuery)
  return JSON.stringify(searchQueryToAnalyticsQueryEntities(items))
}
