import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import {useEffectOnce} from './useEffectOnce'
import {useGoToStart} from './useGoToStart'
import {openPopupAndPoll} from './useOAuthStep'

/** On a host without windows the element shows the operator's page and starts the polling itself. */
export function MtsIdLogoutStepContainer() {
  const MtsIdLogoutStep = useUiElement('MtsIdLogoutStep')
  const {errors, controller, type} = useStrategyInfo()
  const goToStart = useGoToStart(controller)

  useEffectOnce(() => openPopupAndPoll(controller, {strategyType: type, noFocusOnRedirect: true}))

  return <MtsIdLogoutStep errors={errors} goToStart={goToStart} />
}

// Hosts may rely on the name, and a release renames functions.
MtsIdLogoutStepContainer.displayName = 'MtsIdLogoutStepContainer'
