import {useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'

export type ScrollUnderFinger = ReturnType<typeof watchScroll>

function watchScroll() {
  let offset = 0
  let isTouched = false
  const release = () => {
    isTouched = false
  }
  return {
    /** A downward drag that began here scrolls back to the top, and leaves the sheet alone. */
    takesDragDown: () => isTouched && offset > 0,
    noteScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      offset = event.nativeEvent.contentOffset.y
    },
    /** For a scroll view that is gone: the next one starts at its top. */
    reset() {
      offset = 0
    },
    touchProps: {
      onTouchStart() {
        isTouched = true
      },
      onTouchEnd: release,
      onTouchCancel: release,
    },
  }
}

/** Shares a drag between a sheet and the scroll view in it. */
export const useScrollUnderFinger = () => useState(watchScroll)[0]
