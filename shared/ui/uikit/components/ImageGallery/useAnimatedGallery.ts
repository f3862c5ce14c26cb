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
  // Ahead of `currentIndex` until the new photo is drawn: a quick finger swipes again before that.
  const placedIndex = useSharedValue(initialIndex)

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
      placedIndex.value = index
      cursorOffsetX.value = easing ? withTiming(rest, {duration: ANIMATION_DURATION, easing}) : rest
      scheduleOnRN(select, index)
    },
    [screenWidth, cursorOffsetX, placedIndex, select],
  )

  // A viewer that gets another width starts over, too.
  useEffect(() => scheduleOnUI(goToPhoto, initialIndex), [goToPhoto, initialIndex])

  const lastIndex = Math.max(0, len - 1)
  useEffect(() => {
    if (currentIndex > lastIndex) scheduleOnUI(goToPhoto, lastIndex, EASE_OUT)
  }, [goToPhoto, currentIndex, lastIndex])

  function stripState() {
    'worklet'
    return {
      isFirst: placedIndex.value === 0,
      isLast: placedIndex.value >= lastIndex,
      shift: cursorOffsetX.value + screenWidth * placedIndex.value,
    }
  }

  function handleTouchMove(displacement = 0) {
    'worklet'
    cursorOffsetX.value = shiftByDrag(stripState(), displacement) - screenWidth * placedIndex.value
  }

  function handleTouchEnd(velocity = 0) {
    'worklet'
    const step = stepOnRelease(stripState(), velocity)
    goToPhoto(placedIndex.value + step, step ? EASE_OUT : EASE_IN)
  }

  const imageListStyle = useAnimatedStyle(() => ({transform: [{translateX: cursorOffsetX.value}]}))
  const separatorStyle = useAnimatedStyle(() => ({
    transform: [{translateX: separatorOffset(cursorOffsetX.value, screenWidth)}],
  }))

  return {currentIndex, imageListStyle, separatorStyle, handleTouchMove, handleTouchEnd}
}
