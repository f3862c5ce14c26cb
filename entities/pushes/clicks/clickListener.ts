import {noop} from '@vandro/utils'
import once from 'lodash/once'
import {keyValueStore} from '~/platform/keyValueStore'
import {pushes} from '~/platform/pushes'
import type {PushResponse} from '~/platform/pushes/contract'
import {reportUnreadablePush} from '../NotificationsAnalytics'
import {parseNotification} from '../payload/parseNotification'
import {onNotificationClick, takeClickOver} from './onNotificationClick'

/** The last launching click that was acted on: the script may be started more than once for one click. */
const INITIAL_NOTIFICATION_ID_KEY = 'zelko-ke-rn-initial-notification-id'

let initialNotificationId: string | undefined

/** The push whose click launched the app, until the phone has told of that click once more. */
export const getInitialNotificationId = () => initialNotificationId

/** Acts on the click that launched the app, and on every later one. Returns what ends the subscription. */
export function setupNotificationClickListener() {
  examineLaunchingClick()
  return pushes.onClick(response => {
    const push = readClick(response)
    if (!push) return
    if (push.id === initialNotificationId) initialNotificationId = undefined
    else void onNotificationClick(push)
  })
}

const examineLaunchingClick = once(() => {
  takeClickOver().catch(noop)
  const response = pushes.lastResponse()
  const push = response && readClick(response)
  if (!push) return
  initialNotificationId = push.id
  pushes.clearLastResponse()
  void claimLaunch(push.id).then(isNew => (isNew ? onNotificationClick(push) : undefined))
})

/** False when an earlier start has acted on this click. In doubt it is acted on. */
async function claimLaunch(id: string) {
  try {
    if ((await keyValueStore.getItem(INITIAL_NOTIFICATION_ID_KEY)) === id) return false
    await keyValueStore.setItem(INITIAL_NOTIFICATION_ID_KEY, id)
    return true
  } catch {
    return true
  }
}

function readClick({notification}: PushResponse) {
  const push = parseNotification(notification)
  if (push?.id) return {...push, id: push.id}
  // The launching click is read before start-up has come to the analytics.
  queueMicrotask(reportUnreadablePush)
  return null
}
