import {logger} from '@vandro/ke-logger'
import {nowInSeconds, sendPushLogs, type TrackingItem} from './sendPushLogs'
import {addPush, TRACKING_LOG_TAGS as tags} from './trackingQueue'

export const pushSenderRead = (hash: string) => trackPush(hash, 'read')

/** No screen reaches it: only reads are reported. */
export const trackPushDelivered = (hash: string) => trackPush(hash, 'delivered')

/** Never fails: what can't be sent now goes into the queue. */
async function trackPush(hsh: string, type: TrackingItem['type']) {
  const item = {ts: nowInSeconds(), hsh, type}
  logger.info({msgData: {item}, tags}, 'Start trackPush')
  try {
    await sendPushLogs([item])
    logger.info({msgData: {item}, tags}, 'Send trackPush successfully')
  } catch (error) {
    logger.error({msgData: {item, error}, tags}, 'Send trackPush failed, adding to queue')
    addPush({item})
  }
}
