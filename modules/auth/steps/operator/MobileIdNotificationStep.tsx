import {MILLISECONDS_IN_SECOND} from '@vandro/utils'
import {useEffect} from 'react'
import {type MobileIdNotificationStepProps, useStrategyInfo} from '~/libs/auth-widget'
import {useErrorManager} from '../useErrorManager'
import {MobileIdStepContent} from './MobileIdStepContent'

/** Gives the specialist some seconds to accept the push, then asks the gateway how it went. */
export function MobileIdNotificationStep({timeout, onSubmit}: MobileIdNotificationStepProps) {
  const {errors, goToStart} = useStrategyInfo()
  useErrorManager(errors, true, goToStart)

  useEffect(() => {
    const timer = setTimeout(onSubmit, timeout * MILLISECONDS_IN_SECOND)
    // A late submit would answer whichever step is shown by then.
    return () => clearTimeout(timer)
  }, [timeout, onSubmit])

  return <MobileIdStepContent />
}
