import type {Ref} from 'react'
import type {View, ViewProps} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'
import {useKeyboardFrames} from '~/platform/keyboard/frames'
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
 * Lifts its content by the keyboard's height, wherever it stands itself. The index offers another component under
 * this name, the platform's, which measures how much of it is covered.
 */
export function KeyboardAvoidingView({
  behavior,
  enabled = true,
  keyboardVerticalOffset = 0,
  flex1 = true,
  style,
  ...rest
}: Props) {
  const {openHeight, progress} = useKeyboardFrames()
  const extra = keyboardVerticalOffset - useWindowInsets().bottom

  const lift = useAnimatedStyle(
    () => ({paddingBottom: enabled ? progress.value * (openHeight.value + extra) : 0}),
    [enabled, extra, openHeight, progress],
  )
  const lifts = behavior === 'padding' || behavior === 'height'
  return <Animated.View {...rest} style={[style, flex1 && GlobalStyles.flex1, lifts && lift]} />
}
