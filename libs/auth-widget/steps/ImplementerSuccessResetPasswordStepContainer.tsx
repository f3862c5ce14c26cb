/*
 * Renders the element found under this name and gives it one action, the context's `goToStart`.
 */
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'

export function ImplementerSuccessResetPasswordStepContainer() {
  const ImplementerSuccessResetPasswordStep = useUiElement('ImplementerSuccessResetPasswordStep')
  const {goToStart} = useStrategyInfo()

  return <ImplementerSuccessResetPasswordStep goToStart={goToStart} />
}
