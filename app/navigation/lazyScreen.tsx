// biome-ignore-all lint/correctness/noComponentHookFactories: a screen is made once, when its module loads.
import {lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {DomainEnum} from '@vandro/ke-logger'
import {useRkeRoute} from '@vandro/rke-navigation'
import type {ComponentType} from 'react'
import {ErrorBoundary} from '~/shared/errors'
import {ScreenLoadFailure} from './ScreenLoadFailure'

/**
 * A screen whose code is loaded when it is first opened: `lazyScreen(async () => (await import('~/modules/x')).XScreen)`.
 * Its header is there meanwhile. The boundary is for the parts that the screen itself loads on demand.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Loading?: ComponentType,
) {
  const Screen = lazyComponent(load, {Loading, Failure: ScreenLoadFailure})
  return function LazyScreen(props: Props) {
    const {name} = useRkeRoute()
    return (
      <ErrorBoundary domains={[DomainEnum.KE_TECH]} errorMessage={`Failed to draw ${name}`} screenName={name}>
        <Screen {...props} />
      </ErrorBoundary>
    )
  }
}
