/*
 * Builds one SVG string from back to front: tiled wall, floor, machine, drum, water. The puddle
 * has to stay near the end, because it is half transparent and lies over the foot of the machine,
 * which reaches down to y = 1080.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, tileAt, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A washing machine that stands in its own puddle. */
export const appliance: Scene = ({pick, random}) => {
  const body = pick('#f2f2ef', '#d9dcde', '#f2f2ef')
  const tile = pick('#a9c0bd', '#c9b9a4', '#9fb0c4')
  const laundry = pick('#c4563f', '#4a7ab0', '#d9b24c')
  // Ten tiles to a row, six rows. Index 23 is column 3 of row 2, at x = 3 * 180 - 280 = 260 and y
  // = 100. A step of 180 for a size of 174 leaves gaps, where the darker wall behind shows as
  // joints. Each tile differs from the base shade by at most 0.05.
  const tiles = times(60, index =>
    tileAt(
      (index % 10) * 180 - 280,
      Math.floor(index / 10) * 180 - 260,
      174,
      shade(tile, (random() - 0.5) * 0.1),
    ),
  )

  // The floor lines start 220 apart at the wall and end 360 apart in front, which gives the floor
  // its depth.
  return [
    flat(box(-300, -300, 1800, 1400), shade(tile, -0.35)),
    tiles,
    flat(box(-300, 950, 1800, 600), '#8c8780'),
    times(8, index => stroke(`M${index * 220 - 200} 950L${index * 360 - 700} 1500`, '#6f6a64', 5)),
    shadow(box(190, 190, 850, 920, 20), 0.5),
    lit(box(200, 130, 800, 950, 22), body, 'side'),
    flat(box(200, 130, 800, 150, 22), shade(body, -0.06)),
    stroke('M200 282H1000', shade(body, -0.3), 5),
    lit(box(236, 165, 240, 86, 10), shade(body, 0.3)),
    lit(disc(600, 206, 46), '#c9ccce', 'ball'),
    stroke('M600 206v-36', '#55595c', 8),
    flat(box(720, 176, 150, 60, 8), '#1f2b2b'),
    stroke(pick('M745 192h30v28h-30M800 192h34v28', 'M750 190v30M790 190h30v30h-30'), '#7df0c0', 6),
    flat(disc(915, 190, 10) + disc(915, 222, 10), '#8f9498'),
    shadow(disc(604, 660, 310), 0.3),
    lit(disc(600, 650, 300), '#c4c8cb', 'ball'),
    lit(disc(600, 650, 245), '#50565a', 'ball'),
    flat(disc(600, 650, 222), '#1d2326'),
    lit(
      shape('M395 700Q470 610 560 690Q640 600 720 680Q790 660 806 720Q760 868 600 870Q440 868 395 700Z'),
      laundry,
      'ball',
    ),
    flat(shape('M470 740Q560 690 640 780Q560 850 480 830Z'), '#f0ebe0', 0.9),
    flat(shape('M430 560Q510 440 660 452Q520 500 470 640Z'), '#ffffff', 0.28),
    lit(box(875, 600, 36, 110, 14), '#8f9498', 'tube'),
    lit(box(240, 985, 170, 62, 8), shade(body, -0.08)),
    flat(
      shape(
        'M60 1120Q200 1060 420 1086Q700 1050 980 1090Q1190 1110 1100 1180Q860 1230 560 1196Q180 1220 60 1120Z',
      ),
      '#cfe2ea',
      0.55,
    ),
    stroke('M200 1120Q420 1090 640 1128', '#ffffff', 8, 0.7),
  ].join('')
}
