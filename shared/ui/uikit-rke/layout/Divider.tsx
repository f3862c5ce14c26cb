/*
 * Draws a full-width line of the thinnest width the screen can show; the caller's style overrides
 * its defaults.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {COLORS} from '../colors/COLORS'

export function Divider({style}: {style?: StyleProp<ViewStyle>}) {
  return <View style={[styles.line, style]} />
}

const styles = StyleSheet.create({
  line: {height: StyleSheet.hairlineWidth, width: '100%', backgroundColor: COLORS.g250},
})
