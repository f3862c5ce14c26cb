/*
 * Sends to the logger what goes wrong in the auth widget: errors that arrive through the event
 * notifier, and a config without a single available strategy.
 */
import {useEffect} from 'react'
import {useLogger} from '../context/contexts'
import type {EventNotifier} from '../events/widgetEvents'
import type {WidgetConfig} from '../types'

export const logEvent = (action: string) => ({action, category: 'authWidget'})

/** The gateway writes to the specialist, and may quote their phone number or code. */
const withoutNumbers = (text: string) => text.replace(/\d([\s()-]*\d){3,}/g, '***')

export function useWidgetLogs(eventNotifier: EventNotifier, {availableStrategies}: WidgetConfig) {
  const logger = useLogger()

  useEffect(
    () =>
      eventNotifier.on('errorReceived', ({message, extra}) => {
        // `originalMessage` wins over `message`, and either is masked. Four digits are needed for
        // that: "code 12-34" is logged as "code ***", while "code 123" stays.
        logger.info({event: logEvent('errorReceived')}, withoutNumbers(extra?.originalMessage ?? message))
      }),
    [eventNotifier, logger],
  )

  useEffect(() => {
    if (availableStrategies.length === 0)
      logger.fatal({event: logEvent('strategies')}, 'No available strategies')
  }, [availableStrategies, logger])
}
