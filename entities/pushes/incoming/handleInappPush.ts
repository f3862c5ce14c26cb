/*
 * Decides whether a push that reached the open app may become a banner. One without text is logged
 * and dropped, one that arrives on a listed screen is dropped without a trace, and the rest go to
 * the store through `pushReceived`, to wait there for the banner.
 */
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {LogTags, logger} from '@vandro/ke-logger'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import pick from 'lodash/pick'
import type {ParsedNotification} from '../payload/ParsedNotification'
import {PUSH_LOG_TAGS} from '../pushLog'
import {pushReceived} from '../receivedPushArray'

/** Screens on which a banner would be in the way. */
export const IN_APP_IGNORE_ROUTE_ARRAY: ReadonlySet<string> = new Set([
  NAVIGATION.Onboarding,
  NAVIGATION.AuthPhoneScreen,
  NAVIGATION.AuthPinScreen,
  NAVIGATION.AuthLoginScreen,
  NAVIGATION.Chat,
  NAVIGATION.OrdersChat,
  NAVIGATION.BalanceWebView,
  NAVIGATION.BalancePaymentDialog,
  NAVIGATION.FillUpBalance,
  NAVIGATION.BidOrderForChat,
  NAVIGATION.BidOrder,
])

/** Hands a push that came while the app is open to the in-app banner. */
export async function handleInappPush(push: ParsedNotification) {
  if (!push.message) {
    // Only identifying fields are picked for the log: the title and the placeholder name would put
    // people's data into it.
    logger.warn(
      {msgData: {push: pick(push, 'id', 'hash', 'order_id', 'ev_code', 'is_silent')}, tags: PUSH_LOG_TAGS},
      `${LogTags.Notifications} handleInappPush: no message, skipping`,
    )
    return
  }
  const route = await rkeNavigation.getCurrentRoute()
  // An unknown route counts like a listed one, so a push that comes before there is a current
  // screen gets no banner.
  if (!route?.name || IN_APP_IGNORE_ROUTE_ARRAY.has(route.name)) return
  const {dispatch} = await getAppStore()
  dispatch(pushReceived(push))
}
