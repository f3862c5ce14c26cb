import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {logger} from '@vandro/ke-logger'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {getDefaultStore} from 'jotai'
import {
  isRefusingOrderAtom,
  LIST_TAGS,
  refuseOrderAtom,
  useCancelOrderRefuseMutation,
  useOrderRefuseMutation,
} from '~/entities/ke-orders-entity'
import {profileIdAtom} from '~/entities/ke-profile-entity'

export interface FailureLog {
  tags: typeof LIST_TAGS
  message: string
}

type Answer = {success?: boolean | null} | null | undefined

const UNDO_FAILURE: FailureLog = {tags: LIST_TAGS, message: 'Failed to cancel order refuse submit.'}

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
  // Of this order alone: a slow refusal doesn't hold up that of another.
  const saves = savesOf(`refusal of order ${orderId}`)
  const endRefusing = raiseFlag(isRefusingOrderAtom)
  getDefaultStore().set(refuseOrderAtom, orderId)
  const isRefused = succeeds(
    orderId,
    saves.add(() => refuse(orderId)),
    failureLog,
  ).finally(endRefusing)

  /** Takes the refusal back once the server has made it, and sends nothing if it hasn't. */
  async function undo() {
    const undoing = saves.add(async () => ((await isRefused) ? cancelRefuse(orderId) : {success: true}))
    const isNewest = saves.watchNewest()
    // A failure is not worth a word once the order has been refused again.
    return (await succeeds(orderId, undoing, UNDO_FAILURE)) || !isNewest()
  }

  return {isRefused, undo}
}
