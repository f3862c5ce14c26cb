import {useWindowDimensions} from 'react-native'
import {useKeyboardHeight} from './useKeyboardHeight'

/** What a sheet needs for its title, a field, a row below it and a bar of buttons. */
const LEAST_ROOM = 420

/** On a small phone the keyboard leaves a sheet too little room for all that it shows. */
export function useIsCrampedByKeyboard() {
  const {height} = useWindowDimensions()
  const keyboardHeight = useKeyboardHeight()
  return keyboardHeight > 0 && height - keyboardHeight < LEAST_ROOM
}
