/*
 * Owns the one queue for marks that failed to go out directly. `addPush` puts them in, and
 * `initPushSender` connects logging and the app's callbacks before it starts the queue.
 */
import type {QueueCallbacks} from '@vandro/batch-data-tools'
import {DomainEnum, logger} from '@vandro/ke-logger'
import once from 'lodash/once'
import {createPushSender} from './createPushSender'
import {sendPushLogs} from './sendPushLogs'

export const TRACKING_LOG_TAGS = [DomainEnum.KE_TECH, DomainEnum.KE_CORE]

const queue = createPushSender('rke-push-logs', sendPushLogs)

export const {addPush} = queue

/** Starts the app's queue of marks that could not be sent at once. Only the first call counts. */
export const initPushSender = once((callbacks: Partial<QueueCallbacks>) => {
  // These listeners report whether marks were written to the database, which says nothing yet
  // about their being sent.
  const {onDone, onFail} = queue.__internal.saveItemsFx
  onDone(saved => {
    const items = Object.fromEntries(saved.map(({key, item}) => [key, item]))
    logger.info({msgData: {items}, tags: TRACKING_LOG_TAGS}, 'Save trackPush to Db successfully')
  })
  onFail(error => logger.error({msgData: {error}, tags: TRACKING_LOG_TAGS}, 'Save trackPush to Db failed'))
  // Comes before `init`, so that whatever the start reports already reaches the app's callbacks
  // and not the printing ones.
  queue.setCallbacks(callbacks)
  queue.init()
})
