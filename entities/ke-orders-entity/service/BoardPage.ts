import type {ReceivedItem, SecondaryItemMap} from '../items/BoardItem'
import type {SnippetMap} from '../items/KeSearchSnippet'
import type {BoardItemPosition} from '../items/positions'

export interface BoardAnalyticsData {
  boardSearchQuery?: string | null
  boardSearchUsed?: boolean | null
  /** Further parameters for the board's events. */
  extra?: Record<string, unknown>
}

export interface BoardPage {
  /** Unix time in seconds. */
  serverTs: number
  totalCount: number
  /** Items of every kind, not only orders. */
  orders: ReceivedItem[]
  /** The empty text on the last page. */
  nextCursor: string
  analytics: BoardAnalyticsData
  board_description?: Record<string, unknown>
}

export interface NormalizedItems {
  /** Also the orders inside carousels. */
  byId: SnippetMap
  secondaryItemsById: SecondaryItemMap
  /** As the server sent them: an id may stand here twice. */
  boardItemsPositionList: BoardItemPosition[]
}

export type NormalizedBoardPage = BoardPage & NormalizedItems
