import type {Notification, NotificationRequest} from 'expo-notifications'
import type {PresentedPush, PushNotification, PushTrigger} from './contract'

export function pushNotification({request}: Notification): PushNotification {
  const {identifier, content} = request
  return {
    request: {identifier, content: {title: content.title, body: content.body}, trigger: pushTrigger(request)},
  }
}

export function presentedPush(notification: Notification): PresentedPush {
  const {identifier, trigger} = pushNotification(notification).request
  const tag = trigger?.remoteMessage?.data.tag ?? trigger?.payload?.tag
  return typeof tag === 'string' ? {identifier, tag} : {identifier}
}

function pushTrigger({identifier, content, trigger}: NotificationRequest): PushTrigger | null {
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return null
  if (trigger.payload) return {payload: trigger.payload}
  if (trigger.remoteMessage) return {remoteMessage: trigger.remoteMessage}
  // Android itself shows some pushes while the app is closed. A click on one of them comes without the remote
  // message, but its data lie in the content.
  return content.data ? {remoteMessage: {data: content.data, messageId: identifier}} : null
}
