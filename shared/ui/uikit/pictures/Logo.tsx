// No screen reaches this, only the gallery.
import Svg, {Path, Rect, type SvgProps} from 'react-native-svg'
import {TOKENS} from '../tokens/TOKENS'

/**
 * `color` fills the square alone; the stroke keeps its token. A `width` or `height` from the
 * caller replaces 48, and the `viewBox` scales the drawing to it.
 */
export function Logo({color = TOKENS.colors.zelkoBrand, ...rest}: SvgProps) {
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48" {...rest}>
      <Rect width={48} height={48} rx={14} fill={color} />
      <Path
        d="M16 15h16L16 33h16"
        fill="none"
        stroke={TOKENS.colors.g100}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
