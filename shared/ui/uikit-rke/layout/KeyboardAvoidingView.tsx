import type {Ref} from 'react'
import type {View, ViewProps} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'
import {useKeyboardFrames} from '~/platform/keyboard/frames'
import {InsetsTaken, useTaken} from '~/shared/ui/uikit/insets/InsetsTaken'
import {useWindowInsets} from '~/shared/ui/uikit/insets/useWindowInsets'
import {GlobalStyles} from '../styles/GlobalStyles'

interface Props extends ViewProps {
  /** "padding" and "height" do the same; anything else leaves the content in place. */
  behavior?: 'padding' | 'height' | 'position'
  enabled?: boolean
  keyboardVerticalOffset?: number
  flex1?: boolean
  ref?: Ref<View>
}

/**
 * Lifts its content above the keyboard, less what the content keeps free for the phone's own bar: that lies behind the
 * open keyboard, and neither a gap nor a jump shows.
 */
export function KeyboardAvoidingView({
  behavior,
  enabled = true,
  keyboardVerticalOffset = 0,
  flex1 = true,
  style,
  children,
  ...rest
}: Props) {
  const {openHeight, progress} = useKeyboardFrames()
  const {bottom} = useWindowInsets()
  const taken = useTaken()
  const extra = keyboardVerticalOffset - bottom - taken.bottom
  const isLifted = enabled && !taken.keyboard

  const lift = useAnimatedStyle(
    () => ({paddingBottom: isLifted ? progress.value * (openHeight.value + extra) : 0}),
    [isLifted, extra, openHeight, progress],
  )
  const lifts = behavior === 'padding' || behavior === 'height'
  return (
    <Animated.View {...rest} style={[style, flex1 && GlobalStyles.flex1, lifts && lift]}>
      <InsetsTaken keyboard={lifts && enabled}>{children}</InsetsTaken>
    </Animated.View>
  )
}
