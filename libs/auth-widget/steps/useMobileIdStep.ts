import {useEffect, useMemo} from 'react'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf} from '../types'
import {changePhoneNumber} from './changePhoneNumber'

type MobileIdStep = StepOf<'AuthStrategyStepValidateMobileId' | 'AuthStrategyStepValidatePinMobileId'>

/** What both steps of the mobile ID share: they wait for the operator's word, and may be left for a code by SMS. */
export function useMobileIdStep({__typename: kind, phoneNumber}: MobileIdStep) {
  const {state, errors, controller, eventNotifier} = useStrategyInfo()

  useEffect(() => {
    controller.waitForStepSubmit()
  }, [controller])

  const actions = useMemo(
    () => ({
      async onSkipStep() {
        await controller.submitStep(kind, {action: 'skip'})
        await eventNotifier.notify('verifyViaSmsClicked', {})
      },
      onChangePhoneNumber: () => changePhoneNumber(controller, eventNotifier),
    }),
    [controller, eventNotifier, kind],
  )
  return {...actions, isLoading: state.isLoading, errors, phoneNumber}
}
