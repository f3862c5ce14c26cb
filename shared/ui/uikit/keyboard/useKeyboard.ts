import {usePersistCallback} from '@vandro/hooks'
import {useEffect} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {keyboard} from '~/platform/keyboard'
import {os} from '~/platform/os'
import {keyboardEventMap} from './keyboardEventMap'
import {withKeyboardAnimation} from './withKeyboardAnimation'

interface Options {
  /** Added to the height of a shown keyboard. */
  keyboardVerticalOffset?: number
  /** Like `onHideCallback` it comes twice on Android: as the keyboard starts to move, and at the end. */
  onShowCallback?: () => void
  onHideCallback?: () => void
}

/** Follows the keyboard in shared values, so that its moves draw nothing again. */
export function useKeyboard({keyboardVerticalOffset = 0, onShowCallback, onHideCallback}: Options = {}) {
  const keyboardHeight = useSharedValue(0)
  const shown = useSharedValue(false)
  // Not effect events: React 19.2 never renews those in a memoised component.
  const onShow = usePersistCallback(() => onShowCallback?.())
  const onHide = usePersistCallback(() => onHideCallback?.())

  useEffect(() => {
    const events = keyboardEventMap[os.name]
    const stopShows = keyboard.subscribe(events.show, move => {
      shown.value = true
      keyboardHeight.value = withKeyboardAnimation(move.height + keyboardVerticalOffset, move)
      onShow()
    })
    const stopHides = keyboard.subscribe(events.hide, move => {
      shown.value = false
      keyboardHeight.value = withKeyboardAnimation(0, move)
      onHide()
    })
    return () => {
      stopShows()
      stopHides()
    }
  }, [keyboardVerticalOffset, keyboardHeight, shown, onShow, onHide])

  return {keyboardHeight, shown}
}
