import {useEffect, useMemo} from 'react'
import {type ControllerParts, StrategyController} from '../engine/StrategyController'

/** A controller that is replaced, or whose widget goes away, stops what it has running. */
export function useStrategy({gqlRequestParams, strategyNotifier, eventNotifier, config}: ControllerParts) {
  const controller = useMemo(
    () => new StrategyController({gqlRequestParams, strategyNotifier, eventNotifier, config}),
    [gqlRequestParams, strategyNotifier, eventNotifier, config],
  )
  useEffect(
    () => () => {
      void controller.stopCurrentActions()
    },
    [controller],
  )
  return controller
}
