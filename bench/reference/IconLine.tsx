/*
 * Draws a small icon before a single line of text, or nothing at all without text, so callers can
 * pass fields that may be empty.
 */
import {Image, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native'

interface Props {
  icon: string
  text?: string | null
  style?: StyleProp<ViewStyle>
}

export function IconLine({icon, text, style}: Props) {
  // Null, undefined and '' draw nothing, but a single space counts as text and keeps the icon.
  if (!text) return null
  return (
    <View style={[styles.line, style]}>
      <Image source={{uri: `/uikit/icons/16/${icon}.png`}} tintColor="#181818" style={styles.icon} />
      <Text style={styles.text} numberOfLines={1}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  icon: {width: 16, height: 16},
  text: {fontSize: 15, lineHeight: 20},
})
