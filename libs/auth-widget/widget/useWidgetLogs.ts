import {useEffect} from 'react'
import {useLogger} from '../context/contexts'
import type {EventNotifier} from '../events/widgetEvents'
import type {WidgetConfig} from '../types'

export const logEvent = (action: string) => ({action, category: 'authWidget'})

export function useWidgetLogs(eventNotifier: EventNotifier, {availableStrategies}: WidgetConfig) {
  const logger = useLogger()

  useEffect(
    () =>
      eventNotifier.on('errorReceived', ({message, extra}) => {
        logger.info({event: logEvent('errorReceived')}, extra?.originalMessage ?? message)
      }),
    [eventNotifier, logger],
  )

  useEffect(() => {
    if (availableStrategies.length === 0)
      logger.fatal({event: logEvent('strategies')}, 'No available strategies')
  }, [availableStrategies, logger])
}
