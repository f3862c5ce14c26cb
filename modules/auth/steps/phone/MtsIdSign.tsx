/*
 * Draws the sign as strokes in a single colour that the caller takes from the theme. It carries no
 * label for screen readers, so the button around it has to.
 */
import Svg, {G, Path, Rect} from 'react-native-svg'

export function MtsIdSign({color}: {color: string}) {
  return (
    <Svg width={88} height={24} viewBox="0 0 88 24">
      <G fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round">
        <Path strokeWidth={2.8} d="M2 18V6l6.5 9L15 6v12M21 6h12M27 6v12M48.5 7.8a6.2 6.2 0 1 0 0 8.4" />
        <Rect strokeWidth={1.8} x={57} y={1} width={30} height={22} rx={7} />
        <Path strokeWidth={2.2} d="M65.5 7.5v9M71 7.5v9h3a4.5 4.5 0 0 0 0-9z" />
      </G>
    </Svg>
  )
}
