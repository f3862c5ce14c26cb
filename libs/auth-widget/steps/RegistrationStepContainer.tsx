/*
 * Turns the step's list of requested fields into a lookup for the element, and checks the values
 * before they are sent. A failed check becomes an error of the widget and ends the submission;
 * values that pass are reported as an event and then submitted.
 */
import {useCallback, useMemo} from 'react'
import {useNotifyError, useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {RegistrationValues} from '../elements'
import {FrontError} from '../errors/FrontError'
import {stepMap} from '../events/stepMap'
import type {StepOf} from '../types'
import {getEmailValidationError, getNameValidationError} from '../validators'

const KIND = 'AuthStrategyStepFillUserInfo'

/** Only the first error is shown. */
const CHECKS = [
  ['name', getNameValidationError],
  ['email', getEmailValidationError],
] as const

export function RegistrationStepContainer({step}: {step: StepOf<typeof KIND>}) {
  const RegistrationStep = useUiElement('RegistrationStep')
  const {state, errors, controller, eventNotifier, checkEmailSuggestions} = useStrategyInfo()
  const {notifyError} = useNotifyError()

  // `[{fieldId: 'email', required: true}]` becomes an `email` key with `required: true` and no
  // suggestion. If an id came twice, the later entry would win.
  const requestedFields = useMemo(
    () =>
      Object.fromEntries(
        step.requestedFields.map(({fieldId, suggestedValue, required}) => [
          fieldId,
          {suggestedValue, required},
        ]),
      ),
    [step],
  )

  const onSubmit = useCallback(
    async (values: RegistrationValues) => {
      // A field that wasn't requested is checked too, only not as required: a missing name passes,
      // a malformed one is refused.
      for (const [param, getError] of CHECKS) {
        const error = getError(values[param], {required: requestedFields[param]?.required})
        if (error) return notifyError(new FrontError({...error, param}))
      }
      // Comes after the checks, so refused values don't count as submitted.
      await eventNotifier.notify('stepSubmitted', {auth_widget_step_id: stepMap[KIND]})
      await controller.submitStep(KIND, values)
    },
    [requestedFields, notifyError, eventNotifier, controller],
  )

  return (
    <RegistrationStep
      isLoading={state.isLoading}
      errors={errors}
      requestedFields={requestedFields}
      emailSuggestions={state.emailSuggestions}
      onSubmit={onSubmit}
      onCheckEmail={checkEmailSuggestions}
    />
  )
}
