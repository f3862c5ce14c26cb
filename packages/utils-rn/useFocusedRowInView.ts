import {noop} from '@vandro/utils'
import {useRef} from 'react'
import type {LayoutChangeEvent, ScrollView, View} from 'react-native'

const GAP_BELOW = 16

/**
 * Scrolls to the row that is being typed in when the keyboard takes the bottom of its scroll view.
 * `contentRef` goes on a view around all that scrolls. What lies over the view's bottom edge is given as `covered`.
 */
export function useFocusedRowInView(covered = 0) {
  const scrollRef = useRef<ScrollView>(null)
  const contentRef = useRef<View>(null)
  const focusedRow = useRef<View | null>(null)

  function onRowFocusChange(row: View | null) {
    focusedRow.current = row
  }

  function onScrollViewLayout({nativeEvent: {layout}}: LayoutChangeEvent) {
    if (!contentRef.current) return
    focusedRow.current?.measureLayout(
      contentRef.current,
      (_left, top, _width, height) => {
        const y = top + height + GAP_BELOW + covered - layout.height
        if (y > 0) scrollRef.current?.scrollTo({y, animated: false})
      },
      noop,
    )
  }

  return {scrollRef, contentRef, onRowFocusChange, onScrollViewLayout}
}
