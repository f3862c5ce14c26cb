import {watchAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import type {Subscribable, Subscription} from '@vandro/network/rtp/createStream'
import {rtp} from '@vandro/network/rtp/rtp'

const RETRY_DELAY_MS = 1000

/**
 * Keeps one subscription over the socket: a new one takes the place of the former, so that no event is handled twice.
 * A failed request is repeated while the socket is open; its next opening subscribes anyway.
 */
export function createSubscriber(failureMessage: string) {
  let isPending = false
  let subscription: Subscription | undefined

  /**
   * `request` is told whether it repeats a failed one, so that events may have been missed. A failure is logged with
   * `about`. Never fails.
   */
  return async function subscribe<Event>(
    request: (isRetry: boolean) => Promise<Subscribable<Event>>,
    onEvent: (event: Event) => void,
    about: object = {},
    isRetry = false,
  ) {
    if (isPending) return
    isPending = true
    const account = watchAccount()
    try {
      subscription?.unsubscribe()
      subscription = (await request(isRetry)).subscribe(onEvent)
    } catch (error) {
      logger.warn({msgData: {error, ...about}}, failureMessage)
      setTimeout(() => {
        if (account.isCurrent() && rtp.isOpened()) void subscribe(request, onEvent, about, true)
      }, RETRY_DELAY_MS)
    } finally {
      isPending = false
    }
  }
}
