import type {KeSearchBoardItemsQuery} from '~/entities/ke-orders-entity/service/boardItems.generated'

type BoardItem = NonNullable<
  NonNullable<NonNullable<KeSearchBoardItemsQuery['keSearchBoardItems']>['items']>[number]
>
export type BoardOrder = Extract<BoardItem, {lastUpdateDate: number}>

const isOrder = (item: BoardItem | null): item is BoardOrder => item?.type === 'SNIPPET'

/** The orders of all pages in their order. New orders push others onto the next page, so some come twice. */
export function ordersOfPages(pages: KeSearchBoardItemsQuery[]): BoardOrder[] {
  const orders = pages.flatMap(page => page.keSearchBoardItems?.items ?? []).filter(isOrder)
  const byId = new Map(orders.map(order => [order.id, order]))
  return [...byId.values()]
}
