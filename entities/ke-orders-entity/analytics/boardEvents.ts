/*
 * Defines the events of the board, its text search and its filter as tables of senders.
 * `withAdded` ties an event name to a function that merges two sets of parameters, so the callers
 * decide what is sent and the tables fix the names alone. `useBoardOpenAnalytics` shows the usual
 * split: the session's parameters first, then the filters and the board's extras.
 */
import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {eventTable, mappedEvent} from '@vandro/analytics/events/eventTable'

/** An added parameter replaces a main one of the same name. */
const withAdded = (name: string) =>
  mappedEvent(name, (params: EventParams, added?: EventParams) => ({...params, ...added}))

/**
 * The key is what the code calls and the text is the name of the event, and the two may differ:
 * `OrdersBoardSwipeRefresh` sends 'BoardRefresh'. Renaming a key leaves the event as it was, while
 * editing the text changes it. Some names, such as 'BoardOpen', are also sent by the map.
 */
export const OrdersBoardAnalytics = eventTable({
  OrdersBoardScreenOpened: withAdded('BoardOpen'),
  OrdersBoardSwipeRefresh: withAdded('BoardRefresh'),
  OrderPreviewShown: withAdded('BoardOrderView'),
  BoardOrderClick: withAdded('BoardOrderClick'),
  OrdersBoardShowNewOrdersClicked: withAdded('BoardNewOrdersClick'),
  NavigateToMapClicked: withAdded('BoardMapClick'),
  BoardNotificationShow: withAdded('BoardNotificationShow'),
  BoardNotificationClick: withAdded('BoardNotificationClick'),
  NewOrdersTabUnreadShow: withAdded('NewOrdersTabUnreadShow'),
  BoardOrderHide: withAdded('BoardOrderHide'),
  BoardOrderHideConfirmed: withAdded('BoardOrderHideConfirm'),
  BoardOrderHideCancel: withAdded('BoardOrderHideCancel'),
  FeedbackFormShown: withAdded('FeedbackFormShown'),
  // Spelled so in the reports.
  FeedbackFormSubmitted: withAdded('FeedbackFormSubmited'),
  BoardAdBannerCreate: withAdded('BoardAdBannerCreate'),
  BoardAdBannerShow: withAdded('BoardAdBannerShow'),
  BoardAdBannerView: withAdded('BoardAdBannerView'),
  BoardAdBannerClick: withAdded('BoardAdBannerClick'),
  BoardAdBannerError: withAdded('BoardAdBannerError'),
})

/** Each method takes the event's parameters and then the board's filters. */
export const OrdersFulltextAnalytics = eventTable({
  FulltextSearchOpen: withAdded('BoardSearchOpen'),
  FulltextSearchInput: withAdded('BoardSearchInput'),
  FulltextSearchOrdersCounterShow: withAdded('BoardSearchOrdersCounterShow'),
  FulltextSearchSubmit: withAdded('BoardSearchSubmit'),
  FulltextSearchCancel: withAdded('BoardSearchCancel'),
  FulltextSearchInputClear: withAdded('BoardSearchInputClear'),
  FulltextSearchHintDeleted: withAdded('BoardSearchHintDelete'),
  FulltextSearchHistorySelect: withAdded('BoardSearchHistorySelect'),
  FulltextSearchHistoryClear: withAdded('BoardSearchHistoryClear'),
})

/**
 * Keys and event names match here, but they are written separately, so renaming one doesn't rename
 * the other.
 */
export const OrdersFilterAnalytics = eventTable({
  FilterOpen: withAdded('FilterOpen'),
  FilterSubmit: withAdded('FilterSubmit'),
  FilterReset: withAdded('FilterReset'),
  FilterBack: withAdded('FilterBack'),
  WidgetInteracted: withAdded('WidgetInteracted'),
})
