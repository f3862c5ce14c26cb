// The client sees who is looking at the order and who is writing. A signal that is lost is not worth a log.
import {noop} from '@vandro/utils'
import {useIsWritingTextToZayavkaMutation, useViewingOrderMutation} from './viewing.generated'

const ORDER_IS_VIEWED_LOGGING_INTERVAL = 30_000

export const OrderService = {
  async updateOrderIsViewing(orderId: string) {
    await useViewingOrderMutation.fetcher({orderId})()
  },
  async updateIsClaimWriting(variables: {orderId: string; isWriting: boolean}) {
    await useIsWritingTextToZayavkaMutation.fetcher(variables)()
  },
}

/** Reports the order as being viewed, now and again and again. Gives the function that stops it. */
export function startLoggingOrderIsOpen(orderId?: string): () => void {
  if (!orderId) return noop
  const report = () => void OrderService.updateOrderIsViewing(orderId).catch(noop)
  report()
  const timer = setInterval(report, ORDER_IS_VIEWED_LOGGING_INTERVAL)
  return () => clearInterval(timer)
}

const signalWriting = (isWriting: boolean) => (orderId: string) =>
  void OrderService.updateIsClaimWriting({orderId, isWriting}).catch(noop)

export const logUserStartsWritingClaim = signalWriting(true)
export const logUserStopsWritingClaim = signalWriting(false)
