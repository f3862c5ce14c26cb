/*
 * Draws open rings cut into segments, as many of them lit as the level or the count says. A ring's
 * description is turned into one SVG path per segment, and each path is then filled with the lit
 * or the unlit colour. The paths live in the units of a fixed view box, so the two sizes differ
 * just in how far the drawing is scaled.
 */
import range from 'lodash/range'
import Svg, {Path} from 'react-native-svg'
import {Tokens} from '../tokens/Tokens'

/**
 * `SMALL` is 0, so a test for truth would take it for a missing size.
 */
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

/** A ring is open at the bottom. Degrees, clockwise from the right. */
const LEVEL_RING = {count: 5, start: 125, sweep: 290, centre: 60, inner: 38, outer: 59}
/**
 * Ten segments of 28.8 degrees run from 126 to 414, which is 54 past a full turn, and leave 72
 * degrees open at the bottom.
 */
const BIDS_RING = {count: 10, start: 126, sweep: 288, centre: 61, inner: 39, outer: 60}

type Ring = typeof LEVEL_RING

/** A segment is outlined in its own colour, which rounds its corners. */
const CORNER = 2
const GAP = 2

/**
 * The arcs are written with the large-arc flag at 0, which holds while a segment spans less than
 * 180 degrees; the level ring has 290 / 5 = 58.
 */
function segmentPaths(ring: Ring) {
  const point = (radius: number, degrees: number) => {
    const angle = (degrees * Math.PI) / 180
    return `${ring.centre + radius * Math.cos(angle)} ${ring.centre + radius * Math.sin(angle)}`
  }
  // Turns a fixed length of 3, the corner and half the gap, into degrees. It gives about 3 degrees
  // at radius 57 and 4.3 at radius 40, so the gap is equally wide at both edges.
  const margin = (radius: number) => ((CORNER + GAP / 2) / radius) * (180 / Math.PI)
  // The outline reaches 2 beyond the path, so the path is drawn that much inside: 40 to 57 paints
  // 38 to 59.
  const [inner, outer] = [ring.inner + CORNER, ring.outer - CORNER]

  return range(ring.count).map(place => {
    const from = ring.start + (ring.sweep / ring.count) * place
    const to = from + ring.sweep / ring.count
    return (
      `M${point(outer, from + margin(outer))}A${outer} ${outer} 0 0 1 ${point(outer, to - margin(outer))}` +
      `L${point(inner, to - margin(inner))}A${inner} ${inner} 0 0 0 ${point(inner, from + margin(inner))}z`
    )
  })
}

function Segments({ring, lit, on, off}: {ring: Ring; lit: number; on: string; off: string}) {
  return segmentPaths(ring).map((path, place) => {
    // Places count from 0: a level of 3 lights places 0, 1 and 2, and so does 3.5. Zero lights
    // none, and a number above the count lights the whole ring.
    const color = lit >= place + 1 ? on : off
    return (
      <Path key={path} d={path} fill={color} stroke={color} strokeWidth={2 * CORNER} strokeLinejoin="round" />
    )
  })
}

/**
 * Fixed in the level ring's view box, at x 100 to 110 and y 76 to 84, which is upon the fifth
 * segment. Moving the ring means moving this too.
 */
const CROWN = 'M100 77l3 2.5 2-3.5 2 3.5 3-2.5-1 7h-8z'

interface LevelProps {
  level: number
  disabled?: boolean
  size: ProfileStatsDiagramSize
}

export function DiagramForTmlLevel({level, disabled, size}: LevelProps) {
  const colors = DiagramForTmlLevelColors[disabled ? 'disabled' : 'enabled']
  return (
    <Svg {...ProfileStatsDiagramSvgSizes[size]} viewBox="0 0 120 106">
      <Segments ring={LEVEL_RING} lit={level} on={colors.activeColor} off={colors.defaultColor} />
      <Path d={CROWN} fill={level >= LEVEL_RING.count ? colors.activeCrownColor : colors.defaultCrownColor} />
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
    <Svg {...ProfileStatsDiagramSvgSizes[size]} viewBox="0 0 121 107">
      <Segments ring={BIDS_RING} lit={zayavkaCount} on={blue300} off={g280} />
    </Svg>
  )
}
