import {watchAccount} from '@vandro/ke-common/account/accountState'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {useIsRouteOpen} from '@vandro/rke-navigation'
import {useState} from 'react'

/** The retry alert for a request of this screen. Who has left the screen or the account meanwhile is not asked. */
export function useOfferRetry() {
  const dispatch = useAppDispatch()
  const isOpen = useIsRouteOpen()
  const [isSameAccount] = useState(watchAccount)
  return (onPressRetry: () => void, onPressCancel?: () => void) => {
    if (isOpen() && isSameAccount()) dispatch(showRetryAlert({error: undefined, onPressRetry, onPressCancel}))
  }
}
