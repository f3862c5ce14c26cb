/*
 * Lays a gradient of one theme colour over the bottom of its parent and fades the whole of it in
 * or out when `isVisible` changes. It stays mounted while unseen, so both directions can be
 * animated.
 */
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated'
import {useTheme} from '../../../theme/useTheme'
import {Gradient} from '../../Gradient/Gradient'

const TO_BOTTOM = {x: 0, y: 100}

interface FooterShadeProps {
  height: number
  isVisible?: boolean
  fadeDuration?: number
  /**
   * Paired by place with `locations`, so both need the same length: [0, 0.7, 1] goes with [0, 80,
   * 100].
   */
  opacities?: number[]
  locations?: number[]
}

/** A darkness that rises from the bottom of its parent: what an iPhone has in place of Android's backing. */
export function FooterShade({
  height,
  isVisible = true,
  fadeDuration = 500,
  opacities = [0, 1],
  locations = [0, 100],
}: FooterShadeProps) {
  const {colors} = useTheme()
  const fadeStyle = useAnimatedStyle(() => ({
    opacity: withTiming(isVisible ? 1 : 0, {duration: fadeDuration}),
  }))
  return (
    <Animated.View style={[styles.shade, {height}, fadeStyle]}>
      <Gradient
        style={StyleSheet.absoluteFill}
        end={TO_BOTTOM}
        colors={opacities.map(() => colors.decorMono1)}
        opacityColors={opacities}
        locations={locations}
      />
    </Animated.View>
  )
}

/**
 * Without `pointerEvents: 'none'` the shade would take presses meant for what lies under it, even
 * when faded out.
 */
const styles = StyleSheet.create({
  shade: {position: 'absolute', bottom: 0, width: '100%', pointerEvents: 'none'},
})
