/*
 * Draws a living room from the wall forward to the things on the rug. Small helpers build the
 * cushions and framed pictures, which vary by position, size and colour. The sofa colour also
 * tints the pictures, which ties the room together. The lamp's glow lies under its pole, and the
 * shade comes last to cover the pole's top.
 */
import {box, disc, flat, lit, pipe, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A living room with a sofa, a lamp and things that lie about. */
export const room: Scene = ({pick, random}) => {
  const wall = pick('#cfd9d4', '#e0d3bf', '#c4cbdb', '#d9c4bb')
  const sofa = pick('#5d7f8c', '#b57a52', '#7f8a5f', '#8c6f86')
  const rug = pick('#d8c6a2', '#b8574a', '#8fa5b5')
  // Tilts up to 12 degrees either way about (x + 85, 670), the middle of the cushion, so it stays
  // in its place on the sofa.
  const cushion = (x: number, colour: string) =>
    turned(lit(box(x, 590, 170, 160, 40), colour, 'ball'), random() * 24 - 12, x + 85, 670)
  // The hill line starts at the inner left corner, and its steps add up to the inner width and to
  // no net height. For width 250 they are 75, 62.5 and 68.5, together 206, which is 250 less two
  // borders of 22. A width under about 98 would make the last step run backwards.
  const picture = (x: number, y: number, width: number, height: number) =>
    shadow(box(x + 10, y + 14, width, height), 0.25) +
    lit(box(x, y, width, height), '#f6f3ec') +
    flat(box(x + 22, y + 22, width - 44, height - 44), pick('#7fa39c', '#d9a566', '#a3b0cf')) +
    flat(
      shape(
        `M${x + 22} ${y + height - 22}l${width * 0.3} -${height * 0.4}l${width * 0.25} ${height * 0.2}l${width * 0.45 - 44} -${height * 0.1}v${height * 0.3}Z`,
      ),
      shade(sofa, -0.2),
      0.8,
    )

  return [
    flat(box(-300, -300, 1800, 1200), wall),
    flat(box(-300, 850, 1800, 30), '#f5f2eb'),
    flat(box(-300, 880, 1800, 620), '#b08a62'),
    times(9, index => stroke(`M${index * 200 - 160} 880L${index * 300 - 560} 1500`, '#93704d', 4, 0.7)),
    picture(210, 150, 250, 320),
    picture(500, 210, 190, 240),
    flat(shape('M70 1010H1060L1240 1180H-100Z'), rug),
    times(12, index =>
      stroke(`M${90 + index * 84} 1010L${-60 + index * 112} 1180`, shade(rug, -0.25), 10, 0.5),
    ),
    shadow(box(90, 930, 880, 60, 30), 0.5),
    lit(box(110, 500, 800, 400, 60), shade(sofa, -0.08)),
    lit(box(160, 720, 350, 150, 34) + box(515, 720, 350, 150, 34), shade(sofa, 0.14)),
    lit(box(70, 620, 130, 330, 50) + box(830, 620, 130, 330, 50), sofa, 'side'),
    lit(box(140, 860, 750, 90, 16), shade(sofa, -0.12)),
    cushion(215, pick('#e9c46a', '#efe7da')),
    cushion(640, pick('#d98b6a', '#a8c0b8')),
    flat(disc(1080, 470, 260, 300), '#ffeab0', 0.22),
    pipe('M1080 480V1000', '#4a4541', 16),
    shadow(disc(1080, 1006, 96, 18)),
    lit(disc(1080, 1000, 90, 18), '#4a4541'),
    lit(shape('M1000 300H1160L1210 500H950Z'), '#f7e3b4', 'tube'),
    turned(
      shadow(box(420, 1080, 210, 50, 6)) +
        lit(box(410, 1060, 210, 54, 4), '#a5483b', 'bar') +
        lit(box(424, 1026, 180, 40, 4), '#e4dfd3', 'bar'),
      random() * 20 - 10,
      500,
      1080,
    ),
    lit(disc(760, 1100, 52), pick('#e08a3c', '#5a93c4'), 'ball'),
  ].join('')
}
