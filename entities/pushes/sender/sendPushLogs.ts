/*
 * Sends a package of read and delivered marks to the push sender as form data. It serves both the
 * direct attempt and the queue that repeats failed ones.
 */
import {getServerConfig} from '@vandro/network/config/serverConfig'
import {MILLISECONDS_IN_SECOND} from '@vandro/utils'
import {httpFetch} from '~/platform/http'

export interface TrackingItem {
  /** Seconds since 1970. */
  ts: number
  hsh: string
  type: 'read' | 'delivered'
}

export const nowInSeconds = () => Math.round(Date.now() / MILLISECONDS_IN_SECOND)

/** Gives the number of items sent. */
export async function sendPushLogs(items: TrackingItem[]) {
  const {PUSH_SENDER_API} = await getServerConfig()
  const body = new FormData()
  body.append('packageData', JSON.stringify(items))
  // The time of this try, unlike the `ts` of the items, which stays as it was when an item is sent
  // late from the queue.
  body.append('packageSentTime', String(nowInSeconds()))

  const response = await httpFetch(`${PUSH_SENDER_API}/event/package/`, {method: 'POST', body})
  // An error status has to become a rejection, because `trackPush` queues the mark only when this
  // throws.
  if (response.status < 400) return items.length
  throw new Error(
    `PushSender responded with status ${response.status}. Response body: ${await response.text()}`,
  )
}
