/*
 * Shows a unit right behind the text of a one-line field, using the field's size parameters for
 * its font and vertical padding.
 */
import {NBSP} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import {getInputParamsBySize, type InputSize} from '../../utils/inputSizes'
import {Typography} from '../Typography/Typography'

interface Props {
  unit: string
  value?: string
  size: InputSize
  invalid?: boolean
}

/** Lies over the field. An unseen copy of the value pushes the unit to where the typed text ends. */
export function InputUnit({unit, value, size, invalid}: Props) {
  // For "5" the copy is "5" and a non-breaking space, so the unit starts one space after the text.
  // An empty value has no copy, and the unit starts at the left edge.
  const {font, paddingVertical} = getInputParamsBySize(size)
  return (
    <View style={[styles.overlay, {paddingVertical}]}>
      {!!value && (
        <Typography font={font} numberOfLines={1} style={[styles.text, styles.unseen]} aria-hidden>
          {value + NBSP}
        </Typography>
      )}
      <Typography
        font={font}
        color={invalid ? 'errorText' : 'textSecondary'}
        numberOfLines={1}
        style={styles.text}
      >
        {unit}
      </Typography>
    </View>
  )
}

/**
 * Shrunk, the copy would end before the typed text does. A value wider than the field pushes the
 * unit out, where `overflow` cuts it off. Taps must pass through to the field below.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  text: {flexShrink: 0},
  unseen: {opacity: 0},
})
