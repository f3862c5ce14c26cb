import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {createManageablePromise, noop} from '@vandro/utils'
import pick from 'lodash/pick'
import {keyValueStore} from '~/platform/keyValueStore'
import {readStored} from '~/platform/keyValueStore/readStored'
import {getPushAnalyticsData, NotificationsAnalytics} from '../NotificationsAnalytics'
import type {ParsedNotification} from '../payload/ParsedNotification'
import {debugLog} from '../pushLog'

/**
 * What a click still has to open. The script may end first: an update starts it anew, and Android ends one that only a
 * push had woken, also under a tap on that push. Then the phone may tell the next script nothing of the click.
 */
const UNOPENED_CLICK_KEY = 'zelko-ke-rn-unopened-click'

export type LinkPayload = Pick<ParsedNotification, 'deeplink' | 'hash'>

interface UnopenedClick extends LinkPayload {
  at?: number
}

/** An update may take minutes. */
const STILL_WANTED_MS = 600_000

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
  await openWhenReady(data)
}

async function openWhenReady(payload: LinkPayload, at = Date.now()) {
  const click: UnopenedClick = {...pick(payload, 'deeplink', 'hash'), at}
  keyValueStore.setItem(UNOPENED_CLICK_KEY, JSON.stringify(click)).catch(noop)
  const [open, {dispatch}] = await Promise.all([router.promise, getAppStore()])
  keyValueStore.removeItem(UNOPENED_CLICK_KEY).catch(noop)
  open(payload, dispatch)
}

/** Opens what the last script was to open. Whoever has given it up meanwhile has turned to something else. */
export async function takeClickOver() {
  const {at = 0, ...payload} = await readStored<UnopenedClick>(UNOPENED_CLICK_KEY, {})
  if (payload.deeplink && Date.now() - at < STILL_WANTED_MS) await openWhenReady(payload, at)
}
