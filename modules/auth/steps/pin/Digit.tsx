/*
 * Draws one box of the code: a character above a line whose colour shows the state. It keeps no
 * state itself; PinField decides what the box holds and whether it is active.
 */
import {View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {growWithText} from '~/shared/ui/uikit/utils/growWithText'

interface Props {
  /**
   * Undefined for a place that has no digit yet; the box is then drawn empty.
   */
  value?: string
  isLoading: boolean
  invalid: boolean
  isActive: boolean
}

export function Digit({value, isLoading, invalid, isActive}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The later style wins: a refused code turns the line red even where the box is active. Loading
  // only dims the box and leaves its colours.
  return (
    <View
      testID="auth_pin_digit"
      style={[styles.box, isActive && styles.active, invalid && styles.invalid, isLoading && styles.dimmed]}
    >
      <Typography font="HeadingM" color={invalid ? 'error500' : 'g500'} style={styles.digit}>
        {value}
      </Typography>
    </View>
  )
}

/**
 * The set height of `digit` keeps an empty box as tall as a filled one.
 */
const styleSheet = createStyleSheet(({theme: {colors, oldFonts, spaces}}) => ({
  box: {width: 55, paddingBottom: spaces[2], borderBottomWidth: 2, borderBottomColor: colors.g200},
  active: {borderBottomColor: colors.g500},
  invalid: {borderBottomColor: colors.error500},
  dimmed: {opacity: 0.3},
  digit: {height: growWithText(oldFonts.HeadingM.lineHeight), textAlign: 'center'},
}))
