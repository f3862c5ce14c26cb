import {useRef, useState} from 'react'
import {useWindowDimensions, type View} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'
import type {KeyboardAvoidingView as Contract} from './contract'
import {useKeyboardFrames} from './frames.web'

export const KeyboardAvoidingView: Contract = props => {
  const {
    behavior,
    enabled = true,
    keyboardVerticalOffset = 0,
    automaticOffset,
    style,
    onLayout,
    ...rest
  } = props
  const {openHeight, progress} = useKeyboardFrames()
  const view = useRef<View>(null)
  const [bottomEdge, setBottomEdge] = useState(0)
  const roomBelow = useWindowDimensions().height - bottomEdge - keyboardVerticalOffset

  const lift = useAnimatedStyle(
    () => ({paddingBottom: progress.value * Math.max(openHeight.value - roomBelow, 0)}),
    [openHeight, progress, roomBelow],
  )
  return (
    <Animated.View
      {...rest}
      ref={view}
      style={[style, enabled && behavior && lift]}
      onLayout={event => {
        const {y, height} = event.nativeEvent.layout
        // Its own padding must not move the edge that the padding is reckoned from.
        if (progress.get() === 0 || bottomEdge === 0) {
          if (automaticOffset) view.current?.measureInWindow((_x, top) => setBottomEdge(top + height))
          else setBottomEdge(y + height)
        }
        onLayout?.(event)
      }}
    />
  )
}
