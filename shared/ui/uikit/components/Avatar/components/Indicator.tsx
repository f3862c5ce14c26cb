/*
 * Draws the status dot as two nested circles, the outer one placed by the size tables.
 */
import {StyleSheet, View} from 'react-native'
import {useTheme} from '../../../theme/useTheme'
import {type AvatarSize, getBaseIndicatorStyles, getIndicatorBorderWidth} from '../avatarSizes'

interface Props {
  size: AvatarSize
  circled: boolean
  online: boolean
  simplified: boolean
}

export function Indicator({size, circled, online, simplified}: Props) {
  const {colors} = useTheme()
  const ring = getIndicatorBorderWidth(size)
  // Insets on four sides size the inner circle: for `m` it is 12 - 2 * 2 = 8. The band around it
  // is painted when simplified; otherwise it stays clear, and the hole in the picture shows there.
  const inRing = {top: ring, right: ring, bottom: ring, left: ring}
  return (
    <View
      testID={online ? 'uiAvatarOnlineIndicator' : 'uiAvatarNotifyIndicator'}
      style={[
        styles.circle,
        getBaseIndicatorStyles(size, circled, online),
        simplified && {backgroundColor: colors.backgroundPrimary},
      ]}
    >
      <View
        style={[styles.circle, inRing, {backgroundColor: online ? colors.accentGreen : colors.accentRed}]}
      />
    </View>
  )
}

const styles = StyleSheet.create({circle: {position: 'absolute', borderRadius: 100}})
