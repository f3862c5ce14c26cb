/*
 * Turns the keyboard's show and hide callbacks into a flag to render by, which starts as false.
 */
import {useState} from 'react'
import {useKeyboard} from '~/shared/ui/uikit/keyboard'

export function useKeyboardShown() {
  const [isShown, setShown] = useState(false)
  useKeyboard({onShowCallback: () => setShown(true), onHideCallback: () => setShown(false)})
  return isShown
}
