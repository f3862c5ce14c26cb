/*
 * Draws one marker as an SVG in the line's colour, filled or as an outline: a disc, or a capsule
 * for an aggregator. Disc paths are made for a box 10 high and scaled to the circle's size, while
 * a capsule is a thick line with round caps.
 */
import Svg, {Line, Path} from 'react-native-svg'
import {getMetroItemStyleBySize, type MetroMarker, type MetroSize} from './metroMarkers'

interface Props extends MetroMarker {
  size?: MetroSize
  /** A bite on the left, so that the disc seems to lie behind the one before it. */
  withCutout?: boolean
  isAggregator?: boolean
}

const DISC_HEIGHT = 10
const WHOLE_DISC = {
  width: 10,
  outline: 'M0 5a5 5 0 1 0 10 0A5 5 0 1 0 0 5Z',
  hole: 'M3 5a2 2 0 1 0 4 0A2 2 0 1 0 3 5Z',
}
/**
 * The bite takes one unit off the width and moves the centre from 5 to 4, so the hole moves too.
 */
const CUT_DISC = {
  width: 9,
  outline: 'M0 2a5 5 0 1 1 0 6a5 5 0 0 0 0-6Z',
  hole: 'M2 5a2 2 0 1 0 4 0A2 2 0 1 0 2 5Z',
}

export function MetroItem({color, type, size, withCutout, isAggregator}: Props) {
  if (!color) return null
  const {circleSize, ellipseWidth, ellipseHeight} = getMetroItemStyleBySize(size)
  const isOutline = type === 'outline'

  if (isAggregator) {
    const radius = ellipseWidth / 2
    // Round caps add a radius at each end, so the line stops short by as much: at 6 by 14 it runs
    // from 3 to 11.
    const axis = {
      x1: radius,
      y1: radius,
      x2: radius,
      y2: ellipseHeight - radius,
      strokeLinecap: 'round',
    } as const
    return (
      <Svg width={ellipseWidth} height={ellipseHeight} viewBox={`0 0 ${ellipseWidth} ${ellipseHeight}`}>
        <Line {...axis} stroke={color} strokeWidth={ellipseWidth} />
        {isOutline && <Line {...axis} stroke="white" strokeWidth={2} />}
      </Svg>
    )
  }

  // With `evenodd` the inner circle is a real hole that shows the background, unlike the capsule's
  // white line.
  const {width, outline, hole} = withCutout ? CUT_DISC : WHOLE_DISC
  return (
    <Svg
      width={(circleSize * width) / DISC_HEIGHT}
      height={circleSize}
      viewBox={`0 0 ${width} ${DISC_HEIGHT}`}
    >
      <Path d={isOutline ? outline + hole : outline} fill={color} fillRule="evenodd" />
    </Svg>
  )
}
