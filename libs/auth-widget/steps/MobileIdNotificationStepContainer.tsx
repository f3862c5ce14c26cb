/*
 * Renders the element with the step's timeout. Its `onSubmit` is the controller's method itself,
 * detached, so that method must work without `this`.
 */
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf} from '../types'

export function MobileIdNotificationStepContainer({
  step,
}: {
  step: StepOf<'AuthStrategyStepMobileIdNotification'>
}) {
  const MobileIdNotificationStep = useUiElement('MobileIdNotificationStep')
  const {controller} = useStrategyInfo()

  return <MobileIdNotificationStep timeout={step.timeout} onSubmit={controller.submitStepWithoutPayload} />
}
