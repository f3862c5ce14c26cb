/*
 * Sets a car before a block of flats. The bushes come before the low wall, which hides their feet,
 * and the wheels come last, over the lower edge of the body. The dent and scratches follow the
 * paint and the door lines, or those would cover them.
 */
import {box, disc, flat, foliage, lit, moved, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

const BODY =
  'M60 820Q50 700 130 670L300 640Q420 500 520 490H800Q910 500 1010 640L1120 670Q1160 700 1150 820Q1150 850 1110 850H100Q60 850 60 820Z'

/** A car in a yard, with a dent and scratches on its doors. */
export const car: Scene = ({pick, random}) => {
  const paint = pick('#b23a32', '#3c6a9c', '#d9dbd9', '#5d6f5c', '#2f3437')
  const block = pick('#c9b59b', '#b3b8bb', '#c7a58d')
  // Nine windows to a row, four rows: index 20 is column 2 of row 2, at x = 120 and y = 80. A draw
  // above 0.8 lights the window. The lines between storeys are spaced by the same 170, so a change
  // to one needs the other.
  const panes = times(36, index =>
    lit(
      box((index % 9) * 190 - 260, Math.floor(index / 9) * 170 - 260, 96, 106),
      random() > 0.8 ? '#e9d59a' : '#7c909c',
    ),
  )
  // The dark disc sits 10 higher and is larger than the tyre, so it reads as the arch. One spoke
  // is drawn upright and repeated every 72 degrees round the hub at y = 850.
  const wheel = (x: number) =>
    flat(disc(x, 840, 116), '#16181a') +
    lit(disc(x, 850, 98), '#2a2d2f', 'ball') +
    lit(disc(x, 850, 62), '#c3c7ca', 'ball') +
    times(
      5,
      index =>
        `<g transform="rotate(${index * 72} ${x} 850)">${flat(shape(`M${x - 9} 842L${x - 17} 800h34L${x + 9} 842Z`), '#3b3f42')}</g>`,
    )
  const bush = (x: number) => foliage(x, 600, 190, 80, '#5d7d46', random)

  // The dent is drawn round 0 0 and then moved, so one choice of x puts it on either the left or
  // the right door.
  return [
    flat(box(-300, -300, 1800, 1000), block),
    panes,
    times(4, index => stroke(`M-300 ${index * 170 - 110}H1500`, shade(block, -0.2), 5)),
    bush(-120),
    bush(1270),
    flat(box(-300, 640, 1800, 60), '#a7a49c'),
    flat(box(-300, 690, 1800, 800), '#76767a'),
    times(70, () =>
      flat(disc(random() * 1800 - 300, 720 + random() * 600, 4 + random() * 8, 3), '#5c5c60', 0.6),
    ),
    shadow(disc(600, 935, 580, 40), 0.6),
    lit(shape(BODY), paint),
    flat(shape('M350 640Q450 530 530 524H640V640Z') + shape('M670 524H790Q880 530 960 640H670Z'), '#26323a'),
    flat(shape('M420 640L520 524H590L490 640ZM760 640L840 534L870 548L800 640Z'), '#ffffff', 0.22),
    stroke('M655 520V830M345 650Q330 760 370 830M965 650Q990 740 930 830', shade(paint, -0.45), 5),
    stroke('M80 740Q600 700 1140 740', shade(paint, 0.5), 7, 0.6),
    lit(box(560, 690, 64, 16, 8) + box(870, 690, 64, 16, 8), shade(paint, 0.3), 'bar'),
    lit(shape('M1090 690Q1140 700 1148 750L1090 742Z'), '#f3ecd2', 'ball') +
      lit(shape('M120 692Q74 704 66 752L124 742Z'), '#a02a24', 'ball'),
    moved(
      flat(disc(0, 0, 92, 46), shade(paint, -0.5), 0.5) + flat(disc(14, 12, 66, 28), shade(paint, 0.5), 0.45),
      pick(480, 780),
      780,
    ),
    stroke('M400 760l120 -14l90 20M420 786l150 -10M700 770l110 -18l70 16', '#efece6', 5, 0.85),
    wheel(290),
    wheel(920),
  ].join('')
}
