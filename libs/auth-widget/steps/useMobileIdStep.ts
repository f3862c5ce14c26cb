import {useEffect, useMemo, useRef, useState} from 'react'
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

  // The request for an SMS stops the wait. When it fails, the step stays, and so must the wait.
  const isSkipping = useRef(false)
  const [skipErrors, setSkipErrors] = useState<typeof errors>([])
  useEffect(() => {
    if (!isSkipping.current || errors.length === 0) return
    isSkipping.current = false
    setSkipErrors(errors)
    void controller.waitForStepSubmit()
  }, [errors, controller])

  const actions = useMemo(
    () => ({
      async onSkipStep() {
        isSkipping.current = true
        await controller.submitStep(kind, {action: 'skip'})
        await eventNotifier.notify('verifyViaSmsClicked', {})
      },
      onChangePhoneNumber: () => changePhoneNumber(controller, eventNotifier),
    }),
    [controller, eventNotifier, kind],
  )
  return {...actions, isLoading: state.isLoading, errors, skipErrors, phoneNumber}
}
