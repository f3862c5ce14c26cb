/*
 * Gives the pin element its actions and the countdown to the next resend, along with the step
 * itself and the shared loading flag and errors.
 */
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf} from '../types'
import {AuthCaptchaContainer} from './AuthCaptchaContainer'
import {usePinStep, usePinStepSpecific} from './usePinStep'

export function PinStepContainer({step}: {step: StepOf<'AuthStrategyStepValidatePincode'>}) {
  const PinStep = useUiElement('PinStep')
  const {state, errors, controller, eventNotifier} = useStrategyInfo()
  // Only the countdown depends on the step record. The actions below keep their identity when a
  // resend brings a new one.
  const {resendDelay} = usePinStepSpecific(controller, eventNotifier, step)
  const actions = usePinStep(controller, eventNotifier)

  return (
    <PinStep
      {...actions}
      isLoading={state.isLoading}
      errors={errors}
      step={step}
      phoneNumber={step.phoneNumber}
      resendDelay={resendDelay}
      AuthCaptcha={AuthCaptchaContainer}
    />
  )
}
