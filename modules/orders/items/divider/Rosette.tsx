/*
 * Draws a white-on-green style tick in theme colours on a rosette, as vectors without an image
 * file.
 */
import Svg, {Path} from 'react-native-svg'
import {useTheme} from '~/shared/ui/uikit'

/**
 * Ten arcs of radius 10 join points that lie 28 from the centre at 35, 35. They bulge outwards by
 * about 5 and so stay inside the 70 by 70 box.
 */
const PETALS =
  'M35 7A10 10 0 0 1 51.5 12.3A10 10 0 0 1 61.6 26.3A10 10 0 0 1 61.6 43.7A10 10 0 0 1 51.5 57.7A10 10 0 0 1 35 63A10 10 0 0 1 18.5 57.7A10 10 0 0 1 8.4 43.7A10 10 0 0 1 8.4 26.3A10 10 0 0 1 18.5 12.3A10 10 0 0 1 35 7z'

export function Rosette() {
  const {colors} = useTheme()
  return (
    <Svg width={70} height={70} viewBox="0 0 70 70">
      <Path d={PETALS} fill={colors.success500} />
      <Path
        d="M23 36l8 8 16-17"
        fill="none"
        stroke={colors.g100}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
