/*
 * Draws a tick as a rounded line without a fill, in the caller's colour, on a square of fixed
 * size.
 */
import Svg, {Path} from 'react-native-svg'

export const CHECK_MARK_SIZE = 16

export function CheckMark({color}: {color: string}) {
  return (
    <Svg width={CHECK_MARK_SIZE} height={CHECK_MARK_SIZE} viewBox="0 0 16 16">
      <Path
        d="M2.5 8.5 6.25 12 13.5 4"
        fill="none"
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
