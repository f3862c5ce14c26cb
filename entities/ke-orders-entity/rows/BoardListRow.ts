import type {
  KeSearchAdFoxBanner,
  KeSearchDivider,
  KeSearchEmptyState,
  KeSearchPremiumBlock,
  KeSearchPremiumRepeatBlock,
  KeSearchSurvey,
} from '../items/BoardItem'

/** Which view draws a row. */
export const OrdersBoardListViewType = {
  snippet: 'snippet',
  divider: 'divider',
  carousel: 'carousel',
  emptyState: 'emptyState',
  stories: 'stories',
  survey: 'SURVEY',
  premiumBlock: 'PREMIUM_BLOCK',
  premiumRepeatBlock: 'PREMIUM_REPEAT_BLOCK',
  adFoxBanner: 'AD_FOX_BANNER',
} as const

type ViewName = keyof typeof OrdersBoardListViewType

export type OrdersBoardListViewType = (typeof OrdersBoardListViewType)[ViewName]

export interface SurveyOption {
  title?: string | null
  /** Sets the option's picture and the answer that it sends. */
  type?: string | null
  /** A form of the server that the option opens. */
  formId?: string
}

/** What each view needs. An order or a carousel gets only its id, and reads its record from an atom of its own. */
export interface RowDetails {
  /** `orderIndex` counts the orders alone, from 1. */
  snippet: {orderId: string; orderIndex: number}
  divider: KeSearchDivider
  carousel: {carouselId: string}
  emptyState: KeSearchEmptyState['view']
  stories: undefined
  survey: Pick<KeSearchSurvey, 'title' | 'surveyKey'> & {options: SurveyOption[]}
  premiumBlock: KeSearchPremiumBlock
  premiumRepeatBlock: Pick<KeSearchPremiumRepeatBlock, 'title'>
  adFoxBanner: Pick<KeSearchAdFoxBanner, 'adUnitId'>
}

/** Any row, or the row of one view: `BoardListRow<'divider'>`. */
export type BoardListRow<Name extends ViewName = ViewName> = {
  [View in Name]: {
    type: (typeof OrdersBoardListViewType)[View]
    key: string
    details: RowDetails[View]
    /** The place among all positions, from 1; one that makes no row counts too. */
    itemIndex: number
  }
}[Name]
