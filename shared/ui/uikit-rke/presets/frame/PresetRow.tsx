/*
 * Wraps a row in a touchable or a plain view; gaining or losing `onPress` changes the element
 * type, so React remounts the children.
 */
import {View, type ViewProps} from 'react-native'
import {NativeTouchable} from '../../touchables/NativeTouchable'

interface Props extends Pick<ViewProps, 'style' | 'testID' | 'children'> {
  onPress?: () => void
}

/** Answers a press only when somebody listens. */
export function PresetRow({onPress, ...rest}: Props) {
  return onPress ? <NativeTouchable {...rest} onPress={onPress} /> : <View {...rest} />
}
