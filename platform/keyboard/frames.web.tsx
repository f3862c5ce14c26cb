import {useEffect} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import type {KeyboardProvider as Provider, UseKeyboardFrames} from './contract'
import {keyboard, keyboardHeight} from './index.web'

export const KeyboardProvider: Provider = ({children}) => children

/** The hand's keyboard is there at once, without frames in between. */
export const useKeyboardFrames: UseKeyboardFrames = () => {
  const openHeight = useSharedValue(keyboardHeight())
  const progress = useSharedValue(keyboardHeight() > 0 ? 1 : 0)

  useEffect(
    () =>
      keyboard.subscribe('didShow', () => {
        openHeight.set(keyboardHeight())
        progress.set(1)
      }),
    [openHeight, progress],
  )
  useEffect(() => keyboard.subscribe('didHide', () => progress.set(0)), [progress])
  return {openHeight, progress}
}
