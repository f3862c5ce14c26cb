import {os} from '~/platform/os'
import type {ParsedNotification} from './ParsedNotification'

/** What the marketplace puts into a push, on both kinds of phone. */
type Payload = Omit<ParsedNotification, 'hash' | 'is_silent'> & {hsh?: string}

interface RemoteMessage {
  data?: Payload
  messageId?: string | null
}

/** The phone's notification, as a click brings it. */
interface Shown {
  request: {
    identifier: string
    content: {title: string | null; body: string | null}
    trigger: {remoteMessage: RemoteMessage; payload?: Payload}
  }
}

interface IosRawPayload {
  aps?: {'content-available'?: number; alert?: string | {title?: string; body?: string}}
  data?: Payload
}

/** Null for whatever is no push of the marketplace. */
export function parseNotification(raw: unknown): ParsedNotification | null {
  try {
    return os.name === 'ios'
      ? readIos(raw as Shown | IosRawPayload)
      : readAndroid(raw as Shown | RemoteMessage)
  } catch {
    // Not an object, or a nested part is missing.
    return null
  }
}

function readAndroid(raw: Shown | RemoteMessage): ParsedNotification | null {
  const {data, messageId} = 'request' in raw ? raw.request.trigger.remoteMessage : raw
  if (!data) return null
  const {id, title, message, order_id} = data
  return {
    ...serviceFields(data),
    ...cardFields(data),
    id: id || messageId || undefined,
    title,
    message,
    order_id,
    is_silent: !message,
  }
}

const readIos = (raw: Shown | IosRawPayload) => ('request' in raw ? readIosRequest(raw) : readIosPayload(raw))

function readIosRequest({request: {identifier, content, trigger}}: Shown): ParsedNotification | null {
  const {payload} = trigger
  if (!payload) return null
  return {
    ...serviceFields(payload),
    ...cardFields(payload),
    id: payload.id || identifier,
    title: content.title ?? undefined,
    message: content.body ?? undefined,
    order_id: payload.order_id?.toString(),
    is_silent: false,
  }
}

function readIosPayload({aps, data}: IosRawPayload): ParsedNotification | null {
  if (!data) return null
  // An iPhone shows these texts itself, but not while the app is open.
  const {title, body} = typeof aps?.alert === 'string' ? {body: aps.alert} : (aps?.alert ?? {})
  return {
    ...serviceFields(data),
    ...cardFields(data),
    title,
    message: body,
    id: Math.random().toString(36).slice(2),
    order_id: data.order_id?.toString(),
    is_silent: aps?.['content-available'] === 1 && !aps.alert,
  }
}

const serviceFields = ({hsh, push_token, intent, tag}: Payload) => ({hash: hsh, push_token, intent, tag})

function cardFields({deeplink, ev_code, image, placeholder_name}: Payload) {
  return {deeplink, ev_code, image, placeholder_name}
}
