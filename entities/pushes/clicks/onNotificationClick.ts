import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {createManageablePromise} from '@vandro/utils'
import {getPushAnalyticsData, NotificationsAnalytics} from '../NotificationsAnalytics'
import type {ParsedNotification} from '../payload/ParsedNotification'
import {debugLog} from '../pushLog'

export type LinkPayload = Pick<ParsedNotification, 'deeplink' | 'hash'>

const router = createManageablePromise<(payload: LinkPayload, dispatch: AppDispatch) => void>()

/** Start-up says what opens a link, once the app is ready for it. Earlier clicks wait. */
export const routeClicksWith = router.res

export async function onNotificationClick(data: ParsedNotification) {
  debugLog('onNotificationClick', data)
  if (!data.deeplink) {
    NotificationsAnalytics.PushOpenError(getPushAnalyticsData({data, error: 'no-deeplink'}))
    return
  }
  NotificationsAnalytics.PushClick(getPushAnalyticsData({data, isPushBackground: true}))
  const [open, {dispatch}] = await Promise.all([router.promise, getAppStore()])
  open(data, dispatch)
}
