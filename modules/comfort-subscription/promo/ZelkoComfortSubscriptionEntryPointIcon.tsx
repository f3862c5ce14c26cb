/*
 * Draws a server icon in a fixed 24-point box, with a percent badge over its corner when there is
 * a discount. The box keeps its size without a URL, so neighbouring content doesn't shift.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Image, TOKENS} from '~/shared/ui/uikit'
import {Icon16PercentSolid} from '~/shared/ui/uikit/icons'

interface Props {
  iconUrl?: string | null
  showDiscount: boolean
  style?: StyleProp<ViewStyle>
}

export function ZelkoComfortSubscriptionEntryPointIcon({iconUrl, showDiscount, style}: Props) {
  return (
    <View style={[styles.box, style]}>
      {!!iconUrl && <Image source={{uri: iconUrl}} resizeMode="cover" style={styles.box} />}
      {showDiscount && (
        <View style={styles.badge}>
          <View style={styles.badgeBacking} />
          <Icon16PercentSolid color={TOKENS.colors.success500} />
        </View>
      )}
    </View>
  )
}

/**
 * The negative offsets push the badge slightly past the box. Its backing is absolute, so the
 * percent icon alone sets the badge's size, and it comes first in the tree to lie under that icon.
 */
const styles = StyleSheet.create({
  box: {width: 24, height: 24},
  badge: {position: 'absolute', top: -1, right: -3, alignItems: 'center', justifyContent: 'center'},
  badgeBacking: {
    position: 'absolute',
    width: 10,
    height: 10,
    borderRadius: TOKENS.radius.s,
    backgroundColor: TOKENS.colors.g100,
  },
})
