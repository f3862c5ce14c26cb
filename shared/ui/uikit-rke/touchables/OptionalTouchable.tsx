import {View, type ViewProps} from 'react-native'
import {NativeTouchable} from './NativeTouchable'

interface Props extends Pick<ViewProps, 'style' | 'testID' | 'children'> {
  onPress?: () => void
}

/** A plain view where there is nothing to call. */
export function OptionalTouchable({onPress, ...rest}: Props) {
  return onPress ? <NativeTouchable {...rest} onPress={onPress} /> : <View {...rest} />
}
