import {useEffect} from 'react'
import {useNotifyError} from '../context/contexts'

/** A step that is newer than the widget. The wrapper stays, and with it the way back. */
export function UnsupportedStep({step}: {step: {__typename: string}}) {
  const {notifyError} = useNotifyError()

  useEffect(() => {
    void notifyError(new Error(`unsupported step with __typename ${step.__typename}`))
  }, [step, notifyError])

  return null
}
