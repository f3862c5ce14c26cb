// No screen reaches this, only the gallery.
import {IS_ANDROID} from '@vandro/utils-rn'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {NativeTouchable, type NativeTouchableProps} from './NativeTouchable'

interface Props extends NativeTouchableProps {
  /** Its corners cut the ripple. */
  containerStyle?: StyleProp<ViewStyle>
}

export function RoundedNativeTouchable({containerStyle, ...rest}: Props) {
  if (!IS_ANDROID) return <NativeTouchable {...rest} style={[rest.style, containerStyle]} />
  return (
    <View style={[containerStyle, styles.androidRoundedContainer]}>
      <NativeTouchable useAndroidFlatTouchableRoundedRippleEffect {...rest} />
    </View>
  )
}

const styles = StyleSheet.create({androidRoundedContainer: {overflow: 'hidden'}})
