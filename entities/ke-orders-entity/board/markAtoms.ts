import {atom, type Setter} from 'jotai'
import {filterOrdersBoardCarousel} from '../items/BoardItem'
import type {OrderListStatus} from '../items/getOrderStatusLabel'
import type {SnippetMap} from '../items/KeSearchSnippet'
import {changeSnippet, setOrderInMapIsViewed, setSnippetInMapIsViewed, snippetNews} from '../items/snippets'
import {ordersMapSnippetsByIdAtom} from '../map/sheetAtoms'
import {collapseRefusedAtom, hiddenOrderIdListAtom, refuseOrderAtom} from '../refuse/refusedOrders'
import {byIdAtom, ordersBoardSecondaryItemsByIdAtom} from './itemAtoms'

// What the specialist does to an item of the board. A mark for an item that is not held changes nothing.

function mark(set: Setter, change: (held: SnippetMap) => SnippetMap) {
  snippetNews.add(change)
  set(byIdAtom, change)
}

/** The order's row has been on screen long enough. */
export const setSnippetSeenAtom = atom(null, (_get, set, orderId: string) =>
  mark(set, held => setSnippetInMapIsViewed(held, orderId)),
)

/** The order was opened: it fades on the board and on the map alike. */
export const setOrderSeenAtom = atom(null, (_get, set, orderId: string) => {
  mark(set, held => setOrderInMapIsViewed(held, orderId))
  set(ordersMapSnippetsByIdAtom, held => setOrderInMapIsViewed(held, orderId))
})

interface OpenedOrder {
  orderId: string
  order: {listView?: {status?: OrderListStatus | null} | null}
}

/** The row takes the status that the order's card has loaded. */
export const setOrderViewAtom = atom(null, (_get, set, {orderId, order}: OpenedOrder) => {
  const {s4status: text, color4status: color, statusTheme: theme} = order.listView?.status ?? {}
  mark(set, held => changeSnippet(held, orderId, {status: {text, color, theme}}))
})

export const sentBidAtom = atom(null, (_get, set, bid: {order_id: string | number}) =>
  mark(set, held => changeSnippet(held, String(bid.order_id), {isBidded: true})),
)

/** The order was refused on another screen: its row slides away before the specialist's eyes. */
export const refuseOrderOnScreenAtom = atom(null, (get, set, orderId: string) => {
  set(orderId in get(byIdAtom) ? refuseOrderAtom : collapseRefusedAtom, orderId)
  // Unlike the other marks it isn't repeated on later pages: there the order is hidden as a refused one.
  set(byIdAtom, held => changeSnippet(held, orderId, {isRefusedOnScreen: true}))
})

/** The list takes any id, also twice: ask whether it includes an order, not how long it is. */
export const hideOrderAtom = atom(null, (_get, set, orderId: string) =>
  set(hiddenOrderIdListAtom, ids => [...ids, orderId]),
)

export const setCarouselInViewportAtom = atom(
  null,
  (get, set, {carouselId, state}: {carouselId: string; state: boolean}) => {
    const items = get(ordersBoardSecondaryItemsByIdAtom)
    const carousel = filterOrdersBoardCarousel(items[carouselId])
    if (!carousel || carousel.inViewport === state) return
    set(ordersBoardSecondaryItemsByIdAtom, {...items, [carouselId]: {...carousel, inViewport: state}})
  },
)
