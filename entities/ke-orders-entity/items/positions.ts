import type {BoardItemKind} from './BoardItem'

/** The place of an item in a list; its data lies in a map under the same id. */
export interface BoardItemPosition {
  type: BoardItemKind
  id: string
  /** Of orders only. */
  score?: number | null
}

export const snippetPositions = (positions: readonly BoardItemPosition[]) =>
  positions.filter(({type}) => type === 'SNIPPET')

/** The first position of each id stays. */
export function filterDuplicatesFromBoardItems(positions: readonly BoardItemPosition[]) {
  const seen = new Set<string>()
  return positions.filter(({id}) => !seen.has(id) && seen.add(id))
}

/** From 1; 0 when the id is not there. */
export const getItemIndexInBoardItems = (id: string, positions: readonly BoardItemPosition[]) =>
  positions.findIndex(position => position.id === id) + 1

/** The same among the orders alone. @unreached */
export const getOrderIndexInBoardItems = (id: string, positions: readonly BoardItemPosition[]) =>
  getItemIndexInBoardItems(id, snippetPositions(positions))

/** The lengths tell nothing: the hidden list may hold an id twice, or one of an earlier list. */
export function areAllOrdersHidden(positions: BoardItemPosition[], hiddenIds: readonly string[]) {
  const orders = snippetPositions(positions)
  return orders.length > 0 && orders.every(({id}) => hiddenIds.includes(id))
}
