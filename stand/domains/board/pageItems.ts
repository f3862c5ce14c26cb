import type {BoardItem} from './boardItem'
import type {BoardPage} from './boardPage'
import {type BoardSearch, isTextSearch} from './findOrders'
import {ALL_SEEN, MIXED_ITEMS} from './mixedItems'
import type {Order} from './order'
import {isFresh, toSnippet} from './snippet'
import type {Viewer} from './viewer'

const REPEATED_BELOW = 14
const CAROUSEL_BELOW = 16

/** What a page of the board holds. Without a search, items of other kinds stand between the orders. */
export function pageItems(search: BoardSearch, page: BoardPage, found: Order[], viewer: Viewer): BoardItem[] {
  if (isTextSearch(search) || search.coordinates || search.clusterId)
    return page.orders.map(order => toSnippet(order, viewer))
  const lastFresh = found.findLast(order => isFresh(order, viewer))
  return page.orders.flatMap((order, index) => {
    const below = page.above + index
    return [
      ...MIXED_ITEMS.filter(mixed => mixed.below === below).map(({item}) => item),
      ...(below === REPEATED_BELOW ? repeated(page, found, viewer) : []),
      ...(below === CAROUSEL_BELOW ? carousel(page, found, viewer) : []),
      toSnippet(order, viewer),
      ...(order === lastFresh ? [ALL_SEEN] : []),
    ]
  })
}

/** The real server repeats an order of the page before now and then. */
const repeated = ({previous}: BoardPage, found: Order[], viewer: Viewer) =>
  found.filter(order => order.id === previous).map(order => toSnippet(order, viewer))

/** Orders from further down, if there are any, and one that stands on the board already. */
function carousel({orders, above}: BoardPage, found: Order[], viewer: Viewer): BoardItem[] {
  const further = found.slice(above + 40, above + 44)
  if (!further.length) return []
  const snippets = [...orders.slice(0, 1), ...further].map(order => toSnippet(order, viewer))
  return [{__typename: 'KeSearchCarousel', id: 'carousel', type: 'CAROUSEL', snippets}]
}
