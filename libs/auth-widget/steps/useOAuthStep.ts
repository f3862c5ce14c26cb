import {useEffect, useMemo} from 'react'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {OAuthStepProps} from '../elements'
import {ignoreNoWindows} from '../engine/popup'
import type {StrategyController} from '../engine/StrategyController'
import type {EventNotifier} from '../events/widgetEvents'

/** Takes the event notifier only to be called like the other step hooks. */
export const useOAuthStep = (controller: StrategyController, _eventNotifier: EventNotifier) =>
  useMemo(
    () => ({
      tryAgain: controller.restartStrategy,
      goToStart: () => controller.goToStart(),
      onDescriptorChangedEffect(strategyDescriptor?: string) {
        if (strategyDescriptor) void controller.waitForStepSubmit()
      },
    }),
    [controller],
  )

/** For a step that is done on a provider's page: polls for its outcome, and gives the element's properties. */
export function useProviderPageStep(): OAuthStepProps {
  const {state, errors, controller, eventNotifier, availableStrategies, startStrategy} = useStrategyInfo()
  const {onDescriptorChangedEffect, ...actions} = useOAuthStep(controller, eventNotifier)

  useEffect(
    () => onDescriptorChangedEffect(state.strategyDescriptor),
    [onDescriptorChangedEffect, state.strategyDescriptor],
  )

  return {...actions, isLoading: state.isLoading, errors, availableStrategies, startStrategy}
}

/** Without windows neither happens: the step's own polling is then the only one. */
export const openPopupAndPoll = (
  controller: StrategyController,
  popup: Parameters<StrategyController['waitForSocNet']>[0],
) => controller.waitForSocNet(popup).then(controller.waitForStepSubmit, ignoreNoWindows)
