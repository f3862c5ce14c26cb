import {shallowMemoizeLast} from '@vandro/utils'
import type {SecondaryItem, SecondaryItemMap} from '../items/BoardItem'
import type {BoardItemPosition} from '../items/positions'
import {type BoardListRow, OrdersBoardListViewType as View} from './BoardListRow'
import {convertSecondaryItemDataToDisplayObject} from './convertSecondaryItemDataToDisplayObject'

interface BoardData {
  boardItemsPositionList?: readonly BoardItemPosition[] | null
  secondaryItemsMap?: SecondaryItemMap | null
}

/** An item that has neither changed nor moved keeps its row, so that its view is not drawn again. */
const rowsOfItems = new WeakMap<SecondaryItem, BoardListRow>()

function rowOfItem(item: SecondaryItem, itemIndex: number) {
  const kept = rowsOfItems.get(item)
  const row = kept?.itemIndex === itemIndex ? kept : convertSecondaryItemDataToDisplayObject(item, itemIndex)
  rowsOfItems.set(item, row)
  return row
}

/** The same for the orders of the list that was made last: a further page leaves them where they were. */
let ordersOfLastList = new Map<string, BoardListRow>()

function rowOfOrder(orderId: string, orderIndex: number, itemIndex: number): BoardListRow {
  const kept = ordersOfLastList.get(orderId)
  if (kept?.type === View.snippet && kept.details.orderIndex === orderIndex && kept.itemIndex === itemIndex)
    return kept
  return {type: View.snippet, key: orderId, details: {orderId, orderIndex}, itemIndex}
}

const rowsOf = shallowMemoizeLast(
  (positions: BoardData['boardItemsPositionList'], items: BoardData['secondaryItemsMap']) => {
    let orderIndex = 0
    const rows = (positions ?? []).flatMap<BoardListRow>(({type, id}, index) => {
      const itemIndex = index + 1
      if (type === 'SNIPPET') {
        orderIndex += 1
        return rowOfOrder(id, orderIndex, itemIndex)
      }
      if (type === 'STORIES') return {type: View.stories, key: 'stories', details: undefined, itemIndex}
      const item = items?.[id]
      return item ? rowOfItem(item, itemIndex) : []
    })
    ordersOfLastList = new Map(rows.map(row => [row.key, row]))
    return rows
  },
)

/** The rows that the list draws; the same list again for the same positions and items. */
export const convertOrdersDataToFlatList = ({boardItemsPositionList, secondaryItemsMap}: BoardData) =>
  rowsOf(boardItemsPositionList, secondaryItemsMap)
