/*
 * Turns a push and the occasion on which it was met into one flat set of analytics parameters, and
 * declares the events that carry them. Senders build the parameters with getPushAnalyticsData and
 * pass them to an event of the table.
 */
import {event, eventTable} from '@vandro/analytics/events/eventTable'
import {maskLinkSecrets} from '@vandro/utils'
import type {ParsedNotification} from './payload/ParsedNotification'

interface PushOccasion {
  data: Partial<ParsedNotification>
  /** The route over which the banner was shown or pressed. */
  currentPage?: string
  /** The system showed the push, not the app. */
  isPushBackground?: boolean
  /**
   * no-data is a push that couldn't be parsed, no-deeplink one that was parsed but has no link to
   * open.
   */
  error?: 'no-data' | 'no-deeplink'
}

/**
 * Missing values become empty strings, and secrets in the link are masked before it is reported.
 * Without isPushBackground the push counts as in-app.
 */
export const getPushAnalyticsData = ({data, currentPage, isPushBackground, error}: PushOccasion) => ({
  order_id: data.order_id ?? '',
  push_type: data.ev_code ?? '',
  current_page: currentPage ?? '',
  push_deeplink: maskLinkSecrets(data.deeplink ?? ''),
  push_title: data.title ?? '',
  push_message: data.message ?? '',
  push_id: data.id ?? '',
  push_hsh: data.hash ?? '',
  push_display_type: isPushBackground ? 'out-app' : 'in-app',
  error: error ?? '',
})

type PushParams = ReturnType<typeof getPushAnalyticsData>

export const NotificationsAnalytics = eventTable({
  PushShow: event<PushParams>(),
  PushClick: event<PushParams>(),
  /** Nothing sends it. */
  PushHide: event<PushParams>(),
  PushOpenError: event<PushParams>(),
})

export const reportUnreadablePush = () =>
  NotificationsAnalytics.PushOpenError(getPushAnalyticsData({data: {}, error: 'no-data'}))
