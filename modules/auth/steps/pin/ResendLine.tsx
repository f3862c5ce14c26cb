/*
 * Draws the line that asks for a new code, with the text that getResendDelayText gives for the
 * seconds left. It has no timer: the count comes from the caller with each render.
 */
import {TouchableOpacity} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {getResendDelayText} from '../getResendDelayText'

interface Props {
  secondsLeft: number
  isLoading: boolean
  onPress(): void
}

export function ResendLine({secondsLeft, isLoading, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  // At zero the line can be pressed, unless a request is running. Loading blocks the press but
  // leaves the colour as it is.
  const isCounting = secondsLeft > 0
  return (
    <TouchableOpacity role="button" disabled={isCounting || isLoading} style={styles.line} onPress={onPress}>
      <Typography font="HeadingXS" color={isCounting ? 'g450' : 'g500'} style={styles.label}>
        {getResendDelayText(secondsLeft)}
      </Typography>
    </TouchableOpacity>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  line: {paddingVertical: theme.spaces[3]},
  // Digits of one width keep the line still while it counts.
  label: {textAlign: 'center', fontVariant: ['tabular-nums']},
}))
