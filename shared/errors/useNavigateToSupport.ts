import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {setIsRetrySupport} from '@vandro/ke-common/store/shutters'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useCallback} from 'react'

/** Opens the support chat from a failure. Whoever comes back from it is offered to try again. */
export function useNavigateToSupport() {
  const dispatch = useAppDispatch()
  return useCallback(
    () => rkeNavigation.goTo(NAVIGATION.SupportChat, {onGoBack: () => dispatch(setIsRetrySupport(true))}),
    [dispatch],
  )
}
