import {useRef, useState} from 'react'
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import {getLayoutHeight} from '../../../utils/layoutEvents'

const NEAR_THE_END = 10

/** Whether the scroll area has more to show below. */
export function useScrollGradient() {
  const [scrollGradientVisible, setVisible] = useState(false)
  /** Of the area around the whole texts, which are drawn in full at first: a higher content doesn't fit into it. */
  const firstHeight = useRef(0)

  return {
    scrollGradientVisible,
    handleLayout(event: LayoutChangeEvent) {
      firstHeight.current ||= getLayoutHeight(event)
    },
    handleContentSizeChange(_width: number, height: number) {
      setVisible(height > firstHeight.current)
    },
    handleScroll({
      nativeEvent: {contentSize, layoutMeasurement, contentOffset},
    }: NativeSyntheticEvent<NativeScrollEvent>) {
      setVisible(contentSize.height - layoutMeasurement.height - contentOffset.y >= NEAR_THE_END)
    },
  }
}
