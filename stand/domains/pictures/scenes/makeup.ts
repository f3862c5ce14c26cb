/*
 * Paints a closed eye with make-up and a brush across the skin. Soft light and eye shadow come
 * from stacks of shrinking, faint discs, whose overlap is strongest where they all meet. The lid
 * goes over that haze, then glitter, the lid line and the lashes, while the brow hairs lie on a
 * pale stroke that fills the space between them.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/**
 * The lower edge sags to about y 756 near x 600, and the lash roots are computed to follow it, so
 * reshaping the lid means adjusting them too.
 */
const LID = 'M230 640Q420 420 650 440Q860 470 960 660Q800 760 600 756Q380 750 230 640Z'

/** A closed eye from near, with shadow on the lid, long lashes and a brush beside it. */
export const makeup: Scene = ({pick, random}) => {
  const skin = pick('#e9bd9f', '#d8a585', '#f1cdb3')
  const colour = pick('#8a4f7d', '#b56a3a', '#3f6f8c', '#5f7f4f', '#a83f55')
  const lashes = times(30, index => {
    // Dividing by 29, not 30, lets the last lash reach exactly 1.
    const part = index / 29
    const x = 262 + part * 680
    const y = 652 + Math.sin(part * Math.PI) * 104
    // Lashes left of 0.42 sweep left and those beyond it sweep right, from about -80 to 110.
    const lean = (part - 0.42) * 190
    return stroke(
      `M${x} ${y}q${lean * 0.3} ${50 + random() * 16} ${lean} ${84 + random() * 26}`,
      '#1f1714',
      9 - part * 2,
    )
  })
  const brow = times(130, index => {
    const part = index / 129
    const x = 190 + part * 800
    // The arch peaks near part 0.63 at y 210. The scatter narrows from about 22 either way at the
    // inner end to about 5 at the outer one.
    const y = 350 - Math.sin(part * 2.5) * 140 + (random() - 0.5) * 34 * (1.3 - part)
    return stroke(
      `M${x} ${y}q${14 + part * 20} -30 ${34 + part * 30} ${-38 + part * 50}`,
      shade('#4a3226', random() * 0.3),
      7,
    )
  })

  return [
    flat(box(-300, -300, 1800, 1800), skin),
    times(6, index => flat(disc(440, 980, 620 - index * 80, 330 - index * 44), '#fff1e2', 0.05)),
    times(6, index =>
      flat(
        shape(
          `M${1060 + index * 34} -300Q${1170 + index * 30} 400 ${1080 + index * 40} 900Q1180 1200 1500 1300V-300Z`,
        ),
        shade(skin, -0.5),
        0.06,
      ),
    ),
    times(5, index => flat(disc(590 - index * 6, 590, 470 - index * 46, 250 - index * 30), colour, 0.12)),
    flat(disc(760, 500, 140, 50), '#fff4e4', 0.18),
    lit(shape(LID), shade(colour, 0.18), 'ball'),
    times(60, () =>
      flat(disc(380 + random() * 440, 520 + random() * 170, 3 + random() * 4), '#fff3da', 0.75),
    ),
    stroke('M250 560Q440 380 660 396Q870 420 985 620', shade(skin, -0.42), 13, 0.65),
    stroke('M226 640Q380 750 600 758Q800 760 962 660L1050 600', '#191210', 24),
    lashes,
    stroke('M210 322Q480 140 760 182Q900 205 1000 275', '#4a3226', 40, 0.28),
    brow,
    times(5, index => flat(disc(260, 1040, 300 - index * 50, 130 - index * 22), '#d9604f', 0.045)),
    turned(
      shadow(box(690, 1010, 620, 46, 20), 0.3) +
        lit(box(880, 990, 460, 40, 18), '#27201f', 'bar') +
        lit(box(800, 984, 100, 52, 6), '#c9a25c', 'bar') +
        lit(shape('M806 982Q700 960 640 1010Q700 1062 806 1038Z'), shade(colour, -0.1), 'bar'),
      -16,
      900,
      1000,
    ),
  ].join('')
}
