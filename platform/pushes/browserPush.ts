import {os} from '../os'
import type {PushMessage} from '../phone/contract'
import type {PushResponse} from './contract'

let sent = 0

/** What the background task gets for a push, in the shape of the phone that the browser stands for. */
export function taskData(message: PushMessage) {
  if (os.name === 'android') return remoteMessage(message)
  const aps = message.message
    ? {alert: {title: message.title, body: message.message}}
    : {'content-available': 1}
  return {aps, data: message}
}

export function clickResponse(message: PushMessage): PushResponse {
  const remote = remoteMessage(message)
  const trigger = os.name === 'android' ? {remoteMessage: remote} : {payload: message}
  const content = {title: message.title ?? null, body: message.message ?? null}
  return {notification: {request: {identifier: message.tag ?? remote.messageId, content, trigger}}}
}

function remoteMessage(data: PushMessage) {
  sent += 1
  return {data, messageId: `${Date.now()}-${sent}`}
}
