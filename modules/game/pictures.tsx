/*
 * Draws the game's pictures as vector shapes. Each has a fixed viewBox, and its width and height
 * only scale it. Shapes are painted in the order written, so a later one covers an earlier one.
 * The countdown and the onboarding share the strokes of DIGITS.
 */
import Svg, {Circle, G, Path, Rect} from 'react-native-svg'
import {TOKENS} from '~/shared/ui/uikit'

const {g100, g280, g500, purple100, purple300, purple500} = TOKENS.colors
const GOLD = '#FFC933'
const DARK_GOLD = '#F0A818'

/**
 * An SVG path is filled black unless told otherwise; without fill none the open strokes would
 * become solid shapes.
 */
const LINE = {fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round'} as const

/** Strokes in a box of 48 × 48. */
const DIGITS: Record<number, string> = {
  1: 'M18 17l8-6v26',
  2: 'M16 18c0-9 16-9 16 0 0 7-11 12-16 19h17',
  3: 'M16 16c3-8 15-6 15 1 0 4-4 6-8 6 5 0 9 2 9 7 0 8-14 10-17 2',
}

export function CountdownDigit({value, size}: {value: number; size: number}) {
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" testID={`game25_countdown_${value}`}>
      <Path d={DIGITS[value] ?? DIGITS[3]} stroke={g500} strokeWidth={5} {...LINE} />
    </Svg>
  )
}

/** A number that can't be read yet. */
export function BlurredNumber({size}: {size: number}) {
  // The circles share the centre of a box that runs from -36 to 36. Their faint layers add up: the
  // rim has one at 0.04, the middle all six, 1 - 0.96^6 or about 0.22, which the Svg's own opacity
  // halves.
  return (
    <Svg width={size} height={size} viewBox="-36 -36 72 72" opacity={0.5}>
      {[19, 17, 15, 13, 11, 9].map(radius => (
        <Circle key={radius} r={radius} fill={g500} opacity={0.04} />
      ))}
    </Svg>
  )
}

const TILES = [
  {digit: 1, place: 'translate(6 30) rotate(-12)', fill: g100, stroke: g500},
  {digit: 3, place: 'translate(116 20) rotate(12)', fill: g100, stroke: g500},
  {digit: 2, place: 'translate(60 10)', fill: purple500, stroke: g100},
]

export function OnboardingPicture() {
  return (
    <Svg width={252} height={123} viewBox="0 0 168 82">
      {TILES.map(({digit, place, fill, stroke}) => (
        <G key={digit} transform={place}>
          <Rect width={48} height={48} rx={12} fill={fill} />
          <Path d={DIGITS[digit]} stroke={stroke} strokeWidth={4} {...LINE} />
        </G>
      ))}
    </Svg>
  )
}

const ROUND = {width: 144, height: 144, viewBox: '0 0 96 96'}

export function RecordPicture() {
  // The handles and the stem come before the cup and the base, which hide their ends: the handles
  // start at x 33 and 63, inside a cup from 32 to 64.
  return (
    <Svg {...ROUND} testID="game25_record">
      <Circle cx={48} cy={48} r={48} fill={purple100} />
      <Path
        d="M33 31h-9c0 12 5 17 13 18M63 31h9c0 12-5 17-13 18"
        stroke={DARK_GOLD}
        strokeWidth={4}
        {...LINE}
      />
      <Rect x={44} y={54} width={8} height={14} fill={DARK_GOLD} />
      <Path d="M32 24h32v18a16 16 0 0 1-32 0z" fill={GOLD} />
      <Path d="M48 31l2.6 5.4 6 .8-4.4 4.2 1.1 5.9-5.3-2.8-5.3 2.8 1.1-5.9-4.4-4.2 6-.8z" fill={g100} />
      <Rect x={35} y={66} width={26} height={9} rx={3} fill={purple500} />
    </Svg>
  )
}

export function ResultPicture() {
  // The sector covers a third of the dial: its arc runs from 12 o'clock to 4 o'clock, and the hand
  // lies along its lower edge.
  return (
    <Svg {...ROUND}>
      <Circle cx={48} cy={48} r={48} fill={g280} />
      <Circle cx={48} cy={52} r={23} fill={g100} stroke={g500} strokeWidth={4} />
      <Path d="M48 52V35a17 17 0 0 1 14.7 25.5z" fill={purple300} />
      <Path d="M42 20h12M48 20v8M66 34l4-4M48 52l10 6" stroke={g500} strokeWidth={4} {...LINE} />
    </Svg>
  )
}

export function PrizePicture() {
  // width and height stand after the spread and so replace its 144, giving a scale of 1 where the
  // other round pictures have 1.5.
  return (
    <Svg {...ROUND} width={96} height={96}>
      <Circle cx={48} cy={48} r={48} fill={purple100} />
      <Path
        d="M48 36c-18 0-18-15-10-14s10 14 10 14 2-13 10-14 8 14-10 14"
        stroke={DARK_GOLD}
        strokeWidth={4}
        {...LINE}
      />
      <Rect x={28} y={44} width={40} height={29} rx={4} fill={purple300} />
      <Rect x={24} y={36} width={48} height={12} rx={3} fill={purple500} />
      <Rect x={44} y={36} width={8} height={37} fill={GOLD} />
    </Svg>
  )
}
