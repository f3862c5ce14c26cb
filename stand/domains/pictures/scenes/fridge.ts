/*
 * Draws a kitchen, then the fridge over it, then notes and a puddle. The seam at y = 700 divides
 * the two doors, and each handle keeps to its own side of it.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A fridge in a kitchen, with notes under magnets on its door. */
export const fridge: Scene = ({pick, random}) => {
  const body = pick('#f2f2ef', '#c9cdd0', '#e8e0cf')
  const cupboards = pick('#7f9a8c', '#b98a5e', '#6f7f9c')
  // Two columns and two rows, each note shifted by up to 30. They can't touch: a left note ends at
  // 520 + 30 + 100 = 650 at most, and the right ones start at 670.
  const notes = times(4, index => {
    const [x, y] = [
      520 + (index % 2) * 150 + random() * 30,
      190 + Math.floor(index / 2) * 170 + random() * 30,
    ]
    return (
      flat(box(x, y, 100, 120, 4), pick('#fbf3c4', '#ffffff', '#d6e8f2')) +
      lit(disc(x + 50, y, 16), '#c4563f', 'ball')
    )
  })

  return [
    flat(box(-300, -300, 1800, 1400), pick('#e4dccd', '#cfd8d8')),
    flat(box(-300, 1020, 1800, 600), '#9a8468'),
    lit(box(-300, 660, 620, 400) + box(-300, 40, 620, 330) + box(880, 660, 620, 400), cupboards),
    flat(box(-300, 630, 630, 34, 6) + box(870, 630, 630, 34, 6), '#4a4540'),
    stroke('M60 680V1050M60 50V360M1140 680V1050', shade(cupboards, -0.4), 6),
    shadow(box(360, 110, 500, 1010, 24), 0.45),
    lit(box(350, 70, 500, 1040, 28), body, 'side'),
    stroke('M352 700H848', shade(body, -0.45), 10),
    lit(box(392, 420, 24, 230, 12) + box(392, 750, 24, 170, 12), '#8f9498', 'tube'),
    notes,
    flat(shape('M380 1130Q560 1096 760 1120Q860 1160 700 1186Q440 1200 380 1130Z'), '#cfe2ea', 0.55),
  ].join('')
}
