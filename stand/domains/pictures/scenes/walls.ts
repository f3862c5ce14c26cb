/*
 * Draws a wall half covered in new paint, with a ladder, a paint bucket and a roller. The old wall
 * takes filler patches first, and the stripes then cover those they meet. The new colour is shared
 * by stripes, bucket and roller, so they read as one job.
 */
import {box, disc, flat, lit, pipe, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A room in the middle of being painted: filler, the first stripes of the new colour, a ladder. */
export const walls: Scene = ({pick, random}) => {
  const before = pick('#d9cfc0', '#cfcac2', '#dfd6c2')
  const after = pick('#7fa8a0', '#c98f6b', '#8c9fc2', '#b7b06a', '#a88aa6')
  const stripes = times(7, index => {
    // Stripes are 130 wide but start every 96, so neighbours overlap by 34 and no old wall shows
    // between them.
    const x = -30 + index * 96
    const end = 900 - index * 62 + random() * 120
    // Six points run from the right side back to the left in steps of 26, each up to 46 above the
    // end, which gives a ragged lower edge.
    const edge = times(6, step => `L${x + 130 - step * 26} ${end - random() * 46}`)
    return flat(shape(`M${x} -300h130V${end}${edge}Z`), shade(after, (random() - 0.5) * 0.07), 0.94)
  })
  // The turn is about (900, 400), not the patch's own centre, so it moves a patch as well as
  // tilting it.
  const patches = times(9, () =>
    turned(
      flat(
        disc(720 + random() * 620, 100 + random() * 720, 40 + random() * 60, 14 + random() * 22),
        '#f3f0ea',
        0.85,
      ),
      random() * 90 - 45,
      900,
      400,
    ),
  )
  // Each rung starts 18 farther left and is 36 wider than the one above, which follows the
  // spreading rails. The rails come after the rungs and lie over them.
  const ladder = (x: number) =>
    shadow(shape(`M${x + 30} 330L${x - 60} 1160h40L${x + 70} 330Z`)) +
    times(6, index =>
      lit(box(x - 10 - index * 18, 430 + index * 120, 190 + index * 36, 26, 6), '#c5c9cc', 'bar'),
    ) +
    pipe(`M${x + 20} 330L${x - 90} 1150`, '#d3d6d8', 30) +
    pipe(`M${x + 150} 330L${x + 260} 1150`, '#d3d6d8', 30)

  return [
    flat(box(-300, -300, 1800, 1300), before),
    flat(shape('M-300 -300H-60V960L-300 1080Z'), shade(before, -0.22)),
    patches,
    stripes,
    stroke('M1080 -40l-40 130l50 90l-30 150l40 60', shade(before, -0.5), 6),
    flat(shape('M-300 1080L-60 950H1500V1500H-300Z'), '#b9b2a6'),
    times(7, index =>
      stroke(
        `M${index * 230 - 200} ${970 + random() * 60}q90 ${90 + random() * 80} -60 420`,
        '#ffffff',
        14,
        0.35,
      ),
    ),
    ladder(860),
    shadow(disc(330, 1165, 170, 30), 0.5),
    lit(shape('M180 930H480L455 1150Q330 1180 205 1150Z'), '#eeeeea', 'side'),
    lit(disc(330, 930, 150, 36), after),
    turned(
      lit(box(480, 640, 210, 76, 24), shade(after, 0.15), 'bar') +
        pipe('M690 678h40v110h-140v60', '#9aa0a4', 14) +
        lit(box(570, 840, 40, 170, 16), '#c9402f', 'tube'),
      pick(-12, 8, 20),
      580,
      700,
    ),
  ].join('')
}
