/*
 * Runs the Yandex login as soon as the step is shown and sends the token it yields. `authorise`
 * only stores how the login settled, and an effect turns that into a submission or an error. The
 * element is the one of the other OAuth steps, but its `tryAgain` repeats the login.
 */
import {useCallback, useContext, useEffect, useState} from 'react'
import {useNotifyError, useUiElement, YandexAuthProvider} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {StepOf, YandexAuth} from '../types'
import {useGoToStart} from './useGoToStart'

export function YaAuthStepContainer({step}: {step: StepOf<'AuthStrategyStepRequestYandex'>}) {
  const OAuthStep = useUiElement('OAuthStep')
  const {state, errors, controller, availableStrategies, startStrategy} = useStrategyInfo()
  const {notifyError} = useNotifyError()
  const goToStart = useGoToStart(controller)
  const yandexAuth = useContext(YandexAuthProvider)
  const [outcome, setOutcome] = useState<PromiseSettledResult<Awaited<ReturnType<YandexAuth>>>>()

  const authorise = useCallback(async () => {
    // Without the host's function or an app id there is nothing to call, and no outcome is set.
    if (!yandexAuth || !step.appId) return notifyError(new Error('Yandex not exists in window'))
    // A rejection becomes a value here, so the state can hold either ending.
    const [settled] = await Promise.allSettled([yandexAuth(step.appId, step.scopes)])
    // Each attempt settles into a new object, so a retry that ends just like the last one still
    // runs the effect below.
    setOutcome(settled)
  }, [yandexAuth, step, notifyError])

  useEffect(() => {
    void authorise()
  }, [authorise])

  // In an effect, so that a login that ends after the specialist has left the step neither submits nor reports anything.
  useEffect(() => {
    if (!outcome) return
    if (outcome.status === 'rejected') return void notifyError(outcome.reason)
    // A login may succeed without user data or a token. That is reported as an error, and nothing
    // is submitted.
    const yaJwtToken = outcome.value.userInfo?.jwtToken
    if (yaJwtToken) controller.submitStep('AuthStrategyStepRequestYandex', {yaJwtToken})
    else void notifyError(new Error('Turboapp auth: did not receive JWT token'))
  }, [outcome, controller, notifyError])

  return (
    <OAuthStep
      isLoading={state.isLoading}
      errors={errors}
      tryAgain={authorise}
      goToStart={goToStart}
      startStrategy={startStrategy}
      availableStrategies={availableStrategies}
    />
  )
}
