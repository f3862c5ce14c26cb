import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import type {BoardFilterItem} from './BoardFilterItem'

/** The server's filters with what is saved in them; absent until they are first loaded. */
export const ordersFilterParamsAtom = accountAtom<BoardFilterItem[] | undefined>(undefined)

export const ordersFilterParamsSafeAtom = atom(get => get(ordersFilterParamsAtom) ?? [])

export const hasFilterListAtom = atom(get => get(ordersFilterParamsSafeAtom).length > 0)

/** Only `loadOrdersFilter` keeps this flag and the next. No screen reaches them. */
export const isLoadingOrdersFilterAtom = accountAtom(false)

export const isOrdersFilterLoadingSucceededAtom = accountAtom(false)
