import type * as Schema from '@vandro/network/schema.generated'
import type {KeSearchSnippet} from './KeSearchSnippet'

/** What every item of an answer has, also one of a kind that this version of the app doesn't know. */
export type ReceivedItem = Schema.KeSearchBoardItem

type OfKind<Kind, Fields> = Omit<Fields, 'type'> & {type: Kind}

export type KeSearchCarousel = OfKind<'CAROUSEL', Schema.KeSearchCarousel> & {inViewport?: boolean}
export type KeSearchDivider = OfKind<'DIVIDER', Schema.KeSearchDivider>
export type KeSearchEmptyState = OfKind<'EMPTY_STATE', Schema.KeSearchEmptyState>
export type KeSearchSurvey = OfKind<'SURVEY', Schema.KeSearchSurvey>
export type KeSearchPremiumBlock = OfKind<'PREMIUM_BLOCK', Schema.KeSearchPremiumBlock>
export type KeSearchPremiumRepeatBlock = OfKind<'PREMIUM_REPEAT_BLOCK', Schema.KeSearchPremiumRepeatBlock>
export type KeSearchAdFoxBanner = OfKind<'AD_FOX_BANNER', Schema.KeSearchAdFoxBanner>
type KeSearchStories = OfKind<'STORIES', Schema.KeSearchStories>

/** What stands between the orders and has data of its own. */
export type SecondaryItem =
  | KeSearchCarousel
  | KeSearchDivider
  | KeSearchEmptyState
  | KeSearchSurvey
  | KeSearchPremiumBlock
  | KeSearchPremiumRepeatBlock
  | KeSearchAdFoxBanner

export type SecondaryItemMap = Record<string, SecondaryItem>

export type BoardItem = KeSearchSnippet | SecondaryItem | KeSearchStories

export type BoardItemKind = BoardItem['type']

const SECONDARY_KINDS: readonly string[] = [
  'CAROUSEL',
  'DIVIDER',
  'EMPTY_STATE',
  'SURVEY',
  'PREMIUM_BLOCK',
  'PREMIUM_REPEAT_BLOCK',
  'AD_FOX_BANNER',
] satisfies SecondaryItem['type'][]

/** The app's own names of kinds: only those in capitals may be compared with what the server sends. */
export const OrdersBoardItemType = {
  snippet: 'SNIPPET',
  divider: 'divider',
  survey: 'SURVEY',
  carousel: 'carousel',
  emptyState: 'emptyState',
  stories: 'stories',
} as const

export const isBoardItemByType = <Kind extends BoardItemKind>(
  item: ReceivedItem | null | undefined,
  kind: Kind,
): item is Extract<BoardItem, {type: Kind}> => item?.type === kind

export const isSecondaryItem = (item: ReceivedItem): item is SecondaryItem =>
  SECONDARY_KINDS.includes(item.type)

export const filterOrdersBoardCarousel = (item?: ReceivedItem | null) =>
  isBoardItemByType(item, 'CAROUSEL') ? item : null

export const filterOrdersBoardEmptyState = (item?: ReceivedItem | null) =>
  isBoardItemByType(item, 'EMPTY_STATE') ? item : null
