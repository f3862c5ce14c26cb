/*
 * Picks the wrapper by the presence of `onPress`, and hands children, style and test ID to either
 * one.
 */
import type {PropsWithChildren} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

interface Props extends PropsWithChildren {
  onPress?(): void
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A plain view where there is nothing to call. */
export function OptionalTouchable({onPress, ...rest}: Props) {
  // Gaining or losing `onPress` changes the element type, so React mounts the children anew and
  // their state is lost.
  return onPress ? <NativeTouchable onPress={onPress} {...rest} /> : <View {...rest} />
}
