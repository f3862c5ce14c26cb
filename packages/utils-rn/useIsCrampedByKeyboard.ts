import {useWindowDimensions} from 'react-native'
import {screen} from '~/platform/screen'
import {useKeyboardHeight} from './useKeyboardHeight'

/** What a sheet needs for its title, a field, two rows below it and a bar of buttons: their lines of text, and all else. */
const LINES = 94
const ALL_ELSE = 322

/** On a small phone the keyboard leaves a sheet too little room for all that it shows. */
export function useIsCrampedByKeyboard() {
  const {height} = useWindowDimensions()
  const keyboardHeight = useKeyboardHeight()
  // The keyboard's height is counted from the phone's own bar.
  const room = height - screen.insets().bottom - keyboardHeight
  return keyboardHeight > 0 && room < ALL_ELSE + LINES * screen.window().fontScale
}
