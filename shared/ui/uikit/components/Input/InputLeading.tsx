/*
 * Draws what stands before an input's text and hands it a color: the error one while the input is
 * invalid, the hint one otherwise.
 */
import type {PropsWithChildren} from 'react'
import {View} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {inheritProps} from '../../utils/inheritProps'

export function InputLeading({invalid, children}: PropsWithChildren<{invalid?: boolean}>) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.slot}>
      {inheritProps(children, {color: invalid ? colors.error : colors.textHint})}
    </View>
  )
}

/**
 * The margin is the slot's own, so an input that mounts no slot has no gap.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  slot: {alignItems: 'center', justifyContent: 'center', marginRight: theme.spaces[2]},
}))
