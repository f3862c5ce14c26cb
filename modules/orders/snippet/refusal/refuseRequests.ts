import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {logger} from '@vandro/ke-logger'
import {isGqlError} from '@vandro/network/gql/gqlErrors'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {getDefaultStore} from 'jotai'
import {
  isRefusingOrderAtom,
  LIST_TAGS,
  refuseOrderAtom,
  useCancelOrderRefuseMutation,
  useOrderRefuseMutation,
} from '~/entities/ke-orders-entity'
import {profileIdAtom} from '~/entities/ke-profile-entity'

interface FailureLog {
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
    if (!isEndOfSession(error)) logger.error({msgData: {error, orderId}, tags}, message)
    return false
  }
}

/** Whether the server holds the order as refused. One that was answered or closed has no button that would tell. */
async function isRefusedOnServer(orderId: string) {
  const {order} = await loadPatiently(() => apiV2RequestCreator('getOrder')({order_id: Number(orderId)}))
  const {form, tariffs_block, last_zayavka, disabled} = order.full_view ?? {}
  if (last_zayavka || disabled) return undefined
  return !{...form?.buttons, ...form?.dynamic_buttons}.refuse && !tariffs_block?.refuseButtonText
}

/** Where only the answer was lost, the order tells that the request has worked. */
async function orSeeOrder(orderId: string, isRefused: boolean, request: () => Promise<Answer>) {
  try {
    return await request()
  } catch (error) {
    if (isGqlError(error) || isEndOfSession(error)) throw error
    if ((await isRefusedOnServer(orderId)) !== isRefused) throw error
    return {success: true}
  }
}

const refuse = (orderId: string) =>
  orSeeOrder(orderId, true, async () => {
    const answer = await useOrderRefuseMutation.fetcher({orderId, refuseIds: [], source: 'BOARD_QUICKLY'})()
    return answer.orderRefuse
  })

const cancelRefuse = (orderId: string) =>
  orSeeOrder(orderId, false, async () => {
    const prepId = getDefaultStore().get(profileIdAtom)
    const answer = await useCancelOrderRefuseMutation.fetcher({orderId, prepId})()
    return answer.cancelOrderRefuse
  })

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
    // A failure is not worth a word once the order has been refused again.
    return (await succeeds(orderId, undoing, UNDO_FAILURE)) || !undoing.isCurrent()
  }

  return {isRefused, undo}
}
