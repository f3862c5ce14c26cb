/*
 * Draws a ring with a count in its middle: a full circle as the track, and over it an arc whose
 * length ringShare decides. The arc is a circle too, with a dash pattern that leaves the rest of
 * it unpainted.
 */
import {StyleSheet, View} from 'react-native'
import Svg, {Circle} from 'react-native-svg'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {ringShare} from './figures'

const {colors} = TOKENS

interface Props {
  value?: number | null
  total?: number | null
  size: number
  borderWidth: number
  fontSize: number
}

/** The orders that have come, against those that the subscription promises. */
export function AutoSelectionCircleDiagram({value, total, size, borderWidth, fontSize}: Props) {
  // A stroke lies half on each side of its path, so the radius gives up half a border to stay
  // inside the box: size 24 and border 2 give 11.
  const radius = (size - borderWidth) / 2
  const length = 2 * Math.PI * radius
  // A missing value or total counts as 0. With radius 11 the length is about 69.1, so a share of
  // 0.25 gives a dash of 17.3 and a gap of 51.8. A zero arc is left out, because round caps could
  // still paint a dot.
  const arc = length * ringShare(value ?? 0, total ?? 0)
  const ring = {cx: size / 2, cy: size / 2, r: radius, strokeWidth: borderWidth, fill: 'none'}
  return (
    <View style={[styles.box, {width: size, height: size}]}>
      <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
        <Circle {...ring} stroke={colors.g300} />
        {arc > 0 && (
          <Circle
            {...ring}
            stroke={colors.g500}
            strokeLinecap="round"
            strokeDasharray={[arc, length - arc]}
            // A circle's line begins at the right; the arc begins a quarter later, at the bottom.
            strokeDashoffset={-length / 4}
          />
        )}
      </Svg>
      <Typography
        font="inherit"
        color={value ? 'g500' : 'g400'}
        style={[TOKENS.oldFonts.m.BodyLSemiBold, {fontSize, lineHeight: fontSize * 1.2}]}
      >
        {value ?? 0}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({box: {alignItems: 'center', justifyContent: 'center'}})
