/*
 * Connects the host's `Finish` element to the strategy state, with the ways to start over or begin
 * another strategy.
 */
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'

export function FinishContainer() {
  const Finish = useUiElement('Finish', 'finish')
  const {goToStart, startStrategy, availableStrategies} = useStrategyInfo()

  return (
    <Finish goToStart={goToStart} startStrategy={startStrategy} availableStrategies={availableStrategies} />
  )
}
