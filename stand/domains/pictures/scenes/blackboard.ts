/*
 * Draws a wall, a board and then the chalk, with one large figure on the left and rows of signs on
 * the right. The faint wide smears come before the writing, so they look like an earlier wipe and
 * don't blur the signs.
 */
import {box, disc, flat, lit, pipe, shade, shadow, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/**
 * Starts at 0 0 with y going up into negative numbers, as the figures do. The translate in the
 * scene moves that corner to 110 700, so the tip of the upright axis lands at y = 340.
 */
const AXES = 'M0 0V-360M0 0H420M-12 -336L0 -360L12 -336M396 -12L420 0L396 12'

/** Each begins at the lower left of the board, and goes to the right and up. */
const DRAWINGS = [
  `${AXES}M20 -20Q110 -420 200 -180T400 -300`,
  'M20 0H400L140 -330ZM140 -330V0M140 -30H170V0',
  'M210 -170m-165 0a165 165 0 1 0 330 0a165 165 0 1 0 -330 0M45 -170H375M210 -170L330 -284V-170',
] as const

/** Someone has just finished a proof in chalk. */
export const blackboard: Scene = ({pick, random}) => {
  const board = pick('#2f5a4a', '#31404d', '#2d4f3c')
  const wall = pick('#d8d2c4', '#cfd8dc', '#e2d5c0')
  const chalk = pick('#f4f2e6', '#f7e9b0')
  const drawing = pick(...DRAWINGS)

  /** Letters and signs as they look from some steps away. */
  const line = (x: number, y: number, signs: number) =>
    times(signs, index => {
      const left = x + index * 44
      // Each sign is a relative path that continues from the M below. No sign is wider than about
      // 24, so a step of 44 keeps neighbours apart. A right-hand row has 6 to 11 signs, and the
      // last starts at 640 + 10 * 44 = 1080 at most.
      const sign = pick(
        'l12 -34l12 34m-20 -12h16',
        'm0 -30l22 30m0 -30l-22 30',
        'm0 -20h24m-24 12h24',
        'm12 -32v34m-12 -16h24',
        'm20 -30q-24 -4 -18 14t18 14',
      )
      return stroke(`M${left} ${y + random() * 6}${sign}`, chalk, 5, 0.9)
    })

  return [
    flat(box(-300, -300, 1800, 1800), wall),
    shadow(box(-40, 70, 1280, 860, 10)),
    lit(box(-50, 60, 1300, 870, 12), pick('#a9825a', '#c4c7c9')),
    flat(box(-20, 90, 1240, 810), board),
    times(14, () =>
      stroke(`M${random() * 1100} ${120 + random() * 700}q90 -40 220 ${random() * 60}`, '#ffffff', 46, 0.035),
    ),
    `<g transform="translate(110 700)">${stroke(drawing, chalk, 7, 0.95)}</g>`,
    line(90, 220, 10),
    times(5, row => line(640, 260 + row * 92, 6 + Math.round(random() * 5))),
    stroke('M636 730h300v-66h-300Z', pick('#f0a8a0', '#a8d4f0'), 6, 0.9),
    lit(box(-50, 920, 1300, 46, 6), shade(board, 0.5), 'bar'),
    times(3, index =>
      pipe(`M${240 + index * 130} 912l56 ${4 - index * 3}`, pick('#ffffff', '#f7d98a', '#f0b0a8'), 16),
    ),
    shadow(disc(880, 916, 70, 8)) + lit(box(810, 880, 140, 40, 6), '#6b4a34', 'bar'),
  ].join('')
}
