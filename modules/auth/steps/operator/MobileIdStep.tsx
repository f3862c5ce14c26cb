import type {MobileIdStepProps} from '~/libs/auth-widget'
import {useErrorManager} from '../useErrorManager'
import {MobileIdStepContent} from './MobileIdStepContent'

export function MobileIdStep(props: MobileIdStepProps) {
  // Not all errors: without a network the wait for the push fails every second.
  useErrorManager(props.skipErrors)
  return <MobileIdStepContent {...props} />
}
