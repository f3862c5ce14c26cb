/*
 * Draws the open wardrobe first, then its shelves, and then a hinged door that covers part of
 * them. The second door, the screws and the tool come last, in front. One wood colour, shaded
 * differently, serves the body, the inside and both doors.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A wardrobe half put together, with a door that waits on the floor. */
export const furniture: Scene = ({pick, random}) => {
  const wood = pick('#e9e4da', '#c79f73', '#8d6b54', '#b9c2c4')
  const wall = pick('#c9d4cf', '#ddd2c4', '#c7cbd8')
  const inside = shade(wood, -0.28)
  // Takes the top edge. The shadow begins right under the board, 22 lower, and both stay within
  // the inside, which spans 240 to 780.
  const shelf = (y: number) =>
    flat(shape(`M250 ${y}H770V${y + 22}H250Z`), shade(wood, 0.1)) + shadow(box(256, y + 22, 508, 26), 0.3)
  const screws = times(9, () => {
    const x = 120 + random() * 560
    const y = 1115 + random() * 70
    return lit(disc(x, y, 9), '#8f9498', 'ball') + stroke(`M${x + 8} ${y + 3}l22 7`, '#8f9498', 6)
  })

  // The first door turns about its lower right corner, so its top swings out most. The loose one
  // leans 9 degrees about the middle of its lower edge.
  return [
    flat(box(-300, -300, 1800, 1350), wall),
    flat(box(-300, 1010, 1800, 32), '#f3f1ec'),
    flat(box(-300, 1040, 1800, 500), '#a98963'),
    times(5, index => stroke(`M-300 ${1090 + index * 70}H1500`, '#8b6d4c', 4, 0.6)),
    shadow(box(230, 130, 640, 960, 8), 0.45),
    lit(box(200, 100, 620, 980, 6), wood, 'side'),
    flat(box(240, 140, 540, 890), inside),
    flat(shape('M240 140H780L740 190H280Z'), shade(wood, -0.45)),
    shelf(360),
    shelf(590),
    shelf(800),
    turned(
      shadow(box(480, 150, 320, 880, 6), 0.4) +
        lit(box(500, 132, 300, 890, 6), shade(wood, 0.12), 'side') +
        lit(box(520, 540, 18, 120, 9), '#9a9fa3', 'tube'),
      pick(4, 7, 5),
      800,
      1020,
    ),
    turned(
      shadow(box(890, 230, 300, 860, 6)) + lit(box(900, 210, 280, 860, 6), shade(wood, -0.08), 'top'),
      9,
      1040,
      1070,
    ),
    screws,
    turned(
      lit(box(250, 1200, 170, 48, 22), pick('#e2622b', '#2f7cb5'), 'bar') +
        lit(box(420, 1216, 210, 14, 3), '#b5babd', 'bar'),
      -8,
      400,
      1200,
    ),
  ].join('')
}
