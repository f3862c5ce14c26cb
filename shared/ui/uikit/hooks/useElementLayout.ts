// No screen reaches this.
import {useCallback} from 'react'
import type {LayoutChangeEvent} from 'react-native'
import {type EntryAnimationsValues, type SharedValue, useSharedValue} from 'react-native-reanimated'

interface Options {
  outsideHeightSharedValue?: SharedValue<number>
  outsideWidthSharedValue?: SharedValue<number>
  onLayoutWorklet?(height: number, width: number): void
}

/** Keeps an element's size in animated values. A side that is reported as 0 keeps its last length. */
export function useElementLayout({
  outsideHeightSharedValue,
  outsideWidthSharedValue,
  onLayoutWorklet,
}: Options = {}) {
  const height = useSharedValue(0)
  const width = useSharedValue(0)

  const onLayout = useCallback(
    ({nativeEvent: {layout}}: LayoutChangeEvent) => {
      if (layout.height) {
        height.set(layout.height)
        outsideHeightSharedValue?.set(layout.height)
      }
      if (layout.width) {
        width.set(layout.width)
        outsideWidthSharedValue?.set(layout.width)
      }
      // On a phone a value that was just set can still be read as the old one.
      onLayoutWorklet?.(layout.height || height.get(), layout.width || width.get())
    },
    [height, width, outsideHeightSharedValue, outsideWidthSharedValue, onLayoutWorklet],
  )

  // Animates nothing: it learns the height on the animation thread, a frame before `onLayout` does.
  const entering = useCallback(
    ({targetHeight}: EntryAnimationsValues) => {
      'worklet'
      if (targetHeight) height.value = targetHeight
      return {initialValues: {opacity: 1}, animations: {opacity: 1}}
    },
    [height],
  )

  return {height, width, layoutProps: {onLayout, entering}}
}
