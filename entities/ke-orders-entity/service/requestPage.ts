import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {timeout} from '@vandro/ke-common/loading/timeout'
import {NETWORK_TIMEOUT_MS, PAGE_SIZE} from '../constants'
import {snippetNews} from '../items/snippets'
import {type OrdersSearch, OrdersService} from './OrdersService'

/** A page of the board or of the map's sheet, or a failure when it takes too long with all its repeats. */
export async function requestPage(search: OrdersSearch) {
  const {answer: page, since} = await snippetNews.during(() =>
    timeout(
      NETWORK_TIMEOUT_MS,
      loadPatiently(() => OrdersService.getOrders({allVerticals: true, pageSize: PAGE_SIZE, ...search})),
    ),
  )
  return {...page, byId: since.reduce((snippets, change) => change(snippets), page.byId)}
}
