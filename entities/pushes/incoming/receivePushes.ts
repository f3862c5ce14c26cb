import {appState} from '~/platform/appState'
import {endPauses} from '~/platform/patience'
import {pushes} from '~/platform/pushes'
import type {PushTaskEvent} from '~/platform/pushes/contract'
import {getInitialNotificationId} from '../clicks/clickListener'
import {keepAwayPushes} from '../device/deviceToken'
import {reportUnreadablePush} from '../NotificationsAnalytics'
import {parseNotification} from '../payload/parseNotification'
import {debugLog, warnOf} from '../pushLog'
import {handleInappPush} from './handleInappPush'
import {handleSilentPush} from './handleSilentPush'

const BACKGROUND_NOTIFICATION_TASK = 'zelko-ke-rn-bg-notification-task'

/** Must run while the script loads: the phone may have started it for nothing but a push. */
export function receivePushes() {
  pushes.keepQuietWhileOpen()
  pushes.startTask(BACKGROUND_NOTIFICATION_TASK, onTask).catch(warnOf('Не получилось начать приём пушей'))
}

async function onTask({data, error}: PushTaskEvent) {
  debugLog('Background-Task', data, error)
  const isClick = 'actionIdentifier' in Object(data)
  if (!isClick) await onNotificationReceive(data, appState.current() === 'active')
}

async function onNotificationReceive(raw: unknown, isInForeground: boolean) {
  const push = parseNotification(raw)
  debugLog('onNotificationReceive', push, isInForeground)
  // It has come over a network, and may tell of news in the open chat: the socket tries again, or the chat asks itself.
  if (isInForeground) endPauses()
  if (!push) return reportUnreadablePush()
  if (push.id && push.id === getInitialNotificationId()) return
  if (await keepAwayPushes()) return

  // Awaited, because the phone may put the script to sleep as soon as the task has ended.
  if (push.is_silent) await handleSilentPush(push)
  else if (isInForeground) void handleInappPush(push)
}
