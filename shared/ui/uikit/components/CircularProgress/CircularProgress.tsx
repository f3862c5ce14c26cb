// No screen reaches this, only the gallery.
import {usePersistCallback} from '@vandro/hooks'
import {useEffect, useRef} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import Svg, {Path} from 'react-native-svg'
import {scheduleOnRN} from 'react-native-worklets'
import {useTheme} from '../../theme/useTheme'
import type {ColorName} from '../../tokens/colors'
import {makeSvgPath, ringGeometry} from './ringGeometry'

/**
 * The wrapped path takes `animatedProps`, so the arc can move without a render of the component.
 */
const AnimatedPath = Animated.createAnimatedComponent(Path)

export interface CircularProgressProps {
  /** From 0 to 100. */
  value: number
  size?: number
  strokeWidth?: number
  activeColor?: ColorName
  /** Of the full ring under the arc; without it there is none. */
  color?: ColorName
  clockwise?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Fades the arc alone; the ring under it keeps its full opacity.
   */
  opacityValue?: SharedValue<number>
  animationDuration?: number
  /** Called when the arc has arrived, but not when the next value has cut its move short. */
  animationCallback?(): void
}

export function CircularProgress({
  value,
  size = 48,
  strokeWidth = 2,
  activeColor = 'decorMono1',
  color,
  clockwise = true,
  style,
  opacityValue,
  animationDuration = 100,
  animationCallback,
}: CircularProgressProps) {
  const {colors, INTERNAL_highlightStyle} = useTheme()
  // With size 48 and stroke 2 the inner radius is 23 and the circumference about 144.5. A value of
  // 25 then gives an offset of about 108.4, three quarters of the ring.
  const {circleRadius, innerRadius, circumference, offset} = ringGeometry(value, size, strokeWidth)
  const shownOffset = useMovingOffset(offset, animationDuration, animationCallback)
  const arc = useAnimatedProps(() => ({
    strokeDashoffset: shownOffset.value,
    opacity: opacityValue?.value ?? 1,
  }))
  // Shared by both paths, so that the arc lies exactly on the ring under it.
  const ring = {
    d: makeSvgPath(circleRadius, innerRadius, clockwise),
    fill: 'none',
    strokeLinecap: 'round',
    strokeWidth,
  } as const

  // The arc is a single dash as long as the circumference, followed by an equal gap. The offset
  // slides the dash back along the path, so the undrawn part is as long as the offset.
  return (
    <View style={[styles.square, {width: size, height: size}, INTERNAL_highlightStyle, style]}>
      <Svg width={size} height={size}>
        {color && <Path {...ring} stroke={colors[color]} />}
        <AnimatedPath
          {...ring}
          stroke={colors[activeColor]}
          strokeDasharray={[circumference, circumference]}
          animatedProps={arc}
        />
      </Svg>
    </View>
  )
}

/**
 * Gives a shared value that follows `offset` in timed moves. It starts at the first offset, so the
 * first render shows the arc in place, with no move and no call of `onArrived`.
 */
function useMovingOffset(offset: number, duration: number, onArrived?: () => void) {
  const shown = useSharedValue(offset)
  const target = useRef(offset)
  const arrive = usePersistCallback(() => onArrived?.())
  useEffect(() => {
    // The effect also runs on mount and when the duration alone changes. Without this check such a
    // run would start a move to where the arc already is or is heading, and report an arrival.
    if (target.current === offset) return
    target.current = offset
    shown.set(
      withTiming(offset, {duration}, isFinished => {
        // A newer move ends this one with `isFinished` false. The callback runs on the UI thread,
        // so the call has to be scheduled back to the React Native thread.
        if (isFinished) scheduleOnRN(arrive)
      }),
    )
  }, [offset, duration, shown, arrive])
  return shown
}

const styles = StyleSheet.create({
  square: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
})
