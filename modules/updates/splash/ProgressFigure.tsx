/*
 * Shows progress through a letter-shaped hole in a mask: behind it a rectangle grows from the
 * bottom with a wave drifting along its top. Both movements come from shared values, so they need
 * no React render.
 */
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import Svg, {Path} from 'react-native-svg'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'

const WIDTH = 96
const HEIGHT = 112
const WAVE_WIDTH = 90
const WAVE_HEIGHT = 5
const WAVE_PASS_MS = 2000

/**
 * The paths are drawn in the units of the sizes above and the Svg has no viewBox, so changing a
 * size means redrawing its path.
 */
const WAVE = 'M0 5C20 5 28 0 45 0S70 5 90 5Z'
const LETTER =
  'M10 0H86Q94 0 94 8V22L38 88H86Q94 88 94 96V104Q94 112 86 112H10Q2 112 2 104V90L58 24H10Q2 24 2 16V8Q2 0 10 0Z'
/** The frame with the letter cut out of it. */
const MASK = `M-1 -1H${WIDTH + 1}V${HEIGHT + 1}H-1Z${LETTER}`

/** The app's letter, filled from below to the given fraction. */
export function ProgressFigure({fraction}: {fraction: SharedValue<number>}) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  const waveOffset = useSharedValue(-WAVE_WIDTH)
  useEffect(() => {
    // Each pass goes from 90 left of the frame to 90 right. -1 repeats it without end, and with no
    // reverse set it jumps back to the start.
    waveOffset.set(withRepeat(withTiming(WAVE_WIDTH, {duration: WAVE_PASS_MS}), -1))
  }, [waveOffset])

  // A fraction of 0.5 gives a height of 56 out of 112. The frame aligns to its bottom, so the
  // growing fill lifts the wave.
  const level = useAnimatedStyle(() => ({height: fraction.value * HEIGHT}))
  const drift = useAnimatedStyle(() => ({transform: [{translateX: waveOffset.value}]}))
  // The mask is drawn last to lie on top, in the same g100 as the splash background.
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.wave, drift]}>
        <Svg width={WAVE_WIDTH} height={WAVE_HEIGHT}>
          <Path d={WAVE} fill={colors.g500} />
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.fill, level]} />
      <Svg width={WIDTH} height={HEIGHT} style={StyleSheet.absoluteFill}>
        <Path d={MASK} fill={colors.g100} fillRule="evenodd" />
      </Svg>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  frame: {
    width: WIDTH,
    height: HEIGHT,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: colors.g280,
  },
  // Sunk a little into the fill, or a light line shows between them.
  wave: {width: WAVE_WIDTH, height: WAVE_HEIGHT, marginBottom: -1},
  fill: {backgroundColor: colors.g500},
}))
