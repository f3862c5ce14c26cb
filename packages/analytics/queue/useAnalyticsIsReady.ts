// No screen reaches this.
import {useMount} from '@vandro/hooks'
import {getAnalytics} from './currentAnalytics'

/** Calls the first render's callback once, as soon as the queue has no write on its way. */
export function useAnalyticsIsReady(callback: () => void) {
  useMount(() => {
    const {canRegisterItem} = getAnalytics().analyticsQueue
    if (canRegisterItem.getState()) return void callback()
    // The flag is false, so its next change is the one to true.
    const unwatch = canRegisterItem.watch(() => {
      unwatch()
      callback()
    })
    return unwatch
  })
}
