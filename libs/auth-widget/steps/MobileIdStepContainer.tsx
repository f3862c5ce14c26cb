/*
 * Joins the part shared by the mobile ID steps to what this one has of its own: a resend delay
 * read from the step, and the resend.
 */
import {useCallback} from 'react'
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf} from '../types'
import {useMobileIdStep} from './useMobileIdStep'
import {useResendDelay} from './useResendDelay'

export function MobileIdStepContainer({step}: {step: StepOf<'AuthStrategyStepValidateMobileId'>}) {
  const MobileIdStep = useUiElement('MobileIdStep')
  const {controller, eventNotifier} = useStrategyInfo()
  const shared = useMobileIdStep(step)
  const resendDelay = useResendDelay(step)

  // The shared hook waits only from its mount or a new controller, so a restart needs its own
  // wait. The click is reported after both have resolved.
  const onResend = useCallback(async () => {
    await controller.restartStep()
    await controller.waitForStepSubmit()
    await eventNotifier.notify('repeatMobileIdClicked', {})
  }, [controller, eventNotifier])

  return <MobileIdStep {...shared} resendDelay={resendDelay} onResend={onResend} />
}
