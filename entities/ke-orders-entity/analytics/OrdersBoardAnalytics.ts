/*
 * Gives the events of the orders board one sender each, all on a single shared object. A sender
 * takes the event's parameters and, if needed, a second set that is merged over them, and passes
 * the result to `track` under the type fixed here. The senders keep no state between calls.
 */
import {OrdersBoardAnalyticsType as Event} from './OrdersBoardAnalyticsType'
import {OrdersEventCreator} from './OrdersEventCreator'

class OrdersBoardAnalyticsClass extends OrdersEventCreator {
  /**
   * `senderOf` lives on the base class's prototype, so it is ready when these fields are
   * initialised. It returns an arrow function that holds this instance, so a sender still works
   * when it is handed over as a bare callback.
   */
  OrdersBoardScreenOpened = this.senderOf(Event.ACTION__BOARD_OPENED)
  OrdersBoardSwipeRefresh = this.senderOf(Event.ACTION__BOARD_SWIPE_REFRESHED)
  OrderPreviewShown = this.senderOf(Event.ACTION__ORDER_PREVIEW_SHOWN)
  BoardOrderClick = this.senderOf(Event.ACTION__ORDER_OPENED)
  OrdersBoardShowNewOrdersClicked = this.senderOf(Event.ACTION__BOARD_SHOW_NEW_ORDERS_CLICKED)
  NavigateToMapClicked = this.senderOf(Event.ACTION__BOARD_MAP_CLICK)
  BoardNotificationShow = this.senderOf(Event.ACTION__BOARD_NOTIFICATION_ITEM_SHOWN)
  BoardNotificationClick = this.senderOf(Event.ACTION__BOARD_NOTIFICATION_ITEM_CLICK)
  NewOrdersTabUnreadShow = this.senderOf(Event.ACTION__NEW_ORDERS_TAB_UNREAD_SHOW)
  BoardOrderHide = this.senderOf(Event.ACTION__BOARD_ORDER_HIDE)
  BoardOrderHideConfirmed = this.senderOf(Event.ACTION__BOARD_ORDER_HIDE_CONFIRMED)
  BoardOrderHideCancel = this.senderOf(Event.ACTION__BOARD_ORDER_HIDE_CANCEL)
  FeedbackFormShown = this.senderOf(Event.ACTION__FEEDBACK_FORM_SHOWN)
  FeedbackFormSubmitted = this.senderOf(Event.ACTION__FEEDBACK_FORM_SUBMITTED)
  BoardAdBannerCreate = this.senderOf(Event.ACTION__BOARD_AD_BANNER_CREATE)
  BoardAdBannerShow = this.senderOf(Event.ACTION__BOARD_AD_BANNER_SHOW)
  BoardAdBannerView = this.senderOf(Event.ACTION__BOARD_AD_BANNER_VIEW)
  BoardAdBannerClick = this.senderOf(Event.ACTION__BOARD_AD_BANNER_CLICK)
  BoardAdBannerError = this.senderOf(Event.ACTION__BOARD_AD_BANNER_ERROR)
}

export const OrdersBoardAnalytics = new OrdersBoardAnalyticsClass()
