// No screen reaches this: the steps call `getPhoneValidationError` and its like.
import {usePersistCallback} from '@vandro/hooks'
import {useState} from 'react'
import {
  type FieldValue,
  getValidationMethod,
  type ValidationError,
  type ValidationOptions,
  type Validator,
} from './getValidationMethod'

/** Holds the error of one field's last check. `validate` tells whether the value passes. */
export function useValidator<Code extends string>(
  validator: Validator<Code>,
  options?: ValidationOptions<Code>,
) {
  const [error, setError] = useState<ValidationError>()
  const validate = usePersistCallback((value: FieldValue) => {
    const found = getValidationMethod(validator)(value, options)
    setError(found ?? undefined)
    return !found
  })
  return {error, validate}
}
