import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import {getDefaultStore} from 'jotai'
import {
  type BoardListRow,
  BoardType,
  filtersForAnalyticsAtom,
  OrdersBoardAnalytics,
  oncePerSession,
  sessionAnalyticsDataAtom,
  sessionDataAtom,
  setSnippetSeenAtom,
  totalCountAtom,
  OrdersBoardListViewType as View,
} from '~/entities/ke-orders-entity'
import {rememberSurveySeen} from '../../survey/surveyMemory'

const isFirstView = oncePerSession(sessionDataAtom)

/** For a row that the specialist has had before their eyes. */
export function reportViewedRow(row: BoardListRow) {
  switch (row.type) {
    case View.snippet:
      // The order's row sends the event.
      return getDefaultStore().set(setSnippetSeenAtom, row.details.orderId)
    case View.divider:
      return reportDivider(row)
    case View.survey:
      return reportSurvey(row)
    case View.premiumBlock:
      // Each time, besides the first showing that the block reports itself.
      return PremiumSubscriptionAnalytics.premiumEntryPointShow({from_page: PremiumSubsSource.BOARD})
  }
}

function reportDivider({key, itemIndex, details}: BoardListRow<'divider'>) {
  if (!isFirstView(key)) return
  const {get} = getDefaultStore()
  OrdersBoardAnalytics.BoardNotificationShow(
    {
      ...get(sessionAnalyticsDataAtom),
      board_item_index: itemIndex,
      board_search_orders_found: get(totalCountAtom),
      text: details.title,
      button: details.button?.label,
      board_notification_type: 'unseen_orders_end',
      board_type: BoardType.NEW,
    },
    get(filtersForAnalyticsAtom),
  )
}

function reportSurvey({key, details: {surveyKey}}: BoardListRow<'survey'>) {
  if (!isFirstView(key)) return
  OrdersBoardAnalytics.FeedbackFormShown({feedback_subject: surveyKey, feedback_place: 'board'})
  rememberSurveySeen(surveyKey)
}
