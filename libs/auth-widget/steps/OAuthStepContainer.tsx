/*
 * Renders the element with the props of `useProviderPageStep`, which also does the polling.
 */
import {useUiElement} from '../context/contexts'
import {useProviderPageStep} from './useOAuthStep'

export function OAuthStepContainer() {
  const OAuthStep = useUiElement('OAuthStep')
  const props = useProviderPageStep()

  return <OAuthStep {...props} />
}
