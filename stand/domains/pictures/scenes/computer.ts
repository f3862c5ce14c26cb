/*
 * Draws a desk with a monitor, a keyboard and a few things around them. Order hides loose ends
 * here: the books reach down to between y = 900 and 970, and the desk that follows covers them
 * from 890. What is on the screen comes after the monitor, with a pale glare over it.
 */
import {box, disc, flat, lit, pipe, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A computer on a desk that shows an error and nothing else. */
export const computer: Scene = ({pick, random}) => {
  const wall = pick('#c9c3b8', '#b9c6c9', '#d5c4ac')
  const desk = pick('#a87c52', '#d8d2c6', '#6f5543')
  const screen = pick('#1f5fae', '#101418', '#1f5fae')
  // Fourteen keys to a row, four rows. Each row starts 7 further left, to follow the slanted side
  // of the keyboard. Index 30 is column 2 of row 2, at x = 330 + 76 - 14 = 392 and y = 1053.
  const keys = times(56, index =>
    lit(
      box(330 + (index % 14) * 38 - Math.floor(index / 14) * 7, 985 + Math.floor(index / 14) * 34, 32, 27, 5),
      '#3a3e42',
    ),
  )
  // Six lines in one path, each opened by its own M. The longest reach x = 860, where the pale
  // square drawn after them covers their ends.
  const message = times(6, index => `M300 ${440 + index * 42}h${180 + random() * 380}`)
  const books = times(4, index =>
    lit(
      box(1080 + index * 52, 640 - random() * 70, 46, 330, 4),
      pick('#b5503f', '#d9b45b', '#4f7a83', '#e6e0d2'),
      'tube',
    ),
  )

  // The pattern in that square has 30 cells, six to a row. A cell gets the colour of the screen
  // and a width of 16, or a width of 0, which leaves it blank.
  return [
    flat(box(-300, -300, 1800, 1300), wall),
    lit(box(-120, 60, 210, 270), '#f1e6a8') + lit(box(-70, 130, 200, 200), '#f0b9b0'),
    books,
    lit(box(-300, 890, 1800, 700), desk),
    times(6, index =>
      stroke(`M-300 ${930 + index * 70}q900 ${random() * 20} 1800 0`, shade(desk, -0.2), 5, 0.4),
    ),
    shadow(disc(600, 925, 230, 28)),
    lit(shape('M540 770H660L680 900H520Z'), '#2a2d30', 'tube') + lit(disc(600, 910, 190, 24), '#2a2d30'),
    shadow(box(170, 150, 880, 640, 20), 0.35),
    lit(box(160, 130, 880, 640, 22), '#222528'),
    flat(box(188, 158, 824, 560, 4), screen),
    stroke('M312 240v2M312 310v2', '#eef4fb', 26) + stroke('M410 215Q356 274 410 334', '#eef4fb', 18),
    stroke(message, '#dfe9f5', 12, 0.85),
    flat(box(830, 520, 130, 130, 4), '#eef4fb'),
    times(30, index =>
      flat(
        box(842 + (index % 6) * 18, 532 + Math.floor(index / 6) * 22, random() > 0.45 ? 16 : 0, 18),
        screen,
      ),
    ),
    flat(shape('M188 158H620L300 718H188Z'), '#ffffff', 0.09),
    shadow(shape('M300 975H880L910 1130H270Z')),
    lit(shape('M305 965H875L905 1128H272Z'), '#1f2225'),
    keys,
    pipe('M1010 1010Q1080 900 980 860', '#2a2d30', 8),
    shadow(disc(1000, 1070, 52, 72)) + lit(disc(996, 1060, 50, 72), '#2f3336', 'ball'),
    shadow(disc(110, 1080, 96, 26)),
    lit(box(30, 930, 150, 156, 20), pick('#d9583c', '#e9e4d8', '#4a7f74'), 'tube') +
      flat(disc(105, 936, 72, 16), '#3a2418'),
    stroke('M30 970q-62 6 -50 60q10 40 52 30', '#d8d0c2', 18),
  ].join('')
}
