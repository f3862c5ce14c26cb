/*
 * Shows the host's screen for a failed MTS ID login and offers the phone strategy as the way on.
 */
import {useCallback, useEffect} from 'react'
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import {stepMap} from '../events/stepMap'

export function MtsIdErrorContainer() {
  const MtsIdError = useUiElement('MtsIdError')
  const {state, errors, eventNotifier, availableStrategies, startStrategy, goToStart} = useStrategyInfo()

  // The gateway sent no step for this screen, so it reports itself, under the name of the MTS ID
  // login step. `isForceSMS` tells the two apart.
  useEffect(() => {
    eventNotifier.notify('stepShown', {
      auth_widget_step_id: stepMap.AuthStrategyStepLoginMtsId,
      isForceSMS: 1,
    })
  }, [eventNotifier])

  // The number known from the MTS ID attempt goes along as the initial state of the phone
  // strategy.
  const startFallbackPhoneStrategy = useCallback(
    () => startStrategy({type: 'phone', initialState: {phoneNumber: state.mtsIdPhoneNumber}}),
    [startStrategy, state.mtsIdPhoneNumber],
  )

  return (
    <MtsIdError
      goToStart={goToStart}
      availableStrategies={availableStrategies}
      errors={errors}
      startFallbackPhoneStrategy={startFallbackPhoneStrategy}
    />
  )
}
