import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {useIsRouteOpen} from '@vandro/rke-navigation'

/** The retry alert for a request of this screen. Who has left the screen meanwhile is not asked. */
export function useOfferRetry() {
  const dispatch = useAppDispatch()
  const isOpen = useIsRouteOpen()
  return (error: unknown, onPressRetry: () => void, onPressCancel?: () => void) => {
    if (isOpen()) dispatch(showRetryAlert({error, onPressRetry, onPressCancel}))
  }
}
