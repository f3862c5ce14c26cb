/*
 * Shows text on a coloured, rounded strip, with an optional picture before it.
 */
import {Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {GlobalStyles} from '../styles/GlobalStyles'
import {Text} from '../text/Text'

interface Props {
  text: string
  /**
   * Drawn at 18 × 18 whatever its own size. Without it the gap of 10 goes too, as a gap stands
   * only between children.
   */
  icon?: ImageSourcePropType
  backgroundColor: string
  textColor: string
  /**
   * Applied last, so it can override even `backgroundColor`.
   */
  styles?: StyleProp<ViewStyle>
}

export function InfoLabel({text, icon, backgroundColor, textColor, styles: ownerStyle}: Props) {
  return (
    <View style={[styles.label, {backgroundColor}, ownerStyle]}>
      {!!icon && <Image source={icon} style={styles.icon} />}
      <Text textColor={textColor} style={GlobalStyles.flex1}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  label: {flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: 5},
  icon: {width: 18, height: 18},
})
