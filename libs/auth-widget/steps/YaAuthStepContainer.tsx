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
  const [result, setResult] = useState<Awaited<ReturnType<YandexAuth>>>()

  const authorise = useCallback(async () => {
    if (!yandexAuth || !step.appId) return notifyError(new Error('Yandex not exists in window'))
    try {
      setResult(await yandexAuth(step.appId, step.scopes))
    } catch (failure) {
      await notifyError(failure)
    }
  }, [yandexAuth, step, notifyError])

  useEffect(() => {
    void authorise()
  }, [authorise])

  // Sent from an effect, so that a login that ends after the specialist has left the step submits nothing.
  useEffect(() => {
    if (!result) return
    const yaJwtToken = result.userInfo?.jwtToken
    if (yaJwtToken) controller.submitStep('AuthStrategyStepRequestYandex', {yaJwtToken})
    else void notifyError(new Error('Turboapp auth: did not receive JWT token'))
  }, [result, controller, notifyError])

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
