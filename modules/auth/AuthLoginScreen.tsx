import {getEmptySubscribers} from '~/libs/auth-widget'
import {passwordElements} from './uiElements'
import {WidgetScreen} from './WidgetScreen'

const subscribers = getEmptySubscribers()

/** Signing in with a login and a password, for testers. */
export function AuthLoginScreen() {
  return <WidgetScreen uiElements={passwordElements} subscribers={subscribers} />
}
