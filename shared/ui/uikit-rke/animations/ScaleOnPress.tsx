// No screen reaches this, only the gallery.
import {memo, type ReactNode, useEffect, useState} from 'react'
import {Animated, Easing, type EasingFunction, type StyleProp, type ViewStyle} from 'react-native'

interface Props {
  /**
   * The view itself listens to no touches: the rendered child must call both functions, or nothing
   * moves.
   */
  renderChildren: (onPressIn: () => void, onPressOut: () => void) => ReactNode
  style?: StyleProp<ViewStyle>
  scaleFrom?: number
  scaleTo?: number
  durationTo?: number
  durationFrom?: number
  easing?: EasingFunction
}

export const ScaleOnPress = memo(function ScaleOnPress({
  renderChildren,
  style,
  scaleFrom = 1,
  scaleTo = 0.95,
  durationTo = 300,
  durationFrom = 200,
  easing = Easing.circle,
}: Props) {
  const [isPressed, setPressed] = useState(false)
  // Created once; a later change of `scaleFrom` reaches it through the effect, as an animation.
  const [scale] = useState(() => new Animated.Value(scaleFrom))

  // Stopping the old run before the next lets an early release turn back from the scale reached so
  // far. By default it shrinks to 0.95 in 300 ms and returns in 200. An `easing` created anew on
  // each render would restart the move each time.
  useEffect(() => {
    const move = isPressed
      ? {toValue: scaleTo, duration: durationTo, easing: Easing.out(easing)}
      : {toValue: scaleFrom, duration: durationFrom, easing: Easing.in(easing)}
    const run = Animated.timing(scale, {...move, useNativeDriver: true})
    run.start()
    return () => run.stop()
  }, [isPressed, scale, scaleFrom, scaleTo, durationTo, durationFrom, easing])

  return (
    <Animated.View style={[{transform: [{scale}]}, style]}>
      {renderChildren(
        () => setPressed(true),
        () => setPressed(false),
      )}
    </Animated.View>
  )
})
