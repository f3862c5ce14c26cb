/*
 * Draws one dot and animates its size and colour as the carousel moves. `determineCircleParams`
 * gives the look for the dot's place; an effect compares it with the previous look to choose a
 * duration, then sets the shared values that the animated style reads.
 */
import {useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {EASE_IN_OUT} from '../../tokens/easings'
import {TOKENS} from '../../tokens/TOKENS'
import {type CirclePlace, determineCircleParams} from './determineCircleParams'

const EMPTY_COLOR = 'rgba(208, 211, 221, 0.001)'

interface Look {
  empty: boolean
  emboldened: boolean
}

/**
 * A dot that appears or vanishes changes at once. Otherwise darkening for a moment takes 20 ms and
 * fading from it 150, so the trace comes fast and goes slowly.
 */
function changeDuration(before: Look, now: Look) {
  if (now.empty || before.empty) return 0
  if (before.emboldened) return 150
  return now.emboldened ? 20 : 90
}

export function Circle({
  temporaryEmboldened: emboldened,
  ...place
}: CirclePlace & {temporaryEmboldened: boolean}) {
  const {size, empty, dark} = determineCircleParams(place)
  const color = empty ? EMPTY_COLOR : TOKENS.colors[dark || emboldened ? 'decorMono1' : 'decorMono4']
  const shownSize = useSharedValue(size)
  const shownColor = useSharedValue<string>(color)
  const before = useRef({empty, emboldened})

  useEffect(() => {
    // The duration is worked out before the ref is overwritten; afterwards both looks would be the
    // same, and an appearing dot would be animated.
    const timing = {
      duration: changeDuration(before.current, {empty, emboldened}),
      easing: EASE_IN_OUT,
    }
    before.current = {empty, emboldened}
    shownSize.set(timing.duration ? withTiming(size, timing) : size)
    shownColor.set(timing.duration ? withTiming(color, timing) : color)
  }, [size, color, empty, emboldened, shownSize, shownColor])

  const look = useAnimatedStyle(() => ({
    width: shownSize.value,
    height: shownSize.value,
    backgroundColor: shownColor.value,
  }))
  return <Animated.View style={[styles.circle, look]} />
}

const styles = StyleSheet.create({circle: {borderRadius: 1000, marginRight: 4}})
