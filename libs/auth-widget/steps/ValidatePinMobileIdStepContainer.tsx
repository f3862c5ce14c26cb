/*
 * Renders the step where a code can be entered while the confirmation is also being polled for.
 * Polling, skipping and errors come from the hook shared with the other mobile ID step, and the
 * element's submit goes straight to the context's `checkPinByMobileId`.
 */
import {useCountdownTimer} from '@vandro/hooks'
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf} from '../types'
import {useMobileIdStep} from './useMobileIdStep'

/** The gateway names no delay for this step. */
const RESEND_DELAY_SECONDS = 60

export function ValidatePinMobileIdStepContainer({
  step,
}: {
  step: StepOf<'AuthStrategyStepValidatePinMobileId'>
}) {
  const ValidatePinMobileIdStep = useUiElement('ValidatePinMobileIdStep')
  const {checkPinByMobileId} = useStrategyInfo()
  const shared = useMobileIdStep(step)
  const resendDelay = useCountdownTimer(RESEND_DELAY_SECONDS)

  return <ValidatePinMobileIdStep {...shared} resendDelay={resendDelay} onSubmit={checkPinByMobileId} />
}
