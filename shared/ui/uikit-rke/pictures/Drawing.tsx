/*
 * Draws one of a fixed set of line icons as a vector, in any colour and size. The shapes are only
 * stroked, never filled, so a new one has to be made of lines.
 */
import Svg, {Path} from 'react-native-svg'

/**
 * A closed circle of radius 9 around (12, 12). The path added to it has to start with its own `M`.
 */
const RING = 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18z'

/** Strokes in a box of 24 × 24. */
const PATHS = {
  chevronDown: 'M7 10l5 5 5-5',
  chevronUp: 'M7 14l5-5 5 5',
  placeholder: 'M6 3h8l5 5v12a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1V4a1 1 0 0 1 1-1zM14 3v5h5M9 13h6M9 17h6',
  onReview: `${RING}M12 7v5l3 2`,
  hidden: 'M3 12c4-8 14-8 18 0-4 8-14 8-18 0zM12 9.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5zM5 20L19 4',
  home: 'M4 11l8-7 8 7v9h-5v-6H9v6H4z',
  pin: 'M12 21c-4-4-7-7-7-11a7 7 0 0 1 14 0c0 4-3 7-7 11zM12 8a2 2 0 1 0 0 4 2 2 0 0 0 0-4z',
  moreActions:
    'M12 3a1 1 0 1 0 0 2 1 1 0 0 0 0-2zM12 11a1 1 0 1 0 0 2 1 1 0 0 0 0-2zM12 19a1 1 0 1 0 0 2 1 1 0 0 0 0-2z',
  bonus: 'M3 8h18v4H3zM5 12v9h14v-9M12 8v13M12 8C6 8 6 2 9 3s3 5 3 5 0-4 3-5 3 5-3 5',
}

interface Props {
  name: keyof typeof PATHS
  color?: string
  /**
   * Scales the stroke with the shape: at 16 a line of 2 comes out 2 × 16 / 24 ≈ 1.3 points wide.
   */
  size?: number
}

export function Drawing({name, color = 'black', size = 24}: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" testID={`drawing_${name}`}>
      <Path
        d={PATHS[name]}
        fill="none"
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
