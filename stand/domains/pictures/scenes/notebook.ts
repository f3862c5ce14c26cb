/*
 * Draws an open squared exercise book with scribbled writing, a figure and red marks, and a pencil
 * beside it. Paper, ink and marks share one set of page coordinates and turn together, so nothing
 * slides off the lines. The pencil has its own turn.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/**
 * Each entry is a complete path in page coordinates, kept in the upper left page. It has to end
 * above y 520, where the writing starts.
 */
const FIGURES = [
  'M150 420H470L250 190ZM250 190V420M250 395H275V420',
  'M310 300m-120 0a120 120 0 1 0 240 0a120 120 0 1 0 -240 0M190 300H430M310 300L394 216',
  'M170 440V190M150 420H470M180 400Q260 160 330 330T460 230',
  'M170 420H390V260H170ZM170 260L250 190H470L390 260M470 190V350L390 420',
] as const

/** An exercise book on a desk: a problem with its drawing, and the teacher's marks. */
export const notebook: Scene = ({pick, random}) => {
  const desk = pick('#c9a878', '#a97e55', '#dcd3c5')
  const ink = pick('#2f4f9e', '#3a3f8f', '#2b2f38')
  const cell = 27

  // Makes a row of small waves, one per full 16 units, and drops the remainder: a width of 300
  // gives 18 waves. The t command mirrors the first curve, so each wave rises and then dips.
  const words = (x: number, y: number, width: number) =>
    times(Math.floor(width / 16), index =>
      stroke(`M${x + index * 16} ${y}q4 -${8 + random() * 14} 8 0t7 ${random() * 4 - 2}`, ink, 3.4),
    )
  // Twenty columns of 27 fill the page width of 540 exactly.
  const page = (x: number) =>
    flat(box(x, 130, 540, 860), '#fdfcf6') +
    times(20, index => stroke(`M${x + index * cell} 130V990`, '#9fc0dc', 1.4, 0.7)) +
    times(32, index => stroke(`M${x} ${136 + index * cell}H${x + 540}`, '#9fc0dc', 1.4, 0.7))
  const figure = pick(...FIGURES)

  // Row widths are bounded by the red margins: the left rows start at 90 and stay under 510,
  // before the margin at 520. The right ones stay under 1060, before 1070.
  return [
    flat(box(-300, -300, 1800, 1800), desk),
    times(26, index =>
      stroke(`M-300 ${-280 + index * 70}q900 ${random() * 40 - 20} 1800 0`, shade(desk, -0.25), 3, 0.4),
    ),
    turned(
      shadow(box(60, 130, 1080, 860, 8)) +
        page(60) +
        page(600) +
        lit(box(570, 130, 60, 860), '#fdfcf6', 'tube') +
        stroke('M520 130V990M1070 130V990', '#e48a8a', 2, 0.8) +
        stroke(figure, ink, 5) +
        times(12, row => words(90, 520 + row * 36, 240 + random() * 180)) +
        times(15, row => words(650, 200 + row * 40, 220 + random() * 190)) +
        stroke('M650 830h180', '#d2383f', 5) +
        stroke('M880 760l26 34l70 -96', '#d2383f', 9) +
        stroke(`M${700 + random() * 60} 380q90 -60 220 0t-60 40`, '#d2383f', 4, 0.8),
      pick(-6, 3, 8),
      600,
      560,
    ),
    turned(
      shadow(box(860, 1010, 420, 26, 12)) +
        lit(box(860, 1000, 330, 26, 4), pick('#e2a33a', '#3f7fbf', '#c4483f'), 'bar') +
        lit(shape('M860 1000v26L812 1013Z'), '#e8cda4', 'bar') +
        flat(disc(818, 1013, 7, 4), '#2b2f38'),
      pick(-14, -28, 9),
      1000,
      1010,
    ),
  ].join('')
}
