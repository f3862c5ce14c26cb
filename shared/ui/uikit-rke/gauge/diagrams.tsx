import range from 'lodash/range'
import Svg, {Path} from 'react-native-svg'
import {Tokens} from '../tokens/Tokens'

export enum ProfileStatsDiagramSize {
  SMALL,
  BIG,
}

export const ProfileStatsDiagramSvgSizes = {
  [ProfileStatsDiagramSize.SMALL]: {width: 120, height: 106},
  [ProfileStatsDiagramSize.BIG]: {width: 209, height: 186},
}

const {g250, g280, g300, g450, warning100, warning500, blue300} = Tokens.color

export const DiagramForTmlLevelColors = {
  enabled: {
    defaultColor: g250,
    activeColor: warning500,
    defaultCrownColor: g300,
    activeCrownColor: warning100,
  },
  disabled: {defaultColor: g250, activeColor: g300, defaultCrownColor: g300, activeCrownColor: g450},
}

/** The ring is open at the bottom. Degrees, clockwise from the right. */
const RING = {start: 125, sweep: 290, centre: 60, inner: 38, outer: 59}
/** A segment is outlined in its own colour, which rounds its corners. */
const CORNER = 2
const GAP = 2

function segmentPaths(count: number) {
  const point = (radius: number, degrees: number) => {
    const angle = (degrees * Math.PI) / 180
    return `${RING.centre + radius * Math.cos(angle)} ${RING.centre + radius * Math.sin(angle)}`
  }
  const margin = (radius: number) => ((CORNER + GAP / 2) / radius) * (180 / Math.PI)
  const [inner, outer] = [RING.inner + CORNER, RING.outer - CORNER]

  return range(count).map(place => {
    const from = RING.start + (RING.sweep / count) * place
    const to = from + RING.sweep / count
    return (
      `M${point(outer, from + margin(outer))}A${outer} ${outer} 0 0 1 ${point(outer, to - margin(outer))}` +
      `L${point(inner, to - margin(inner))}A${inner} ${inner} 0 0 0 ${point(inner, from + margin(inner))}z`
    )
  })
}

function Segments({count, lit, on, off}: {count: number; lit: number; on: string; off: string}) {
  return segmentPaths(count).map((path, place) => {
    const color = lit >= place + 1 ? on : off
    return (
      <Path key={path} d={path} fill={color} stroke={color} strokeWidth={2 * CORNER} strokeLinejoin="round" />
    )
  })
}

const VIEW_BOX = '0 0 120 106'
const TOP_LEVEL = 5
const CROWN = 'M100 77l3 2.5 2-3.5 2 3.5 3-2.5-1 7h-8z'

interface LevelProps {
  level: number
  disabled?: boolean
  size: ProfileStatsDiagramSize
}

export function DiagramForTmlLevel({level, disabled, size}: LevelProps) {
  const colors = DiagramForTmlLevelColors[disabled ? 'disabled' : 'enabled']
  return (
    <Svg {...ProfileStatsDiagramSvgSizes[size]} viewBox={VIEW_BOX}>
      <Segments count={TOP_LEVEL} lit={level} on={colors.activeColor} off={colors.defaultColor} />
      <Path d={CROWN} fill={level >= TOP_LEVEL ? colors.activeCrownColor : colors.defaultCrownColor} />
    </Svg>
  )
}

export function DiagramForZayavkaCount({
  zayavkaCount,
  size,
}: {
  zayavkaCount: number
  size: ProfileStatsDiagramSize
}) {
  return (
    <Svg {...ProfileStatsDiagramSvgSizes[size]} viewBox={VIEW_BOX}>
      <Segments count={10} lit={zayavkaCount} on={blue300} off={g280} />
    </Svg>
  )
}
