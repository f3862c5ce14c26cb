import {useState} from 'react'
import {useStrategyInfo} from '~/libs/auth-widget'

/** The first address that the step gives: a later one would reload the page under the specialist's fingers. */
export function useOperatorPage() {
  const {step} = useStrategyInfo().state
  const [address, setAddress] = useState('')
  if (!address && step && 'popupUrl' in step && step.popupUrl) setAddress(step.popupUrl)
  return address
}
