import type {ReceivedItem} from '../items/BoardItem'
import type {BoardPage, NormalizedBoardPage} from '../service/BoardPage'
import {normalizeOrders} from '../service/normalizeOrders'

/** For tests. */
export const fakePage = <Item extends ReceivedItem>(
  orders: Item[],
  fields: Partial<BoardPage> = {},
): NormalizedBoardPage => ({
  serverTs: 1_700_000_000,
  totalCount: orders.length,
  nextCursor: '',
  analytics: {},
  orders,
  ...normalizeOrders({orders}),
  ...fields,
})
