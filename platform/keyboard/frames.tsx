import {
  KeyboardProvider as Controller,
  useKeyboardHandler,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller'
import {useSharedValue} from 'react-native-reanimated'
import type {KeyboardProvider as Provider, UseKeyboardFrames} from './contract'

export const KeyboardProvider: Provider = ({children}) => (
  <Controller statusBarTranslucent navigationBarTranslucent>
    {children}
  </Controller>
)

export const useKeyboardFrames: UseKeyboardFrames = () => {
  const {height, progress} = useReanimatedKeyboardAnimation()
  // The library's height is a shift upwards, so it is negative.
  const openHeight = useSharedValue(-height.get())
  useKeyboardHandler(
    {
      onStart(move) {
        'worklet'
        if (move.height > 0) openHeight.set(move.height)
      },
    },
    [],
  )
  return {openHeight, progress}
}
