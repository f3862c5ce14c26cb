import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {createManageablePromise, noop} from '@vandro/utils'
import pick from 'lodash/pick'
import {keyValueStore} from '~/platform/keyValueStore'
import {readStored} from '~/platform/keyValueStore/readStored'
import {getPushAnalyticsData, NotificationsAnalytics} from '../NotificationsAnalytics'
import type {ParsedNotification} from '../payload/ParsedNotification'
import {debugLog} from '../pushLog'

/** What a click still had to open when an update started the script anew. */
const UNOPENED_CLICK_KEY = 'zelko-ke-rn-unopened-click'

export type LinkPayload = Pick<ParsedNotification, 'deeplink' | 'hash'>

const router = createManageablePromise<(payload: LinkPayload, dispatch: AppDispatch) => void>()

/** Start-up says what opens a link, once the app is ready for it. Earlier clicks wait. */
export const routeClicksWith = router.res

let waiting: LinkPayload | undefined

export async function onNotificationClick(data: ParsedNotification) {
  debugLog('onNotificationClick', data)
  if (!data.deeplink) {
    NotificationsAnalytics.PushOpenError(getPushAnalyticsData({data, error: 'no-deeplink'}))
    return
  }
  NotificationsAnalytics.PushClick(getPushAnalyticsData({data, isPushBackground: true}))
  await openWhenReady(data)
}

async function openWhenReady(payload: LinkPayload) {
  waiting = payload
  const [open, {dispatch}] = await Promise.all([router.promise, getAppStore()])
  waiting = undefined
  keyValueStore.removeItem(UNOPENED_CLICK_KEY).catch(noop)
  open(payload, dispatch)
}

/** For a script that is about to end: the phone may tell the next one nothing of the click. */
export async function handClickOver() {
  if (waiting)
    await keyValueStore.setItem(UNOPENED_CLICK_KEY, JSON.stringify(pick(waiting, 'deeplink', 'hash')))
}

export async function takeClickOver() {
  const payload = await readStored<LinkPayload>(UNOPENED_CLICK_KEY, {})
  if (payload.deeplink) await openWhenReady(payload)
}
