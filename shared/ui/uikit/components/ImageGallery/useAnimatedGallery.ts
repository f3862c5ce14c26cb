import {usePersistCallback} from '@vandro/hooks'
import {startTransition, useCallback, useEffect, useState} from 'react'
import {type EasingFunction, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnRN, scheduleOnUI} from 'react-native-worklets'
import {EASE_IN, EASE_OUT} from '../../tokens/easings'
import {separatorOffset, shiftByDrag, stepOnRelease} from './paging'

const ANIMATION_DURATION = 200

interface AnimatedGalleryOptions {
  len: number
  initialIndex?: number
  screenWidth: number
  onSelectPhoto?: (index: number) => void
}

/** Moves the strip of photos on the UI thread; the script thread only hears at which photo it has been placed. */
export function useAnimatedGallery({
  len,
  initialIndex = 0,
  screenWidth,
  onSelectPhoto,
}: AnimatedGalleryOptions) {
  const [currentIndex, setCurrentIndex] = useState(initialIndex)
  const cursorOffsetX = useSharedValue(0)
  const defaultOffsetX = useSharedValue(0)
  const isFirst = currentIndex === 0
  const isLast = currentIndex >= len - 1

  // Kept the same: a callback written in place would otherwise throw the strip back to its first photo.
  const select = usePersistCallback((index: number) => {
    onSelectPhoto?.(index)
    // A page and a footer are mounted for it, which must not hold up the first frames of the slide.
    startTransition(() => setCurrentIndex(index))
  })

  const goToPhoto = useCallback(
    (index: number, easing?: EasingFunction) => {
      'worklet'
      const rest = -screenWidth * index
      defaultOffsetX.value = rest
      cursorOffsetX.value = easing ? withTiming(rest, {duration: ANIMATION_DURATION, easing}) : rest
      scheduleOnRN(select, index)
    },
    [screenWidth, cursorOffsetX, defaultOffsetX, select],
  )

  useEffect(() => scheduleOnUI(goToPhoto, initialIndex), [goToPhoto, initialIndex])

  const lastIndex = Math.max(0, len - 1)
  useEffect(() => {
    if (currentIndex > lastIndex) scheduleOnUI(goToPhoto, lastIndex, EASE_OUT)
  }, [goToPhoto, currentIndex, lastIndex])

  function handleTouchMove(displacement = 0) {
    'worklet'
    const shift = cursorOffsetX.value - defaultOffsetX.value
    cursorOffsetX.value = defaultOffsetX.value + shiftByDrag({isFirst, isLast, shift}, displacement)
  }

  function handleTouchEnd(velocity = 0) {
    'worklet'
    const shift = cursorOffsetX.value - defaultOffsetX.value
    const step = stepOnRelease({isFirst, isLast, shift}, velocity)
    goToPhoto(currentIndex + step, step ? EASE_OUT : EASE_IN)
  }

  const imageListStyle = useAnimatedStyle(() => ({transform: [{translateX: cursorOffsetX.value}]}))
  const separatorStyle = useAnimatedStyle(() => ({
    transform: [{translateX: separatorOffset(cursorOffsetX.value, screenWidth)}],
  }))

  return {currentIndex, imageListStyle, separatorStyle, handleTouchMove, handleTouchEnd}
}
