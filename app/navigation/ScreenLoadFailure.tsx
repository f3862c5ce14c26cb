import type {LoadFailureProps} from '@vandro/ke-common/loading/lazyComponent'
import {useGoBackIfCurrent, useRkeNavigation} from '@vandro/rke-navigation'
import {NetworkError} from '~/shared/errors'

/** Brings its own way back, because many screens draw their header themselves. */
export function ScreenLoadFailure({onRetry}: LoadFailureProps) {
  const canGoBack = useRkeNavigation().canGoBack()
  const goBack = useGoBackIfCurrent()
  return <NetworkError onRetryPress={onRetry} onBackPress={canGoBack ? goBack : undefined} />
}
