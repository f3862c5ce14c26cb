/*
 * Gathers the login state, its errors, the controller's operations and the last chosen strategy
 * into one context value for the widget's containers and elements. State and controller come from
 * above as props, while the chosen strategy is learned from the notifier's events. Readers call
 * `useStrategyInfo`, which throws outside the provider.
 */
import {createContext, type ReactNode, useEffect, useMemo, useState} from 'react'
import type {StrategyController} from '../engine/StrategyController'
import type {EventNotifier} from '../events/widgetEvents'
import type {AnswerError, StrategyState, StrategyType} from '../types'
import {useProvided} from './contexts'
import {useErrors} from './useErrors'

interface Sources {
  state: StrategyState
  controller: StrategyController
  eventNotifier: EventNotifier
  availableStrategies: StrategyType[]
}

/**
 * The functions are taken off the controller and later called without it, so they must not rely on
 * being called as its methods. `checkEmailSuggestions` is the one whose name differs from the
 * controller's.
 */
const operationsOf = (controller: StrategyController) => ({
  goToStart: controller.goToStart,
  startStrategy: controller.startStrategy,
  requestCaptcha: controller.requestCaptcha,
  submitCaptcha: controller.submitCaptcha,
  submitYandexCaptcha: controller.submitYandexCaptcha,
  checkMobileCaptchaAvailability: controller.checkMobileCaptchaAvailability,
  requestAvailableAuthStrategiesByPhone: controller.requestAvailableAuthStrategiesByPhone,
  setMtsIdPhoneNumber: controller.setMtsIdPhoneNumber,
  checkEmailSuggestions: controller.requestEmailSuggestions,
  checkPinByMobileId: controller.checkPinByMobileId,
})

/** What every container and element may read. The operations keep their identity as long as the controller does. */
export interface StrategyInfo extends Sources, ReturnType<typeof operationsOf> {
  errors: AnswerError[]
  /** The strategy that was chosen last. */
  type?: StrategyType
}

const StrategyInfoContext = createContext<StrategyInfo | null>(null)

export const useStrategyInfo = () => useProvided(StrategyInfoContext, 'no StrategyInfo')

export function StrategyInfoProvider({
  state,
  controller,
  eventNotifier,
  availableStrategies,
  children,
}: Sources & {children: ReactNode}) {
  const errors = useErrors(state)
  const [type, setType] = useState<StrategyType>()
  // The return value of `on` serves as the effect's cleanup. A choice announced before this effect
  // has run is missed, and `type` then stays undefined until the next one.
  useEffect(() => eventNotifier.on('strategyChosen', ({auth_type}) => setType(auth_type)), [eventNotifier])

  // Without the memo each render of the parent would make a new value and redraw every reader.
  const info = useMemo(
    () => ({
      state,
      errors,
      controller,
      eventNotifier,
      availableStrategies,
      type,
      ...operationsOf(controller),
    }),
    [state, errors, controller, eventNotifier, availableStrategies, type],
  )
  return <StrategyInfoContext value={info}>{children}</StrategyInfoContext>
}
