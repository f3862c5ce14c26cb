import {StyleSheet, View, type ViewProps} from 'react-native'

/** Holds the icon buttons of a header's right side. */
export function NavigationOptionsRightContainer({style, ...rest}: ViewProps) {
  return <View {...rest} style={[styles.row, style]} />
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingRight: 8},
})
