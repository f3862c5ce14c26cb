/*
 * Paints a lawn with a mower before a house as one string of layers. Colours and the scattered
 * parts, such as boards and blades, are prepared first as strings. The returned list then joins
 * them back to front, so moving an entry changes what covers what.
 */
import {box, disc, flat, foliage, lit, pipe, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A plot behind a country house: a fence, trees, grass that has to be mown. */
export const garden: Scene = ({pick, random}) => {
  const sky = pick('#a8d0ee', '#c9d6dc', '#f0d3ac')
  const grass = pick('#7da447', '#94a548', '#5f9245')
  // The trunk runs from 0.9 of the size below y to 0.2 above it, and the crown covers its top. For
  // y 470 and size 250 that is 695 up to 420, so the foot ends behind the fence.
  const tree = (x: number, y: number, size: number) => {
    const green = shade(pick('#4c7d3a', '#5f8f41', '#7d9a3e'), random() * 0.15)
    return (
      pipe(`M${x} ${y + size * 0.9}V${y - size * 0.2}`, '#6b5240', size * 0.16) +
      foliage(x, y - size * 0.4, size * 0.85, size * 0.75, green, random)
    )
  }
  // Boards are 48 wide at a pitch of 62, which leaves gaps of 14 where the two rails behind them
  // show.
  const fence = times(30, index => {
    const height = 190 + random() * 14
    return lit(
      shape(`M${index * 62 - 320} 700v-${height}l24 -26l24 26v${height}Z`),
      pick('#b3906a', '#a88660', '#bb9a74'),
      'side',
    )
  })
  const blades = times(230, index => {
    const depth = index / 230
    const x = random() * 1800 - 300
    // Squaring depth crowds the blades at the far edge: halfway through, y is 890, not 1050.
    // Rising depth also draws near, taller blades over far ones.
    const y = 730 + depth * depth * 640
    const tall = 26 + depth * 90
    return stroke(
      `M${x} ${y}q${random() * 24 - 12} -${tall * 0.6} ${(random() - 0.5) * 50} -${tall}`,
      shade(grass, random() * 0.6 - 0.35),
      3 + depth * 7,
    )
  })
  const flowers = times(16, () =>
    lit(
      disc(random() * 1500 - 150, 860 + random() * 320, 12 + random() * 7),
      pick('#f4e04d', '#ffffff', '#d96fa0'),
      'ball',
    ),
  )

  return [
    flat(box(-300, -300, 1800, 1100), sky),
    flat(disc(300, 110, 210, 40) + disc(430, 80, 130, 44) + disc(1080, 190, 190, 34), '#ffffff', 0.7),
    tree(60, 470, 250),
    tree(1190, 440, 300),
    lit(shape('M470 300L690 150L910 300V690H470Z'), '#d8b98c', 'side'),
    lit(shape('M430 320L690 130L950 320L920 344L690 182L460 344Z'), pick('#9c4a38', '#5c6a5a', '#6a5a52')),
    lit(box(620, 400, 140, 130, 4), '#7f98a8') + stroke('M620 400h140v130h-140ZM690 400v130', '#f6f2ea', 12),
    lit(box(-300, 560, 1800, 20) + box(-300, 640, 1800, 20), '#9a7a57', 'bar'),
    fence,
    lit(box(-300, 700, 1800, 800), grass),
    blades,
    flowers,
    shadow(disc(600, 1080, 250, 40), 0.5),
    pipe('M760 1000L1010 660H1090', '#4b4f53', 20),
    lit(
      shape('M390 1000Q400 900 520 890H700Q800 900 810 1010V1050H390Z'),
      pick('#c8402f', '#e08a2b', '#3f7f4f'),
    ),
    lit(box(500, 830, 170, 80, 18), '#35393c'),
    lit(disc(450, 1050, 52) + disc(750, 1050, 52), '#2c2f31', 'ball') +
      lit(disc(450, 1050, 22) + disc(750, 1050, 22), '#c9ccce', 'ball'),
  ].join('')
}
