/*
 * Draws the back of a head of hair against a mirror, with lamps and bottles around it. The chosen
 * length sets both the dark silhouette and the tips of the strands laid over it, so the two stay
 * matched. Faint white arcs come last and put a sheen across the strands.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** Long hair from behind, in a salon chair before a mirror. */
export const hair: Scene = ({pick, random}) => {
  const colour = pick('#4a2f22', '#b98a4e', '#7a3b22', '#2a2320', '#d3b07a')
  const length = pick(1130, 980, 860)
  const lamps = times(
    10,
    index =>
      flat(disc(index * 150 - 80, 90, 34), '#fff2cf', 0.95) +
      flat(disc(index * 150 - 80, 90, 62), '#fff2cf', 0.25),
  )
  const strands = times(170, index => {
    // Runs from -0.5 at the left to just under 0.5 at the right. Its sign spreads the strands
    // sideways, and its absolute value lowers the roots and shortens the tips at the edges. At
    // index 0 the root is at x 515, y 225, and the tip lies near x 320.
    const side = index / 170 - 0.5
    const end = 600 + side * 560 + (random() - 0.5) * 50
    const start = 600 + side * 170
    const bulge = 600 + side * 640 + (random() - 0.5) * 40
    return stroke(
      `M${start} ${190 + Math.abs(side) * 70}C${bulge} ${250 + Math.abs(side) * 130} ${bulge + side * 60} ${length - 420} ${end} ${length - Math.abs(side) * 90 + random() * 40}`,
      shade(colour, (random() - 0.45) * 0.55),
      6 + random() * 9,
      0.75,
    )
  })

  // The silhouette must precede the strands, since it fills the gaps between them with a darker
  // tone.
  return [
    flat(box(-300, -300, 1800, 1800), pick('#8d9a9c', '#a5958a', '#8a8d9e')),
    lit(box(-120, 20, 1440, 780, 20), '#c8d3d5', 'side'),
    flat(shape('M100 800L480 20H640L230 800Z'), '#ffffff', 0.22),
    lamps,
    flat(box(-300, 800, 1800, 50), '#5f5248'),
    times(5, index =>
      lit(
        box(-140 + index * 70 + (index > 2 ? 1000 : 0), 660 - random() * 60, 48, 200, 12),
        pick('#d8a7a0', '#e9e4da', '#4d6a70'),
        'tube',
      ),
    ),
    shadow(shape('M130 1500Q150 960 430 900H770Q1050 960 1070 1500Z'), 0.4),
    lit(
      shape('M130 1600Q150 930 430 880H770Q1050 930 1070 1600Z'),
      pick('#26282b', '#6d4c5a', '#3f5a63'),
      'side',
    ),
    lit(shape('M520 640H680V920Q600 960 520 920Z'), '#dba888', 'tube'),
    lit(
      shape(
        `M600 160Q880 170 890 480Q900 ${length - 260} 880 ${length - 60}Q600 ${length + 60} 320 ${length - 60}Q300 ${length - 260} 310 480Q320 170 600 160Z`,
      ),
      shade(colour, -0.3),
      'ball',
    ),
    strands,
    times(5, index => stroke('M400 430Q600 350 800 430', '#ffffff', 30 + index * 34, 0.035)),
  ].join('')
}
