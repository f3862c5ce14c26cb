import type {KeyboardEventName} from '~/platform/keyboard/contract'
import type {OsName} from '~/platform/os/contract'

/** Android tells of the keyboard only after it has moved, an iPhone as it starts to. */
export const keyboardEventMap: Record<OsName, Record<'show' | 'hide', KeyboardEventName>> = {
  android: {show: 'didShow', hide: 'didHide'},
  ios: {show: 'willShow', hide: 'willHide'},
}
