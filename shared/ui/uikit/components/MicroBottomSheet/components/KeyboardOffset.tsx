import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'
import type {Size} from '~/platform/screen/contract'

interface Props {
  fullScreenHeight: number
  layout: SharedValue<Size>
  keyboardHeight: SharedValue<number>
}

/** As high as the part of the keyboard for which the sheet has no room left. */
export function KeyboardOffset({fullScreenHeight, layout, keyboardHeight}: Props) {
  const style = useAnimatedStyle(() => {
    const room = Math.max(0, fullScreenHeight - layout.value.height)
    return {height: Math.max(0, keyboardHeight.value - room)}
  })
  return <Animated.View style={style} />
}
