/*
 * Keeps the number of lit dots in a shared value that an interval moves through 0, 1, 2, 3 and
 * back to 0. Each dot compares its index with that number to pick its colour, so a step recolours
 * the dots without rendering the component again.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle, useSharedValue} from 'react-native-reanimated'
import {launchArguments} from '~/platform/launchArguments'
import {useTheme} from '../../theme/useTheme'
import type {ColorName} from '../../tokens/colors'

const DOTS = [0, 1, 2]
const STEP_MS = 300

export interface LoadingDotsProps {
  color: ColorName
  offColor: ColorName
  /** Holds the dots as they are. */
  disabled?: boolean
}

/** Three dots that light up one by one and go out together. */
export function LoadingDots({color, offColor, disabled}: LoadingDotsProps) {
  const {colors} = useTheme()
  const [on, off] = [colors[color], colors[offColor]]
  const litCount = useSharedValue(0)
  // The interval runs on while `disabled` is set and only the count stands still. Three dots have
  // four states: modulo 4 takes 3 back to 0, which puts them all out.
  const step = usePersistCallback(() => {
    if (!disabled) litCount.set(count => (count + 1) % (DOTS.length + 1))
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: other colours start the cycle over
  useEffect(() => {
    // With the launch argument on, the count stays at 0 and the dots keep `offColor`.
    if (launchArguments.isOn('isDisabledInfinityAnimations')) return
    litCount.set(0)
    const timer = setInterval(step, STEP_MS)
    return () => clearInterval(timer)
  }, [on, off, litCount, step])

  return (
    <View style={styles.row}>
      {DOTS.map(index => (
        <Dot key={index} index={index} litCount={litCount} on={on} off={off} />
      ))}
    </View>
  )
}

interface DotProps {
  index: number
  litCount: SharedValue<number>
  on: string
  off: string
}

function Dot({index, litCount, on, off}: DotProps) {
  // At a count of 2, dots 0 and 1 are lit and dot 2 is not.
  const light = useAnimatedStyle(() => ({color: index < litCount.value ? on : off}))
  return <Animated.Text style={light}>.</Animated.Text>
}

const styles = StyleSheet.create({row: {flexDirection: 'row'}})
