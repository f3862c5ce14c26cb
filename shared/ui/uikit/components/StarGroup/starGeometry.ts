/**
 * Derives the sizes and offsets of a star row from a size name, and the tilt of its fifth star
 * from a side and a progress.
 */
const HEIGHT_BY_SIZE = {xl: 48, l: 40, m: 24, s: 16, xs: 8}

export type StarSize = keyof typeof HEIGHT_BY_SIZE

const GAP_BY_SIZE: Record<StarSize, number> = {xl: 10, l: 9.33, m: 8, s: 4, xs: 2}

export function getStarGeometry(size: StarSize = 'm') {
  const side = HEIGHT_BY_SIZE[size]
  const gap = GAP_BY_SIZE[size]
  // Size `m` has a side of 24, so the extra stars measure 8 and 6 and start 2 down and 3 to the
  // left.
  const extraSide = side / 3
  return {
    side,
    row: {flexDirection: 'row', gap},
    star: {width: side, height: side},
    extraStars: {position: 'absolute', right: -gap, marginTop: side / 12, marginLeft: (-1.5 * side) / 12},
    upperExtraStar: {width: extraSide, height: extraSide},
    lowerExtraStar: {
      width: extraSide - 2,
      height: extraSide - 2,
      marginTop: side / 15,
      marginLeft: -side / 15,
    },
  } as const
}

/** The fifth star leans away from the extra stars of "5+". At `progress` 0 it stands straight. */
export function getFivePlusTilt(side: number, progress = 1) {
  'worklet'
  // The order matters: the last shift follows the axis already turned by the rotation.
  return {
    transform: [
      {translateX: (-side / 12) * progress},
      {rotate: `${-10 * progress}deg`},
      {translateY: (-side / 30) * progress},
    ],
  }
}
