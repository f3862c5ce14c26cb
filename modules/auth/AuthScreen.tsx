import {getOrigins} from '@vandro/network/config/buildSettings'
import {isDev} from '@vandro/utils'
import {getEmptySubscribers, type WidgetSubscribers} from '~/libs/auth-widget'
import {AuthAnalytics} from './AuthAnalytics'
import {phoneElements} from './uiElements'
import {WidgetScreen} from './WidgetScreen'

const subscribers: WidgetSubscribers = {
  ...getEmptySubscribers(),
  widgetShown: [() => AuthAnalytics.AuthStart()],
  errorReceived: [
    ({message, extra}) => AuthAnalytics.AuthSubmitError(extra?.code ?? 'auth_client_core', message),
  ],
}

/** Signing in with a phone number: by a code, by SIM push or through the operator. */
export function AuthScreen() {
  // A login counts as one of the marketplace's site, but in development builds as one of their own gateway.
  const currentHost = isDev ? undefined : getOrigins().site
  return <WidgetScreen uiElements={phoneElements} subscribers={subscribers} currentHost={currentHost} />
}
