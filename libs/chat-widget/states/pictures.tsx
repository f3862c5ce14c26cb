/*
 * Holds the two line drawings for the empty and the failed chat. Both are drawn on a field of 120
 * by 120 and stretch to the box around them, so that box has to have a size.
 */
import Svg, {Circle, G, Path} from 'react-native-svg'

export interface StatePictureProps {
  color: string
}

/**
 * Set on a group, from which the paths inherit it; the stroke's colour comes from the caller.
 */
const LINE = {fill: 'none', strokeWidth: 3, strokeLinecap: 'round', strokeLinejoin: 'round'} as const

/**
 * The dots stand outside the group, so they are filled and have no outline. Their middle, 46 by
 * 43, is the centre of the front bubble, which spans 10 to 82 across.
 */
export function EmptyChatPicture({color}: StatePictureProps) {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 120 120">
      <G {...LINE} stroke={color}>
        <Path d="M24 20h44a14 14 0 0 1 14 14v18a14 14 0 0 1-14 14H36L20 79V65.4A14 14 0 0 1 10 52V34a14 14 0 0 1 14-14Z" />
        <Path d="M91 46h5a14 14 0 0 1 14 14v16a14 14 0 0 1-10 13.4V103L84 90H58a14 14 0 0 1-14-14v-1" />
      </G>
      {[31, 46, 61].map(x => (
        <Circle key={x} cx={x} cy={43} r={3.5} fill={color} />
      ))}
    </Svg>
  )
}

/**
 * The two halves of a bubble with a jagged gap between them, and three short strokes above the
 * gap.
 */
export function BrokenChatPicture({color}: StatePictureProps) {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 120 120">
      <G {...LINE} stroke={color}>
        <Path d="M56 24H28a16 16 0 0 0-16 16v28a16 16 0 0 0 12 15.5V100l19-16h9l6-16-11-14 12-14Z" />
        <Path d="m69 28 3 16-12 14 11 14-6 16h27a16 16 0 0 0 16-16V44a16 16 0 0 0-16-16ZM63 8v7M50 11l3 5M76 13l-3 5" />
      </G>
    </Svg>
  )
}
