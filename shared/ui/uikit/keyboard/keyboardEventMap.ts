import type {KeyboardEventName} from '~/platform/keyboard/contract'
import type {OsName} from '~/platform/os/contract'

/** The events that come soonest. Android has only the two "did" events. */
export const keyboardEventMap: Record<OsName, Record<'show' | 'hide', KeyboardEventName>> = {
  android: {show: 'didShow', hide: 'didHide'},
  ios: {show: 'willShow', hide: 'willHide'},
}
