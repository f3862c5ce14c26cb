/*
 * Sends the events of the board's text search through one shared object, with the event types
 * taken from the same enum as the board's own events.
 */
import {OrdersBoardAnalyticsType as Event} from './OrdersBoardAnalyticsType'
import {OrdersEventCreator} from './OrdersEventCreator'

/** Each method takes the event's parameters and then the board's filters. */
class OrdersFulltextAnalyticsClass extends OrdersEventCreator {
  /**
   * The filters come second and win: `{a: 1}` followed by `{a: 2}` is tracked with `a` as 2.
   * Without them the parameters go as they are.
   */
  FulltextSearchOpen = this.senderOf(Event.ACTION__BOARD_SEARCH_OPEN)
  FulltextSearchInput = this.senderOf(Event.ACTION__BOARD_SEARCH_INPUT)
  FulltextSearchOrdersCounterShow = this.senderOf(Event.ACTION_BOARD_SEARCH_COUNTER_SHOW)
  FulltextSearchSubmit = this.senderOf(Event.ACTION__BOARD_SEARCH_SUBMIT)
  FulltextSearchCancel = this.senderOf(Event.ACTION__BOARD_SEARCH_CANCEL)
  FulltextSearchInputClear = this.senderOf(Event.ACTION__BOARD_SEARCH_INPUT_CLEAR)
  FulltextSearchHintDeleted = this.senderOf(Event.ACTION__BOARD_SEARCH_HINT_DELETE)
  FulltextSearchHistorySelect = this.senderOf(Event.ACTION__BOARD_SEARCH_HISTORY_SELECT)
  FulltextSearchHistoryClear = this.senderOf(Event.ACTION__BOARD_SEARCH_HISTORY_CLEAR)
}

export const OrdersFulltextAnalytics = new OrdersFulltextAnalyticsClass()
