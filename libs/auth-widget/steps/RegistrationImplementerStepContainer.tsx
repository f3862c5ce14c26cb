/*
 * Hands the element's values to the controller as they come. The loading flag and the errors are
 * read from the shared strategy state.
 */
import {useCallback} from 'react'
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {RegistrationImplementerStepProps} from '../elements'

export function RegistrationImplementerStepContainer() {
  const RegistrationImplementerStep = useUiElement('RegistrationImplementerStep')
  const {state, errors, controller} = useStrategyInfo()

  // Typed by the element's own prop, so a change there is checked against this call.
  const onSubmit = useCallback<RegistrationImplementerStepProps['onSubmit']>(
    values => controller.submitStep('AuthStrategyStepImplementerFillUserInfoStep', values),
    [controller],
  )

  return <RegistrationImplementerStep isLoading={state.isLoading} errors={errors} onSubmit={onSubmit} />
}
