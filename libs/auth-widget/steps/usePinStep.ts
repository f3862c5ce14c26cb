/*
 * Provides the pin step's actions, and apart from them its countdown, which needs the step record.
 * The actions are memoised on the controller and the notifier alone, so they outlast a change of
 * step.
 */
import {useMemo} from 'react'
import type {StrategyController} from '../engine/StrategyController'
import {stepMap} from '../events/stepMap'
import type {EventNotifier} from '../events/widgetEvents'
import type {StepOf} from '../types'
import {changePhoneNumber} from './changePhoneNumber'
import {useResendDelay} from './useResendDelay'

const KIND = 'AuthStrategyStepValidatePincode'

export const usePinStep = (controller: StrategyController, eventNotifier: EventNotifier) =>
  useMemo(
    () => ({
      async onSubmit(pincode: string) {
        // Sent before the gateway has judged the code, so a wrong one counts as submitted too.
        await eventNotifier.notify('stepSubmitted', {auth_widget_step_id: stepMap[KIND]})
        await controller.submitStep(KIND, {pincode})
      },
      async onResend() {
        // A restart that fails leaves the click unreported.
        await controller.restartStep()
        await eventNotifier.notify('repeatSmsCodeClicked', {})
      },
      onChangePhoneNumber: () => changePhoneNumber(controller, eventNotifier),
      // Hooks can't be called inside `useMemo`, so this can't use `useGoToStart`.
      goToStart: () => controller.goToStart(),
    }),
    [controller, eventNotifier],
  )

/** Takes the first two arguments only to be called like the other step hooks. */
export const usePinStepSpecific = (
  _controller: StrategyController,
  _eventNotifier: EventNotifier,
  step: StepOf<typeof KIND>,
) => ({
  resendDelay: useResendDelay(step),
})
