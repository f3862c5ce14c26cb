/*
 * Draws a room, a hanger and a dress, then the tools of the alteration on top. Dots and folds are
 * made as loose markup first and put on the dress through within. The sash follows them and hides
 * the upper ends of the folds.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times, turned, within} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/**
 * Kept as markup because it serves twice, as the painted dress and as the outline given to within.
 * The dots are scattered over a plain rectangle that is wider than the waist.
 */
const DRESS = shape(
  'M450 250Q500 250 520 240Q540 360 600 370Q660 360 680 240Q700 250 750 250Q770 380 760 460Q720 560 734 650Q900 880 970 1120Q600 1200 230 1120Q300 880 466 650Q480 560 440 460Q430 380 450 250Z',
)

/** A dress on a hanger that is being taken in, with pins and a tape measure. */
export const clothes: Scene = ({pick, random}) => {
  const cloth = pick('#8a2f3f', '#2f4f7a', '#c99a4b', '#5a7a5f', '#6f4f80')
  const wall = pick('#ddd5c8', '#cdd5d2', '#d8cbd0')
  const dots = times(70, () =>
    flat(disc(330 + random() * 540, 420 + random() * 680, 9), shade(cloth, 0.7), 0.75),
  )
  // Folds start 34 apart at the waist and end 84 apart at the hem, so they fan out: the first goes
  // from 460 to 270, the last from 732 to 942. Light and dark ones alternate.
  const folds = times(9, index => {
    const x = 460 + index * 34
    const end = 270 + index * 84
    return stroke(
      `M${x} 660Q${(x + end) / 2 + random() * 30} 860 ${end} 1130`,
      shade(cloth, index % 2 ? 0.25 : -0.45),
      16,
      0.35,
    )
  })
  const pins = times(7, index => {
    const y = 470 + index * 34
    return (
      stroke(`M${716 - index * 4} ${y}l46 10`, '#c9ccd0', 5) +
      lit(disc(714 - index * 4, y, 9), pick('#f2c14e', '#e4593f', '#ffffff'), 'ball')
    )
  })
  // One path is drawn three times: a dark band of 34, a yellow one of 28 that leaves an edge of 3
  // on both sides, and dashes of 4 with gaps of 20 as the marks.
  const tape = 'M395 300Q350 520 410 700Q480 900 380 1090'

  return [
    flat(box(-300, -300, 1800, 1800), wall),
    lit(box(920, -300, 400, 1500), shade(wall, 0.15), 'side') +
      stroke('M960 -300V1200M1280 -300V1200', shade(wall, -0.2), 8),
    lit(disc(1000, 560, 22), '#b99a5a', 'ball'),
    flat(box(-300, 1190, 1800, 400), '#9a7650'),
    stroke('M600 190V120Q600 70 640 70Q684 70 676 110', '#8f9498', 14),
    shadow(shape('M470 270L600 330L730 270L800 420L740 640L1000 1150H240L490 640L430 420Z'), 0.35),
    lit(
      shape('M330 300Q580 170 600 170Q620 170 870 300L860 330Q620 230 600 230Q580 230 340 330Z'),
      '#a87646',
      'bar',
    ),
    lit(DRESS, cloth, 'side'),
    within('dress', DRESS, dots + folds),
    lit(shape('M462 640Q600 680 738 640L742 690Q600 730 458 690Z'), shade(cloth, -0.35), 'bar'),
    pins,
    stroke(tape, '#b98f1f', 34),
    stroke(tape, '#f4d54a', 28),
    `<path d="${tape}" fill="none" stroke="#3a3320" stroke-width="16" stroke-dasharray="4 20"/>`,
    turned(
      lit(disc(150, 900, 90, 58), '#c4473f', 'ball') +
        times(9, index => stroke(`M${90 + index * 15} ${880 - (index % 3) * 14}v-50`, '#d5d8da', 4)),
      random() * 20 - 10,
      150,
      900,
    ),
  ].join('')
}
