/*
 * Nests two animated views so that the way in and the way out each have their own transform. The
 * outer one starts sliding in on mount; the inner one moves up when the owner calls
 * `runExitAnimation`. Their shifts add up, so an exit may start before the entrance has ended.
 */
import {type PropsWithChildren, type Ref, useEffect} from 'react'
import {type StyleProp, useWindowDimensions, type ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {EASE_IN, EASE_IN_OUT} from '../../tokens/easings'
import {type ExitRunner, useExitingAnimationRunner} from './useExitingAnimationRunner'

const DURATION = 1000

export type NotificationAnimationRef = ExitRunner

interface Props extends PropsWithChildren {
  ref?: Ref<NotificationAnimationRef>
  style?: StyleProp<ViewStyle>
}

/** Slides its content in from above, and out again when the owner asks for it. */
export function NotificationAnimation({ref, style, children}: Props) {
  const {height} = useWindowDimensions()
  const entered = useSharedValue(0)
  // In a window 800 high, 0 puts the content at -800, 0.5 at -400 and 1 in its own place.
  const entering = useAnimatedStyle(() => ({transform: [{translateY: (entered.value - 1) * height}]}))
  const exit = useExitingAnimationRunner({toY: -height, duration: DURATION, easing: EASE_IN}, ref)

  useEffect(() => {
    entered.value = withTiming(1, {duration: DURATION, easing: EASE_IN_OUT})
  }, [entered])

  return (
    <Animated.View style={[style, entering]}>
      <Animated.View ref={exit.aRef} style={exit.style}>
        {children}
      </Animated.View>
    </Animated.View>
  )
}
