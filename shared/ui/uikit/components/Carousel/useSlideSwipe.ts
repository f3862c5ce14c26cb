import {useMemo} from 'react'
import {Gesture} from 'react-native-gesture-handler'
import {useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

const SCROLL_TO_NEXT_ITEM_TRANSLATE_X = 100

/** One step for one swipe, however long the finger goes on: 1 towards the end, -1 towards the start. */
export function useSlideSwipe(onStep: (step: number) => void) {
  const hasStepped = useSharedValue(false)
  return useMemo(
    () =>
      Gesture.Pan()
        .failOffsetY(5)
        // To the left a move counts at once, to the right from 5 points on.
        .activeOffsetX([0, 5])
        .onStart(() => {
          hasStepped.value = false
        })
        .onUpdate(({translationX}) => {
          if (hasStepped.value || Math.abs(translationX) <= SCROLL_TO_NEXT_ITEM_TRANSLATE_X) return
          hasStepped.value = true
          scheduleOnRN(onStep, -Math.sign(translationX))
        }),
    [hasStepped, onStep],
  )
}
