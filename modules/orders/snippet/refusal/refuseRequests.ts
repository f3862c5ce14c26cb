import {watchAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {getDefaultStore} from 'jotai'
import {LIST_TAGS, useCancelOrderRefuseMutation, useOrderRefuseMutation} from '~/entities/ke-orders-entity'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {createTurns} from '~/platform/turns'

export interface FailureLog {
  tags: typeof LIST_TAGS
  message: string
}

type Answer = {success?: boolean | null} | null | undefined

const UNDO_FAILURE: FailureLog = {tags: LIST_TAGS, message: 'Failed to cancel order refuse submit.'}

const inTurn = createTurns()

/** By order. An undo that fails is not worth a word once the order has been refused again. */
const latestRefusals = new Map<string, Promise<boolean>>()

/** The requests about one order leave one after another: side by side, the server could apply them in reverse. */
function afterEarlierRequests(orderId: string, request: () => Promise<boolean>) {
  const isSameAccount = watchAccount()
  return inTurn(() => isSameAccount() && request(), orderId)
}

async function succeeds(orderId: string, answer: Promise<Answer>, {tags, message}: FailureLog) {
  try {
    if ((await answer)?.success !== true) throw new Error('The server has answered without success')
    return true
  } catch (error) {
    if (!isLoggedOutError(error)) logger.error({msgData: {error, orderId}, tags}, message)
    return false
  }
}

async function refuse(orderId: string) {
  const answer = await useOrderRefuseMutation.fetcher({orderId, refuseIds: [], source: 'BOARD_QUICKLY'})()
  return answer.orderRefuse
}

async function cancelRefuse(orderId: string) {
  const prepId = getDefaultStore().get(profileIdAtom)
  const answer = await useCancelOrderRefuseMutation.fetcher({orderId, prepId})()
  return answer.cancelOrderRefuse
}

export type RefuseRequest = ReturnType<typeof requestRefuse>

/** Refuses an order without reasons. Nothing here rejects: a failure is logged. */
export function requestRefuse(orderId: string, failureLog: FailureLog) {
  const isRefused = afterEarlierRequests(orderId, () => succeeds(orderId, refuse(orderId), failureLog))
  latestRefusals.set(orderId, isRefused)

  /** Takes the refusal back once the server has made it, and sends nothing if it hasn't. */
  async function undo() {
    const isTakenBack = await afterEarlierRequests(
      orderId,
      async () => !(await isRefused) || succeeds(orderId, cancelRefuse(orderId), UNDO_FAILURE),
    )
    return isTakenBack || latestRefusals.get(orderId) !== isRefused
  }

  return {isRefused, undo}
}
