import {useBottomSheetInternal} from '@gorhom/bottom-sheet'
import {type SharedValue, useAnimatedReaction} from 'react-native-reanimated'

export interface MeasuredHeights {
  /** The sheet writes the height of its handle here. */
  handleHeight?: SharedValue<number>
  /** The sheet reads the height of its content from here. */
  contentHeight?: SharedValue<number>
}

/** Joins the values of `useBottomSheetDynamicSnapPoints` to the layout that the library keeps to itself. */
export function SharedHeights({handleHeight, contentHeight}: MeasuredHeights) {
  const {animatedLayoutState} = useBottomSheetInternal()

  useAnimatedReaction(
    () => animatedLayoutState.value.handleHeight,
    height => handleHeight?.set(height),
  )
  useAnimatedReaction(
    () => contentHeight?.value,
    height => {
      if (height === undefined || height === animatedLayoutState.value.contentHeight) return
      animatedLayoutState.value = {...animatedLayoutState.value, contentHeight: height}
    },
  )
  return null
}
