import {useCallback, useEffect} from 'react'
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'

const DELAY_WITHOUT_TEXT = 30

/** Keeps the footer unseen while its texts are drawn in full to be measured, then fades and slides it in. */
export function useDescriptionReady(hasText: boolean) {
  const descriptionReady = useSharedValue(false)
  const onReady = useCallback(() => descriptionReady.set(true), [descriptionReady])

  useEffect(() => {
    if (hasText) return
    const timer = setTimeout(onReady, DELAY_WITHOUT_TEXT)
    return () => clearTimeout(timer)
  }, [hasText, onReady])

  const appearStyle = useAnimatedStyle(() => ({
    opacity: withTiming(descriptionReady.value ? 1 : 0, {duration: 500}),
    transform: [{translateY: withTiming(descriptionReady.value ? 0 : 10, {duration: 300})}],
  }))

  return {appearStyle, onReady}
}
