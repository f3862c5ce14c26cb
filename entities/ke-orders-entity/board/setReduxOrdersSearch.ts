import {getDefaultStore} from 'jotai'
import type {FulltextQuerySource} from '../query/querySource'
import type {SearchQueryItem} from '../query/SearchQueryItem'
import {setSearchQueryAtom} from '../query/searchQueryAtoms'
import {getOrdersList} from './getOrdersList'

interface NewSearch {
  currentValue: SearchQueryItem[]
  querySource?: FulltextQuerySource
}

/** Puts a query on the board and starts the board over, without waiting for its page. */
export function setReduxOrdersSearch({currentValue, querySource}: NewSearch) {
  getDefaultStore().set(setSearchQueryAtom, {searchQuery: currentValue, searchQuerySource: querySource})
  void getOrdersList()
}
