import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf} from '../types'
import {useEffectOnce} from './useEffectOnce'
import {openPopupAndPoll, useProviderPageStep} from './useOAuthStep'

export function MtsIdLoginStepContainer({step}: {step: StepOf<'AuthStrategyStepLoginMtsId'>}) {
  const MtsIdLoginStep = useUiElement('MtsIdLoginStep')
  const {controller, type} = useStrategyInfo()

  // The popup of the first try is opened by the start of the strategy.
  useEffectOnce(() => step.isSecondTry && openPopupAndPoll(controller, {strategyType: type}))
  const props = useProviderPageStep()

  return <MtsIdLoginStep {...props} />
}
