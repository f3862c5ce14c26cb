import type {FatalProps} from '~/libs/auth-widget'
import {StepContent} from '../../layout/StepContent'
import {Title} from '../../layout/Title'

/** The login can't go on, and the gateway says why. */
export function Fatal({errors}: Pick<FatalProps, 'errors'>) {
  return (
    <StepContent>
      {errors.map(({code, message}) => (
        <Title key={`${code} ${message}`} text={message} />
      ))}
    </StepContent>
  )
}
