/*
 * Does the press with a `Pressable` inside a view that scales. `style` goes to the `Pressable`,
 * and the remaining view props go to the scaled view.
 */
import {Pressable} from 'react-native'
import Animated from 'react-native-reanimated'
import {animateScale, type TouchableScaleProps, usePressScale} from './pressScale'

/**
 * `onPressWorklet` is taken out so that it doesn't reach the view with `rest`.
 */
export function TouchableScaleNative({
  onPress,
  onPressWorklet: _,
  scaleSize,
  disabled,
  style,
  children,
  ...rest
}: TouchableScaleProps) {
  const {progress, scaleStyle} = usePressScale(scaleSize)
  return (
    <Animated.View style={scaleStyle} {...rest}>
      <Pressable
        style={style}
        disabled={disabled}
        onPressIn={() => animateScale(progress, 1)}
        onPressOut={() => animateScale(progress, 0)}
        onPress={() => {
          onPress?.()
          animateScale(progress, 0)
        }}
      >
        {children}
      </Pressable>
    </Animated.View>
  )
}
