import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import {selectAtom} from 'jotai/utils'
import isEqual from 'lodash/isEqual'
import type {BoardFilterItem} from './BoardFilterItem'
import {savedSelection} from './savedSelection'

/** The server's filters with what is saved in them; absent until they are first loaded. */
export const ordersFilterParamsAtom = accountAtom<BoardFilterItem[] | undefined>(undefined)

export const ordersFilterParamsSafeAtom = atom(get => get(ordersFilterParamsAtom) ?? [])

/** What the server filters the orders by. It tells nobody of a list that was only loaded again. */
export const savedFilterAtom = selectAtom(ordersFilterParamsSafeAtom, savedSelection, isEqual)

export const hasFilterListAtom = atom(get => get(ordersFilterParamsSafeAtom).length > 0)

/** Only `loadOrdersFilter` keeps this flag and the next. No screen reaches them. */
export const isLoadingOrdersFilterAtom = accountAtom(false)

export const isOrdersFilterLoadingSucceededAtom = accountAtom(false)
