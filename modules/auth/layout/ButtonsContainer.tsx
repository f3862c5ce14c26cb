import {IS_ANDROID} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {View} from 'react-native'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'

/** The foot of a step. What stands in it takes the whole width. */
export function ButtonsContainer({children}: PropsWithChildren) {
  const styles = useStyleSheet(styleSheet)
  return <View style={styles.buttons}>{children}</View>
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  buttons: {width: '100%', gap: spaces[3], marginTop: spaces[4], marginBottom: IS_ANDROID ? spaces[4] : 0},
}))
