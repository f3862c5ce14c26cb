import {StyleSheet} from 'react-native'
import Svg, {Path} from 'react-native-svg'
import {useTheme} from '~/shared/ui/uikit'

/** Across, down and the length of a ray. */
const STARS = [
  [9, 28, 3],
  [24, 7, 3.5],
  [47, 34, 2.5],
  [66, 6, 2.5],
  [88, 33, 3.5],
  [101, 9, 2.5],
  [124, 30, 3],
  [142, 8, 3.5],
] as const

const PATTERN = STARS.map(
  ([x, y, ray]) =>
    `M${x} ${y - ray}q0 ${ray} ${ray} ${ray}q${-ray} 0 ${-ray} ${ray}q0 ${-ray} ${-ray} ${-ray}q${ray} 0 ${ray} ${-ray}z`,
).join('')

/** Lies behind the content of a button. */
export function Stars() {
  const {colors} = useTheme()
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Path d={PATTERN} fill={colors.g100} opacity={0.5} />
    </Svg>
  )
}
