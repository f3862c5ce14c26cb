// biome-ignore-all lint/correctness/noComponentHookFactories: a lazy component is made once, when its module loads.
import {DomainEnum, logger} from '@vandro/ke-logger'
import {type ComponentType, useCallback, useEffect, useState} from 'react'

export interface LoadFailureProps {
  onRetry(): void
}

interface StandIns {
  /** Nothing is drawn without it. */
  Loading?: ComponentType
  /** Stays until a retry has succeeded. */
  Failure: ComponentType<LoadFailureProps>
}

/**
 * A component whose code is fetched when it is first drawn, which in a browser takes the network. React's own `lazy`
 * would throw a failure at whatever stands above, and remember it for good.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  {Loading, Failure}: StandIns,
) {
  let loaded: {Component: ComponentType<Props>} | undefined

  return function LazyComponent(props: Props) {
    const [code, setCode] = useState<typeof loaded | 'failed'>(loaded)

    const fetchCode = useCallback(async () => {
      try {
        loaded ??= {Component: await load()}
        setCode(loaded)
      } catch (error) {
        logger.error({msgData: {error}, tags: [DomainEnum.KE_TECH]}, 'Failed to load a part of the script')
        setCode(loaded ?? 'failed')
      }
    }, [])
    useEffect(() => void fetchCode(), [fetchCode])

    if (code === 'failed') return <Failure onRetry={fetchCode} />
    if (code) return <code.Component {...props} />
    return Loading ? <Loading /> : null
  }
}
