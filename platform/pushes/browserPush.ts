import {os} from '../os'
import type {PushMessage} from '../phone/contract'
import type {PushNotification, RemoteMessage} from './contract'

let received = 0

export function remoteMessage(data: PushMessage): RemoteMessage {
  received += 1
  return {data, messageId: `${Date.now()}-${received}`}
}

/** What the background task gets for a push, in the shape of the phone that the browser stands for. */
export function taskData(message: PushMessage, remote: RemoteMessage) {
  if (os.name === 'android') return remote
  const {title, message: body, ...data} = message
  return {aps: {'content-available': 1, ...(body && {alert: {title, body}})}, data}
}

export function shownPush(message: PushMessage, remote: RemoteMessage): PushNotification {
  const trigger = os.name === 'android' ? {remoteMessage: remote} : {payload: message}
  const content = {title: message.title ?? null, body: message.message ?? null}
  // A push takes the place of the one that is shown with the same tag.
  return {request: {identifier: message.tag ?? remote.messageId ?? '', content, trigger}}
}
