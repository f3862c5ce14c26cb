/*
 * Asks once, at the first render, which strategies can be offered, and tells when the answer is
 * in. Later changes of the configured list don't ask again.
 */
import {useOnFirstRender} from '@vandro/hooks'
import {useState} from 'react'
import type {StrategySelectorProps} from '../elements'
import type {StrategyType} from '../types'

type Source = Pick<StrategySelectorProps, 'availableStrategies' | 'getAvailableStrategies'>

/** The configured strategies that the gateway offers too. A widget that changes the phone doesn't ask. */
export function useAvailableStrategies({availableStrategies: configured, getAvailableStrategies}: Source) {
  // Undefined until the request ends. A failed one leaves an empty object: fetched, but with
  // `availableStrategies` undefined, so that a caller can stop waiting and still see that there is
  // no list.
  const [fetched, setFetched] = useState<{strategies?: StrategyType[]}>()

  useOnFirstRender(() => {
    if (configured.includes('changePhone')) return setFetched({strategies: configured})
    getAvailableStrategies(configured).then(
      strategies => setFetched({strategies}),
      () => setFetched({}),
    )
  })

  return {isAvailableStrategiesFetched: fetched !== undefined, availableStrategies: fetched?.strategies}
}
