import {accountAtom} from '@vandro/ke-common/account/accountState'
import type {BoardItemKind} from '../items/BoardItem'
import type {OrdersSearch} from '../service/OrdersService'
import {requestPage} from '../service/requestPage'

/** What the sheet's first page was asked with. Its further pages repeat it. */
export const sheetSearchAtom = accountAtom<OrdersSearch | null>(null)

export const emptySheetPage = () => ({
  byId: {},
  secondaryById: {},
  positionList: [],
  cursor: null,
  totalCount: 0,
})

/** Only items of the given kinds get a row. */
export async function requestSheetPage(search: OrdersSearch, kinds: BoardItemKind[]) {
  const page = await requestPage(search)
  return {
    byId: page.byId,
    secondaryById: page.secondaryItemsById,
    positionList: page.boardItemsPositionList.filter(({type}) => kinds.includes(type)),
    cursor: page.nextCursor,
    totalCount: page.totalCount,
  }
}
