/*
 * Draws a cat facing the viewer on a sofa. One picked fur colour yields the darker and lighter
 * tones, so markings, paws and muzzle suit any coat. Art handed to both is given for the left
 * half, below x 600, which is the cat's middle line. Layers run from the sofa through tail, body
 * and ears to the head and face.
 */
import {both, box, disc, flat, lit, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A cat on a sofa that looks into the camera. */
export const pet: Scene = ({pick, random}) => {
  const fur = pick('#d58a45', '#8f8a86', '#3a3634', '#e6d6bf')
  const sofa = pick('#6f8a8c', '#a8705a', '#7a7f9c')
  const eyes = pick('#9fbf4a', '#e0a93a', '#6fb0c4')
  const dark = shade(fur, -0.45)
  const light = shade(fur, 0.6)
  const hairs = times(150, () => {
    const angle = random() * Math.PI * 2
    // Separate random factors for x and y keep the hair's root inside an ellipse of 250 by 270
    // around (600, 880), and gather more of them near the centre. The chest, paws and head are
    // drawn later and hide those that fall beneath them.
    const x = 600 + Math.cos(angle) * 250 * random()
    const y = 880 + Math.sin(angle) * 270 * random()
    return stroke(
      `M${x} ${y}q${random() * 12 - 6} 20 ${random() * 20 - 10} 44`,
      shade(fur, random() * 0.5 - 0.3),
      5,
      0.5,
    )
  })
  // Four stacked discs form the eye: dark rim, coloured iris, narrow pupil and gleam. The order
  // matters, since the rim is the largest and would hide the rest.
  const eye =
    flat(disc(492, 500, 58, 50), '#201a16') +
    lit(disc(492, 500, 50, 44), eyes, 'ball') +
    flat(disc(494, 500, 15, 38), '#14100e') +
    flat(disc(478, 482, 11), '#ffffff', 0.95)

  // The tail is stroked at 92 in the dark tone and again at 76 in fur, which leaves a dark edge of
  // about 8 on either side. Ears precede the head so that its disc covers their roots.
  return [
    flat(box(-300, -300, 1800, 900), pick('#d9cfc0', '#c4cdd0')),
    lit(box(-300, 230, 1800, 1300, 60), sofa),
    lit(box(-260, 820, 820, 700, 60) + box(580, 820, 900, 700, 60), shade(sofa, 0.12)),
    stroke('M880 1120Q1130 1130 1110 930Q1090 830 1010 870', dark, 92) +
      stroke('M880 1116Q1126 1126 1106 930Q1088 836 1012 872', fur, 76),
    shadow(disc(600, 1160, 330, 34), 0.5),
    lit(
      shape('M600 620Q800 640 860 900Q900 1130 820 1170H380Q300 1130 340 900Q400 640 600 620Z'),
      fur,
      'ball',
    ),
    hairs,
    lit(shape('M500 700Q600 770 700 700Q720 900 600 960Q480 900 500 700Z'), light, 'ball'),
    both(
      lit(box(470, 900, 110, 270, 55), fur, 'tube') +
        lit(disc(520, 1150, 76, 42), light, 'ball') +
        stroke('M496 1144v24M534 1146v24', dark, 6),
    ),
    both(
      lit(shape('M360 420Q330 230 372 190Q470 230 540 330Z'), fur, 'side') +
        lit(shape('M392 380Q372 280 390 246Q450 280 490 334Z'), '#d99a90'),
    ),
    lit(disc(600, 490, 268, 228), fur, 'ball'),
    stroke(
      'M600 290v80M540 300l14 66M660 300l-14 66M352 520l70 10M350 580l74 -8M848 520l-70 10M850 580l-74 -8',
      dark,
      20,
      0.65,
    ),
    both(eye),
    lit(disc(545, 620, 78, 58) + disc(655, 620, 78, 58), light, 'ball'),
    lit(shape('M562 566H638Q620 612 600 616Q580 612 562 566Z'), '#c9776f', 'ball'),
    stroke('M600 616v26q-22 34 -54 20M600 642q22 34 54 20', '#4a2f28', 8),
    both(
      stroke('M520 620Q400 590 270 600M520 636Q400 640 280 680M520 606Q420 550 300 530', '#fbf7f0', 4, 0.9),
    ),
  ].join('')
}
