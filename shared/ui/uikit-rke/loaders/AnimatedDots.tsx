/*
 * Draws a row of dots that swell one after another for as long as it is mounted. The animated
 * scales are made once and kept in state; an effect strings them into one looped sequence and
 * stops it on unmounting. The views take the same values as a transform, so the movement needs no
 * renders.
 */
import {located} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {COLORS} from '../colors/COLORS'

export const ANIMATED_DOT_SIZES = {large: 'large', small: 'small'} as const

const DOT_SIZE_MIN = 4
const DOT_SIZE_MAX = 6
/**
 * Dots are laid out at full size and scaled down at rest: by 4 / 6, a small one of 6 looks like 4
 * and a large one of 9 like 6.
 */
const REST_SCALE = DOT_SIZE_MIN / DOT_SIZE_MAX
const STEP_DURATION = 400

interface Props {
  /** Read once. */
  dotCount?: number
  size?: keyof typeof ANIMATED_DOT_SIZES
  style?: StyleProp<ViewStyle>
  dotStyle?: StyleProp<ViewStyle>
  /** The accessibility label too: test drivers find it by either. */
  testID?: string
}

export function AnimatedDots({dotCount, size, style, dotStyle, testID}: Props) {
  // State keeps the same values across renders, so the running loop and the views stay connected.
  // A count of 0 gives 3 dots, like a missing one.
  const [dots] = useState(() =>
    Array.from({length: dotCount || 3}, (_, id) => ({id, scale: new Animated.Value(REST_SCALE)})),
  )

  useEffect(() => {
    // A lone dot would be its own predecessor, with two opposite animations on one value, so it
    // stays at rest.
    if (dots.length < 2) return
    const steps = dots.map(({id, scale}) => {
      // For the first dot `at(-1)` is the last one. Three dots give the steps 3 down and 1 up, 1
      // down and 2 up, 2 down and 3 up: 1200 ms a round.
      const previous = dots.at(id - 1)?.scale ?? scale
      return Animated.parallel([scaleTo(previous, REST_SCALE), scaleTo(scale, 1)])
    })
    const loop = Animated.loop(Animated.sequence(steps))
    loop.start()
    return () => loop.stop()
  }, [dots])

  const sized = size === ANIMATED_DOT_SIZES.large ? styles.large : styles.small
  return (
    <View style={[styles.container, style]} {...located(testID)}>
      {dots.map(({id, scale}) => (
        <Animated.View key={id} style={[styles.dot, sized, dotStyle, {transform: [{scale}]}]} />
      ))}
    </View>
  )
}

/**
 * The native driver animates transforms but not width or height, hence a scale.
 */
function scaleTo(scale: Animated.Value, toValue: number) {
  return Animated.timing(scale, {toValue, duration: STEP_DURATION, useNativeDriver: true})
}

const styles = StyleSheet.create({
  container: {flexDirection: 'row'},
  dot: {backgroundColor: COLORS.g300, marginHorizontal: 2},
  small: {width: 6, height: 6, borderRadius: 3},
  large: {width: 9, height: 9, borderRadius: 4.5},
})
