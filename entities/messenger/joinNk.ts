/*
 * Sends the join request for an order's chats, holding a module-wide lock and the order's loading
 * mark meanwhile. Success leads to the chat screen, failure to a retry alert that starts the same
 * thunk again.
 */
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {CHAT_TYPES_LIST, MESSENGER_REL_TYPE_ORDER} from './constants'
import {GQL_JOIN_NK} from './documents/documents'
import {sendWithSession} from './loading/requests'
import {joinIsLoading} from './store/actions'

/**
 * Shared by all orders: while one join runs, a call for another order returns at once and isn't
 * queued.
 */
let isJoining = false

/**
 * Makes the specialist a member of the order's chats and opens the one with the client, unless he has left the screen
 * by then. One at a time; never fails.
 */
export const joinNk =
  (orderId: number | string): AppThunk<Promise<void>> =>
  async dispatch => {
    if (isJoining) return
    isJoining = true
    const account = watchAccount()
    // Taken before the request, so that it stands for the screen the join began on.
    const fromCard = rkeNavigation.fromHere()
    dispatch(joinIsLoading(String(orderId), true))
    try {
      const variables = {
        relType: MESSENGER_REL_TYPE_ORDER,
        orderId,
        chatType: CHAT_TYPES_LIST,
        mutationId: '',
      }
      // A refused session gives null and doesn't throw; throwing here sends it down the same retry
      // path.
      if (!(await sendWithSession<unknown, object>(GQL_JOIN_NK, variables)))
        throw new Error('The join got no answer')
      fromCard.goTo(NAVIGATION.OrdersChat, {orderId, fromOrder: true})
    } catch (error) {
      logger.error({msgData: {error, orderId}}, 'Error joinNk')
      fromCard.show(() =>
        dispatch(showRetryAlert({error, onPressRetry: () => void dispatch(joinNk(orderId))})),
      )
    } finally {
      // Released on every outcome, or no later join could start.
      isJoining = false
      if (account.isCurrent()) dispatch(joinIsLoading(String(orderId), false))
    }
  }
