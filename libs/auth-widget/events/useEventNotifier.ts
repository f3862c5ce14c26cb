/*
 * Gives the widget its event notifier and keeps the base params up to date with what the strategy
 * has reported. The notifier lives as long as the same `subscribers` object is passed; another
 * object makes a new notifier, and the effect moves the reporting over to it.
 */
import {useMergeState} from '@vandro/hooks'
import {useEffect, useMemo} from 'react'
import type {StrategyNotifier} from '../state/strategyNotifications'
import type {WidgetSettings} from '../types'
import {createEventNotifier} from './createEventNotifier'
import {reportStrategyEvents} from './reportStrategyEvents'
import type {BaseParams, WidgetSubscribers} from './widgetEvents'

export function useEventNotifier(
  strategyNotifier: StrategyNotifier,
  subscribers: WidgetSubscribers,
  {orderId, eventSection}: WidgetSettings,
  additionalAnalyticInfo?: object,
) {
  // Both happen while drawing, because "widgetShown" goes out before any effect here.
  const eventNotifier = useMemo(() => createEventNotifier(subscribers), [subscribers])
  // Held in state, so that a remembered value causes another draw, which sets the base params
  // again.
  const [remembered, remember] = useMergeState<BaseParams>({})
  // Later entries win: the host's additional info over remembered values, and those over the
  // settings.
  eventNotifier.setBaseParams({
    order_id: orderId,
    from_section: eventSection,
    ...remembered,
    ...additionalAnalyticInfo,
  })

  useEffect(
    () => reportStrategyEvents(strategyNotifier, eventNotifier, remember),
    [strategyNotifier, eventNotifier, remember],
  )
  return eventNotifier
}
