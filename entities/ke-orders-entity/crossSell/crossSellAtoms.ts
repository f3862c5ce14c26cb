// No screen reaches this: an order's card loads similar orders by `useOrderVisit`.
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import {byIdAtom} from '../board/itemAtoms'
import type {KeSearchSnippet} from '../items/KeSearchSnippet'
import {mergeSnippets} from '../items/snippets'

/** The ids of the orders that are similar to the opened one. Their records lie among the board's. */
export const crossSellPositionListAtom = accountAtom<string[] | null>(null)

export const setCrossSellDataAtom = atom(null, (get, set, {orders}: {orders: KeSearchSnippet[]}) => {
  const held = get(byIdAtom)
  const unknown = orders.filter(({id}) => !held[id])
  const ids = orders.map(({id}) => id)
  set(byIdAtom, mergeSnippets(held, unknown))
  set(crossSellPositionListAtom, ids)
})
