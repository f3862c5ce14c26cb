import type {PropsWithChildren} from 'react'
import {Pressable, View} from 'react-native'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'

/** A block of the active screen. */
export function Card({children}: PropsWithChildren) {
  return <View style={useStyleSheet(styleSheet).box}>{children}</View>
}

/** A block that is one row to tap. */
export function CardButton(props: PropsWithChildren<{testID: string; onPress(): void}>) {
  const styles = useStyleSheet(styleSheet)
  return <Pressable role="button" style={[styles.box, styles.row]} {...props} />
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  box: {gap: spaces[4], padding: spaces[6], borderRadius: radii.xxl, backgroundColor: colors.g100},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[3]},
}))
