/*
 * Provides the phone step's actions. A number is checked first, and one that fails becomes an
 * error of the widget, with neither an event nor a request.
 */
import {useCallback} from 'react'
import {useNotifyError} from '../context/contexts'
import type {StrategyController} from '../engine/StrategyController'
import {FrontError} from '../errors/FrontError'
import {stepMap} from '../events/stepMap'
import type {EventNotifier} from '../events/widgetEvents'
import {getPhoneValidationError} from '../validators'
import {useGoToStart} from './useGoToStart'

const KIND = 'AuthStrategyStepFillPhone'

export function usePhoneStep(controller: StrategyController, eventNotifier: EventNotifier) {
  const {notifyError} = useNotifyError()

  const onSubmit = useCallback(
    async (phoneNumber: string) => {
      // The check yields only an error or nothing, so the number is sent as typed, spaces and
      // brackets included.
      const error = getPhoneValidationError(phoneNumber, {required: true})
      if (error) return notifyError(new FrontError({...error, param: 'phoneNumber'}))
      // Awaited before the submission, so the event precedes whatever the gateway's answer brings.
      await eventNotifier.notify('stepSubmitted', {auth_widget_step_id: stepMap[KIND]})
      await controller.submitStep(KIND, {phoneNumber})
    },
    [controller, eventNotifier, notifyError],
  )
  return {onSubmit, goToStart: useGoToStart(controller)}
}
