import type {ValidatePinMobileIdStepProps} from '~/libs/auth-widget'
import {PinStepContent} from '../pin/PinStepContent'

/**
 * The operator's code can't be sent again. Nor is an SMS offered in its place, though the widget could ask for one: the
 * way out is the back arrow.
 */
export function ValidatePinMobileIdStep({
  phoneNumber,
  onSubmit,
  isLoading,
  errors,
}: ValidatePinMobileIdStepProps) {
  return (
    <PinStepContent phoneNumber={phoneNumber} onSubmit={onSubmit} isLoading={isLoading} errors={errors} />
  )
}
