/*
 * Shows the host's list of strategies to choose from. The element gets both the configured
 * strategies and the function that asks the gateway which of them it offers, the pair that
 * `useAvailableStrategies` takes.
 */
import {useEffect} from 'react'
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import {stepMap} from '../events/stepMap'
import {AuthCaptchaContainer} from '../steps/AuthCaptchaContainer'

export function StrategySelectorContainer() {
  const StrategySelector = useUiElement('StrategySelector')
  const {state, errors, controller, eventNotifier, availableStrategies, startStrategy, goToStart} =
    useStrategyInfo()

  // Choosing a strategy comes before any step of the gateway, so this screen reports itself.
  useEffect(() => {
    eventNotifier.notify('stepShown', {auth_widget_step_id: stepMap.choose_auth_type})
  }, [eventNotifier])

  return (
    <StrategySelector
      isLoading={state.isLoading}
      errors={errors}
      availableStrategies={availableStrategies}
      getAvailableStrategies={controller.requestAndFilterAvailableStrategies}
      startStrategy={startStrategy}
      goToStart={goToStart}
      AuthCaptcha={AuthCaptchaContainer}
    />
  )
}
