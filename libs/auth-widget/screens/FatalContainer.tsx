/*
 * Connects the host's `Fatal` element to the strategy state: it gets the errors, and the means to
 * start over or to try another strategy.
 */
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'

export function FatalContainer() {
  const Fatal = useUiElement('Fatal', 'fatal')
  const {goToStart, errors, startStrategy, availableStrategies} = useStrategyInfo()

  return (
    <Fatal
      goToStart={goToStart}
      errors={errors}
      startStrategy={startStrategy}
      availableStrategies={availableStrategies}
    />
  )
}
