/*
 * Puts the standard space around the input. The caller's style comes last and can change it; the
 * other properties, children included, pass through.
 */
import {View, type ViewProps} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'

export function DefaultAutoSuggestInputContainer({style, ...viewProps}: ViewProps) {
  const styles = useStyleSheet(styleSheet)
  return <View {...viewProps} style={[styles.container, style]} />
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  container: {paddingTop: spaces[2], paddingHorizontal: spaces[6], paddingBottom: spaces[4]},
}))
