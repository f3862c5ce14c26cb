/*
 * Gives the phone element its actions, the shared loading flag and errors, and the number that the
 * step suggests.
 */
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf} from '../types'
import {AuthCaptchaContainer} from './AuthCaptchaContainer'
import {usePhoneStep} from './usePhoneStep'

export function PhoneStepContainer({step}: {step: StepOf<'AuthStrategyStepFillPhone'>}) {
  const PhoneStep = useUiElement('PhoneStep', 'phone step')
  const {state, errors, controller, eventNotifier} = useStrategyInfo()
  const actions = usePhoneStep(controller, eventNotifier)

  // The captcha goes in as a component and not as a drawn element, so the phone element chooses
  // its place and passes it the number.
  return (
    <PhoneStep
      {...actions}
      isLoading={state.isLoading}
      errors={errors}
      phoneSuggestion={step.phoneSuggestion}
      AuthCaptcha={AuthCaptchaContainer}
    />
  )
}
