/*
 * Stacks the cake from the bottom up: stand, lower tier with glaze and pearls, upper tier with
 * glaze, berries, leaf. Each tier has to follow what it stands on, since its curved bottom
 * overlaps the top below.
 */
import {box, disc, flat, lit, moved, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A cake with berries on a stand in a kitchen. */
export const cake: Scene = ({pick, random}) => {
  const cream = pick('#f6ead9', '#f3cfd2', '#e6d3f0', '#cfe6dc')
  const drip = pick('#4a2a1c', '#c7506a', '#8a4f2a')
  const kitchen = pick('#8fa3a0', '#b39b84', '#8c94ab')
  const lamps = times(16, () =>
    flat(disc(random() * 1700 - 250, random() * 620 - 200, 26 + random() * 50), '#ffe9b8', 0.16),
  )
  // The control point lies 70 below the sides, so the front edge sags by half of that, 35, in the
  // middle.
  const tier = (top: number, bottom: number, half: number) =>
    lit(
      shape(`M${600 - half} ${top}V${bottom}Q600 ${bottom + 70} ${600 + half} ${bottom}V${top}Z`),
      cream,
      'tube',
    ) + lit(disc(600, top, half, half * 0.16), shade(cream, 0.35))
  // The outline starts at the right end and takes twelve steps to the left, each a sixth of half,
  // to arrive at the left end. Each step runs to its own depth and ends in a rounded drop. The
  // root makes drops near the middle hang lower, as the front rim does. Dividing by half + 1 keeps
  // the root's argument above zero at the last step, where x - 600 is -half.
  const glaze = (top: number, half: number) => {
    const drops = times(12, index => {
      const x = 600 + half - ((index + 1) * half) / 6
      const low = top + 40 + Math.sqrt(1 - ((x - 600) / (half + 1)) ** 2) * 34 + random() * 80
      return `V${low}q-${half / 12} 26 -${half / 6} 0`
    })
    return lit(shape(`M${600 + half} ${top}${drops}V${top}Z`) + disc(600, top, half, half * 0.16), drip)
  }
  const berry = (x: number, y: number, size: number) => {
    const colour = pick('#b3203a', '#2f3f7a', '#d94a3a', '#7a1f3f')
    return (
      shadow(disc(x, y + size * 0.6, size, size * 0.4), 0.2) +
      lit(disc(x, y, size), colour, 'ball') +
      flat(disc(x - size * 0.3, y - size * 0.35, size * 0.2), '#ffffff', 0.7)
    )
  }
  // A turn of 2.4 radians, about 137 degrees, between berries spreads them round a flat ring
  // without lining them up.
  const berries = times(15, index =>
    berry(
      600 + Math.sin(index * 2.4) * 170,
      372 + Math.cos(index * 2.4) * 26 - random() * 24,
      24 + random() * 18,
    ),
  )
  const pearls = times(23, index => {
    // Runs from -0.98 through 0 at index 11 to 0.98, so the outer pearls stop just short of the
    // sides. The middle one sits at y = 954, on the sagging edge of the tier.
    const across = (index / 11 - 1) * 0.98
    return lit(
      disc(600 + across * 340, 920 + Math.sqrt(1 - across * across) * 34, 20),
      shade(cream, 0.4),
      'ball',
    )
  })

  return [
    flat(box(-300, -300, 1800, 1800), kitchen),
    lamps,
    lit(box(-300, 60, 520, 420, 10) + box(960, 60, 520, 420, 10), shade(kitchen, 0.25)),
    lit(box(-300, 880, 1800, 700), pick('#d8c3a5', '#f0ece4', '#7a5a42')),
    shadow(disc(600, 1130, 300, 40), 0.5),
    lit(shape('M540 980H660L700 1110Q600 1140 500 1110Z'), '#f2f0ea', 'tube'),
    lit(disc(600, 970, 450, 70), '#f8f6f1') + flat(disc(600, 960, 420, 58), '#dedad2'),
    tier(650, 920, 340),
    glaze(650, 340),
    pearls,
    tier(390, 640, 220),
    glaze(390, 220),
    berries,
    moved(lit(shape('M0 0Q50 -70 120 -60Q90 20 0 0Z'), '#5f9a55', 'side'), 640, 350),
    stroke('M850 1100l200 40', '#c9ccd0', 16) + lit(disc(1080, 1146, 60, 24), '#c9ccd0', 'ball'),
  ].join('')
}
