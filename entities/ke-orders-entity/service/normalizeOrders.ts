import {isBoardItemByType, isSecondaryItem, type SecondaryItemMap} from '../items/BoardItem'
import type {ReceivedSnippet} from '../items/KeSearchSnippet'
import type {BoardItemPosition} from '../items/positions'
import {convertKeSearchSnippetToSnippetData, mergeSnippets} from '../items/snippets'
import type {BoardPage, NormalizedItems} from './BoardPage'

/** Splits the mixed items of a page into their order and their data. Items of unknown kinds are skipped. */
export function normalizeOrders({orders}: Pick<BoardPage, 'orders'>): NormalizedItems {
  const snippets: ReceivedSnippet[] = []
  const secondaryItemsById: SecondaryItemMap = {}
  const boardItemsPositionList: BoardItemPosition[] = []

  for (const item of orders) {
    if (isBoardItemByType(item, 'SNIPPET')) {
      snippets.push(item)
      boardItemsPositionList.push({type: item.type, id: item.id, score: item.score})
    } else if (isSecondaryItem(item)) {
      if (item.type === 'CAROUSEL') snippets.push(...(item.snippets ?? []))
      secondaryItemsById[item.id] = item
      boardItemsPositionList.push({type: item.type, id: item.id})
    } else if (item.type === 'STORIES') {
      boardItemsPositionList.push({type: 'STORIES', id: 'STORIES'})
    }
  }

  const records = snippets.flatMap(snippet => convertKeSearchSnippetToSnippetData(snippet) ?? [])
  return {byId: mergeSnippets({}, records), secondaryItemsById, boardItemsPositionList}
}

/** The same of the orders alone. No screen reaches it. */
export const normalizeHistoryOrders = ({orders}: Pick<BoardPage, 'orders'>) =>
  normalizeOrders({orders: orders.filter(item => isBoardItemByType(item, 'SNIPPET'))})
