/*
 * Drives a popup's mounting and its slide from one flag. Showing opens the modal at once, and the
 * slide follows the modal's state rather than the flag. Hiding waits out a timer first, and
 * showing again within 500 ms clears it, so neither modal nor card moves.
 */
import {useEffect, useState} from 'react'
import {useWindowDimensions} from 'react-native'
import {Easing, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {os} from '~/platform/os'
import {EASE_IN} from '../../tokens/easings'

const ToggleProgress = {start: 0, end: 1} as const
const DURATION = 500
const EASING_WITH_ELASTIC = Easing.in(Easing.elastic(0.85))

/** A popup that is hidden lingers first, so that one that comes back at once doesn't flicker. */
export function usePopupSlide(visible: boolean) {
  const {height} = useWindowDimensions()
  const [modalIsVisible, setModalIsVisible] = useState(visible)
  const progress = useSharedValue<number>(ToggleProgress.start)

  useEffect(() => {
    if (visible) return setModalIsVisible(true)
    const timer = setTimeout(() => setModalIsVisible(false), DURATION)
    return () => clearTimeout(timer)
  }, [visible])

  useEffect(() => {
    progress.value = withTiming(modalIsVisible ? ToggleProgress.end : ToggleProgress.start, {
      duration: DURATION,
      easing: os.select({android: EASE_IN, ios: EASING_WITH_ELASTIC}),
    })
  }, [modalIsVisible, progress])

  // At progress 0 the card is a whole window height down, at 0.75 a quarter, at 1 in place.
  const slide = useAnimatedStyle(() => ({transform: [{translateY: height * (1 - progress.value)}]}))
  return {modalIsVisible, slide}
}
