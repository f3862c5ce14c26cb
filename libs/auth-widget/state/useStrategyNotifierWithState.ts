import {useEffect, useState} from 'react'
import {Notifier} from './Notifier'
import type {StrategyNotifier} from './strategyNotifications'
import {followStrategyState, INITIAL_STATE} from './strategyState'

export function useStrategyNotifierWithState() {
  const [strategyNotifier] = useState<StrategyNotifier>(() => new Notifier())
  // React's own state draws a new step and its descriptor together. An outside store would draw each, and a step that
  // polls would start once for the old descriptor and once for the new.
  const [strategyState, update] = useState(INITIAL_STATE)
  useEffect(() => followStrategyState(strategyNotifier, update), [strategyNotifier])
  return {strategyNotifier, strategyState}
}
