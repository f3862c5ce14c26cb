/*
 * Draws a stack of books on a desk, with either a globe or a lamp beside it. The stack is built
 * from the desk upwards, and each book starts where the one below it ended. Both side objects are
 * made on every run, but one of them goes into the picture, in front of the books.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A pile of textbooks on a desk, with a globe or a lamp beside it. */
export const textbooks: Scene = ({pick, random}) => {
  const wall = pick('#cdd6c8', '#d9cfc0', '#c3ccd8')
  const desk = pick('#b58a5c', '#8b6346', '#d8cdbd')
  const colours = ['#3f6ea3', '#b5483f', '#4f8a5a', '#d29a35', '#6b5a94', '#2f7f86']
  const first = Math.floor(random() * colours.length)

  // Shared by the book callbacks and lowered by each, so they must run in order. It starts at the
  // desk's edge: heights of 60 and 80 give tops of 880 and 800.
  let top = 940
  const books = times(5 + Math.floor(random() * 3), index => {
    // The random start and the modulo step through the palette, so neighbours differ in colour.
    // With seven books, the last repeats the first.
    const colour = colours[(first + index) % colours.length] ?? '#3f6ea3'
    const [height, width, x] = [58 + random() * 44, 470 + random() * 130, 170 + random() * 70]
    top -= height
    return (
      shadow(box(x, top + height - 8, width, 8), 0.3) +
      lit(box(x, top, width, height, 8), colour, 'bar') +
      flat(box(x + width - 26, top + 8, 26, height - 16), '#f3ecdb') +
      flat(box(x + 60, top + height * 0.3, 150 + random() * 120, height * 0.16), '#ffffff', 0.85) +
      flat(box(x + 60, top + height * 0.58, 90, height * 0.1), '#ffffff', 0.6) +
      stroke(`M${x + 28} ${top + 4}v${height - 8}`, shade(colour, -0.4), 6)
    )
  })

  const globe =
    shadow(disc(930, 945, 130, 16)) +
    lit(disc(930, 930, 110, 20), '#5a4632') +
    lit(box(918, 850, 24, 80), '#7a5f43', 'tube') +
    stroke('M800 560A190 190 0 0 0 1000 870', '#c9a24a', 14) +
    lit(disc(930, 690, 165), '#5f9fc9', 'ball') +
    flat(
      shape('M840 620q50 -70 110 -40t30 70t-70 40t-70 -70ZM900 760q60 -20 90 20t-50 50t-40 -70Z'),
      '#7fae62',
    )
  const lamp =
    shadow(disc(950, 945, 130, 16)) +
    lit(disc(950, 930, 115, 20), '#33363a') +
    stroke('M950 925L860 640L1000 420', '#4a4f55', 20) +
    flat(shape('M900 470L640 900H1120L1010 440Z'), '#fff0b8', 0.25) +
    lit(shape('M890 400Q960 310 1050 380L1060 470L880 500Z'), pick('#c4483f', '#3f7f6b', '#e0b040'), 'ball')

  return [
    flat(box(-300, -300, 1800, 1260), wall),
    flat(box(-300, 940, 1800, 600), desk),
    times(6, index => stroke(`M-300 ${980 + index * 60}H1500`, shade(desk, -0.25), 4, 0.5)),
    books,
    pick(globe, lamp),
  ].join('')
}
