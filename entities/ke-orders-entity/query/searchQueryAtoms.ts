/*
 * Holds the current search query as a list of items, with its source beside it, and derives from
 * the list the text and the entities that a request needs. The derived atoms can't be set, so a
 * change goes through the list.
 */
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import type {FulltextQuerySource} from './querySource'
import {
  convertSearchQueryItemsToQuery,
  convertSearchQueryItemsToSuggestEntity,
  type SearchQueryItem,
} from './SearchQueryItem'

/** What the board and the map search for. */
export const searchQueryAtom = accountAtom<SearchQueryItem[]>([])

export const searchQuerySourceAtom = accountAtom<FulltextQuerySource | null>(null)

export const isFulltextModalActiveAtom = accountAtom(false)

export const plainSearchQueryAtom = atom(get => convertSearchQueryItemsToQuery(get(searchQueryAtom)))

export const searchEntitiesAtom = atom(get => convertSearchQueryItemsToSuggestEntity(get(searchQueryAtom)))

/** The query as the variables of a request. */
export const searchVariablesAtom = atom(get => ({
  searchQuery: get(plainSearchQueryAtom),
  searchEntities: get(searchEntitiesAtom),
}))

interface NewQuery {
  searchQuery: SearchQueryItem[]
  searchQuerySource?: FulltextQuerySource | null
}

/**
 * Sets both atoms, so that a source never outlives its query. A source left out becomes null, and
 * so does the empty string.
 */
export const setSearchQueryAtom = atom(null, (_get, set, {searchQuery, searchQuerySource}: NewQuery) => {
  set(searchQueryAtom, searchQuery)
  set(searchQuerySourceAtom, searchQuerySource || null)
})
