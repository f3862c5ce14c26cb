import {lazyAccountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import groupBy from 'lodash/groupBy'
import type {RelType} from '../constants'
import {GQL_SHOWN_MESSAGE} from '../documents/documents'
import {applyNews} from '../news'
import {markMessengersMessagesAsShown} from '../store/actions'
import {sendWithSession} from './requests'

const BATCH_DELAY_MS = 300

/** Seen, and not yet confirmed by the server. What it doesn't confirm goes out again with the next batch. */
const pendingIdsAtom = lazyAccountAtom(() => new Set<number>())

let timer: ReturnType<typeof setTimeout> | undefined

/** Tells the server which messages the specialist has seen, in one request for all calls that follow each other closely. */
export const messageShown =
  (relType: RelType, ids: number[]): AppThunk =>
  dispatch => {
    const pending = getDefaultStore().get(pendingIdsAtom)
    for (const id of ids) pending.add(id)
    if (pending.size === 0) return

    clearTimeout(timer)
    const isSameAccount = watchAccount()
    timer = setTimeout(() => {
      if (isSameAccount()) void sendBatch(relType, pending, dispatch)
    }, BATCH_DELAY_MS)
  }

async function sendBatch(relType: RelType, pending: Set<number>, dispatch: AppDispatch) {
  try {
    const answer = await sendWithSession(GQL_SHOWN_MESSAGE, {
      shownMessagesIds: [...pending].map(String),
      mutationId: '',
    })
    const updated = answer?.messageShown?.updatedMessagesIdsByContainerId
    if (!updated?.length) return

    const groups = updated.flatMap(({_id, messengerExtId, messagesIds}) => {
      const ids = messagesIds.map(Number)
      for (const id of ids) pending.delete(id)
      return messengerExtId ? {_id: Number(_id), messengerExtId, messagesIds: ids} : []
    })
    applyNews(() => dispatch(markMessengersMessagesAsShown(relType, groupBy(groups, 'messengerExtId'))))
  } catch (error) {
    logger.warn({msgData: {error}}, 'shownMessagesTimeout error')
  }
}
