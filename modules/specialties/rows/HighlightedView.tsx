import {type PropsWithChildren, useEffect, useState} from 'react'
import {Animated} from 'react-native'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

export const ANIMATION_DURATION = 800
export const ANIMATION_DELAY = 600

interface Props extends PropsWithChildren {
  duration?: number
  delay?: number
  highlightColor?: string
}

/** Its background flashes once after it has been mounted. */
export function HighlightedView({
  duration = ANIMATION_DURATION,
  delay = ANIMATION_DELAY,
  highlightColor = COLORS.warning100,
  children,
}: Props) {
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const flash = Animated.timing(progress, {toValue: 1, duration, delay, useNativeDriver: false})
    flash.start()
    return () => flash.stop()
  }, [progress, duration, delay])

  const backgroundColor = progress.interpolate({
    inputRange: [0, 0.3, 0.7, 1],
    outputRange: ['white', highlightColor, highlightColor, 'white'],
  })
  return <Animated.View style={{backgroundColor}}>{children}</Animated.View>
}
