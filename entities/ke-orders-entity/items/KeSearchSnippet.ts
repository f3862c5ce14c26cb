import type * as Schema from '@vandro/network/schema.generated'

export type SnippetPrice = Schema.KeSearchSnippetPrice
export type SnippetLocation = Schema.KeSearchLocation
export type SnippetImage = Schema.KeSearchImage
export type SnippetBadge = Schema.KeSearchBadge

export interface SnippetStatus extends Schema.KeSearchStatus {
  /** Comes from the order's card, not from the board. */
  theme?: string | null
}

/** An order as a list receives it. In a carousel it has no `type`, no photos, no status and no client. */
export type ReceivedSnippet = Omit<Schema.KeSearchSnippet, 'type'>

/** An order as the board, the map's sheet and the lists of similar orders hold it. */
export interface KeSearchSnippet extends ReceivedSnippet {
  type: 'SNIPPET'
  status?: SnippetStatus | null
  /** Its row has been on screen long enough to count as seen; `isViewed` says that the order was opened. */
  isSnippetViewed?: boolean
  isBidded?: boolean
  /** The specialist refused the order on its card. */
  isRefusedOnScreen?: boolean
}

/** By order id. */
export type SnippetMap = Record<string, KeSearchSnippet>
