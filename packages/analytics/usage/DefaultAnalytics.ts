/*
 * Turns calls from the app into typed events and picks the back-ends that get them. Calls mostly
 * go through `attribute`, which includes the attribution service, or through `toClickHouse`, which
 * sends there alone; the two that need an alias or Firebase alone call `sendEvent` themselves. The
 * first-day events also depend on stored orders and on the active time that `appSources` returns.
 * Links pass through `maskLinkSecrets` before they enter an event.
 */
import {REQUESTED_MINUTES_ACTIVE_ON_APP_START_DAY} from '@vandro/ke-common/storage/storageKeys'
import {REQUESTED_UNIQUE_ORDERS_OPENED_FIRST_DAY} from '@vandro/ke-common/store/appSlice'
import {maskLinkSecrets, noop} from '@vandro/utils'
import {appSources} from '../appSources'
import {AnalyticsServiceType, COMMON_EXTRAS, EventCreator, type EventParams} from '../events'
import {DefaultAnalyticsEventType as Event} from './DefaultAnalyticsEventType'
import {countFirstDayOrders, isThirdDay} from './firstDays'

const {APPSFLYER, CLICKHOUSE, FIREBASE, PUSH_SENDER} = AnalyticsServiceType

/**
 * Takes the place of `COMMON_EXTRAS` and is not merged with it.
 */
const HISTORY_EXTRAS = {schema: 'ke_history_events'}

type Id = string | number

interface InAppPush {
  title?: string
  message?: string
  deeplink?: string
}

/**
 * Builds a new object, so other fields of the push stay out of the event. A missing or empty
 * deeplink is passed on without masking.
 */
const pushParams = ({title, message, deeplink}: InAppPush) => ({
  title,
  message,
  deeplink: deeplink && maskLinkSecrets(deeplink),
})

/** The events of the app's life cycle and of its use as a whole. */
class DefaultAnalyticsClass extends EventCreator {
  /** To the attribution service, and to these besides. */
  private attribute(type: Event, params?: EventParams, ...others: AnalyticsServiceType[]) {
    this.sendEvent({type, params}, [APPSFLYER, ...others])
  }

  private toClickHouse(type: Event, params?: EventParams, extras = COMMON_EXTRAS) {
    this.sendEvent({type, params, extras}, [CLICKHOUSE])
  }

  /**
   * The methods are arrow functions in fields, so they keep their `this` when handed over as bare
   * callbacks.
   */
  appStart = async () => {
    // Sent before storage is read, so a failed read can't cost the start event.
    this.attribute(Event.APP_START)
    // The orders are read only on the third day. With a limit of six, three different orders send
    // the event and six do not.
    if ((await isThirdDay()) && (await countFirstDayOrders()) < REQUESTED_UNIQUE_ORDERS_OPENED_FIRST_DAY) {
      this.attribute(Event.OPENED_ORDERS_AFTER_TWO_DAYS)
    }
    // Comes last and is awaited: a failed read above skips it, and its own failure reaches the
    // caller of `appStart`.
    await this.logActiveAppTimeFirstDay()
  }

  logActiveAppTimeFirstDay = async () => {
    // Nothing here remembers an earlier send: each call whose total reaches the limit sends the
    // event. The limit itself counts, so 20 minutes are enough where 19.9 are not.
    const minutes = await appSources.updateAppStartDayTotalActiveTime()
    if (minutes >= REQUESTED_MINUTES_ACTIVE_ON_APP_START_DAY) this.attribute(Event.ACTIVE_APP_TIME_FIRST_DAY)
  }

  /**
   * The stored list does not hold the order that is being opened yet. While it holds five, every opening sends the
   * event, also of a known order or on a later day: so the reports have always counted it.
   */
  orderOpened = async () => {
    // The one added is the order being opened: five stored ids make six, which equals the limit.
    // With four or six stored, nothing is sent.
    const opened = (await countFirstDayOrders()) + 1
    if (opened === REQUESTED_UNIQUE_ORDERS_OPENED_FIRST_DAY) this.attribute(Event.OPENED_ORDERS_AT_0_DAY)
  }

  /** No event of its own, and neither has `appInactive`: both are moments to count the first day's minutes. */
  appOpened = () => void this.logActiveAppTimeFirstDay().catch(noop)
  /**
   * The same function under a second name. Fields are set from top to bottom, so this line must
   * stay below `appOpened`, or it would hold `undefined`.
   */
  appInactive = this.appOpened
  appFirstOpen = () => this.attribute(Event.APP_FIRST_OPEN, undefined, PUSH_SENDER)
  appHotUpdate = () => this.attribute(Event.APP_HOT_UPDATE)
  appStartedByLink = (originLink: string) =>
    this.attribute(Event.APP_STARTED_BY_LINK, {originLink: maskLinkSecrets(originLink)})
  screenReaderUsed = () => this.toClickHouse(Event.SCREEN_READER_USED)
  /**
   * The push tag takes its value from the first parameter, here the id.
   */
  lkLogin = (prep_id: string) => this.attribute(Event.LK_LOGIN, {prep_id}, PUSH_SENDER)
  logoutSubmitted = () => this.attribute(Event.LOGOUT_SUBMITTED, undefined, PUSH_SENDER)

  /**
   * A missing screen becomes `null`, so both keys are present in the event.
   */
  screenChange = (prevScreen: string | null = null, currentScreen: string | null = null) =>
    this.sendEvent({type: Event.SCREEN_CHANGE, params: {prevScreen, currentScreen}}, [FIREBASE])

  // This and the next two are async only so that a failure can't stop the caller's own work.
  openDeepLink = async (deeplink: string, isFromPush = false) =>
    this.attribute(isFromPush ? Event.OPEN_DEEP_LINK_FROM_PUSH : Event.OPEN_DEEP_LINK, {
      deeplink: maskLinkSecrets(deeplink),
      profileId: appSources.getProfileId(),
    })

  permissionRequested = async (type: string, answer: unknown, answerType?: string, page?: string) =>
    this.toClickHouse(Event.REQUEST_PERMISSION, {
      permission_type: type,
      permission_answer: answer,
      permission_answer_type: answerType,
      current_page: page,
    })

  /**
   * One answer makes two events. The first carries only the answer and goes to attribution alone;
   * the second adds the profile id and also sets a push tag.
   */
  geoPermissionReceived = async (granted: boolean) => {
    this.attribute(Event.GEO_PERMISSION_RECEIVED, {granted})
    // `prep_id` must stay first, since it becomes the value of the tag; with `granted` in front,
    // the tag would hold the answer instead.
    this.attribute(Event.GEO_GRANTED, {prep_id: appSources.getProfileId(), granted}, PUSH_SENDER)
  }

  /**
   * `order_id` stands first for the sake of the push tag. An id of 0 leaves the tag without a
   * value.
   */
  viewOrder = (order_id: Id, facebook?: unknown) =>
    this.attribute(Event.VIEW_ORDER, {order_id, facebook}, PUSH_SENDER)

  /**
   * Attribution gets both events, Firebase only the first and the push tag only the second. The id
   * is called `orderId` in one and `order_id` in the other, so a change to either name changes
   * what that back-end receives.
   */
  bidSent = (orderId: Id, facebook?: unknown) => {
    this.attribute(Event.SEND_BID, {orderId, facebook}, FIREBASE)
    this.attribute(Event.SEND_ORDER, {order_id: orderId}, PUSH_SENDER)
  }

  /**
   * The alias applies to the attribution service only, which gets the event under that name
   * instead of its type.
   */
  showNumber = (orderId: Id) =>
    this.sendEvent(
      {type: Event.SHOW_NUMBER, params: {orderId}, aliases: {APPSFLYER: Event.SHOW_NUMBER_APPSFLYER}},
      [APPSFLYER],
    )

  /**
   * Two parallel texts in the same order: codes 3 and 5 become '3, 5', and their names are joined
   * likewise. `null`, `undefined` and an empty list all give empty texts.
   */
  ordersSearchSubmitted = (items?: {code: Id; name: string}[] | null) =>
    this.attribute(Event.ORDERS_SEARCH_SUBMITTED, {
      ids: items?.map(({code}) => code).join(', ') ?? '',
      names: items?.map(({name}) => name).join(', ') ?? '',
    })

  /**
   * Sent as text even when the kind is a number: 2 goes out as '2'.
   */
  bidRangeChange = (kind: Id) => this.attribute(Event.BID_RANGE_CHANGE, {index: String(kind)})
  orderCardSubscriptionsBannerPressed = () => this.attribute(Event.ORDER_CARD_SUBSCRIPTIONS_BANNER_PRESSED)
  ordersFilterToggle = (code: string, value: unknown) =>
    this.attribute(Event.ORDERS_FILTER_TOGGLE, {code, value})
  ordersSearchFirstInput = () => this.attribute(Event.ORDERS_SEARCH_FIRST_INPUT)
  getNewOrdersButtonClicked = () => this.attribute(Event.GET_NEW_ORDERS_BUTTON_CLICKED)
  getNewOrdersButtonShown = () => this.attribute(Event.GET_NEW_ORDERS_BUTTON_SHOWN)
  hadSeenOrdersBoardFirstTime = () =>
    this.attribute(Event.HAD_SEEN_ORDERS_BOARD_FIRST_TIME, undefined, FIREBASE)

  /**
   * The three history events go to ClickHouse alone, with the history schema in place of the
   * common extras.
   */
  historyScreenOpened = () => this.toClickHouse(Event.HISTORY_SCREEN_OPENED, undefined, HISTORY_EXTRAS)
  bidSentFromHistory = (order_id: Id) =>
    this.toClickHouse(Event.SEND_BID_FROM_HISTORY, {order_id}, HISTORY_EXTRAS)
  orderOpenedFromHistory = (order_id: Id) =>
    this.toClickHouse(Event.ORDER_OPENED_FROM_HISTORY, {order_id}, HISTORY_EXTRAS)

  inAppShown = (push: InAppPush) => this.attribute(Event.IN_APP_SHOWN, pushParams(push))
  inAppClicked = (push: InAppPush) => this.attribute(Event.IN_APP_CLICKED, pushParams(push))
  inAppForceClosed = (push: InAppPush) => this.attribute(Event.IN_APP_FORCE_CLOSED, pushParams(push))

  helpTabItemClicked = ({title}: {title?: string | null}) =>
    this.attribute(Event.HELP_TAB_ITEM_CLICKED, {title})
  profileAvatarLoaded = () => this.attribute(Event.PROFILE_AVATAR_LOADED)
  shareProfileClicked = () => this.attribute(Event.SHARE_PROFILE_CLICKED)
  shareProfileOpenClicked = () => this.attribute(Event.SHARE_PROFILE_OPEN_CLICKED)
  shareProfileSendClicked = () => this.attribute(Event.SHARE_PROFILE_SEND_CLICKED)

  reviewBannerShowed = () => this.attribute(Event.REVIEW_BANNER_SHOWED)
  reviewBannerLikeApp = () => this.attribute(Event.REVIEW_BANNER_LIKE_APP)
  reviewBannerDislikeApp = () => this.attribute(Event.REVIEW_BANNER_DISLIKE_APP)
  reviewBannerOpenApplicationStore = () => this.attribute(Event.REVIEW_BANNER_OPEN_APPLICATION_STORE)
  reviewBannerSendEmail = () => this.attribute(Event.REVIEW_BANNER_SEND_EMAIL)
  reviewBannerCancelEmail = () => this.attribute(Event.REVIEW_BANNER_CANCEL_EMAIL)
  reviewBannerCancelMark = () => this.attribute(Event.REVIEW_BANNER_CANCEL_MARK)
  reviewBannerClosed = () => this.attribute(Event.REVIEW_BANNER_CLOSED)
}

/**
 * One shared instance. Its events reach the back-ends that `setupAnalytics` registers.
 */
export const DefaultAnalytics = new DefaultAnalyticsClass()
