import {type RefObject, useRef} from 'react'
import type {LayoutChangeEvent, ScrollView} from 'react-native'

/**
 * The `onLayout` of a scroll view that ends with an input. The input gets the focus before the keyboard has taken its
 * room, so a scroll at that moment leaves it covered on a small screen.
 */
export function useEndInView(scroll: RefObject<ScrollView | null>) {
  const lastHeight = useRef(0)
  return ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    if (layout.height < lastHeight.current) scroll.current?.scrollToEnd()
    lastHeight.current = layout.height
  }
}
