import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Divider, INDENTS} from '~/shared/ui/uikit-rke'

export function Separator({style}: {style?: StyleProp<ViewStyle>}) {
  return <Divider style={[styles.line, style]} />
}

const styles = StyleSheet.create({line: {height: 0.5, width: 'auto', marginHorizontal: INDENTS.NEW_PADDING}})
