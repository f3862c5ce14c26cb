/*
 * Draws a phone with a shattered screen, lying on a wooden table. Everything on the screen,
 * including the cracks, is drawn upright around one point of impact, cut to the glass and then
 * turned with the phone. Loose splinters are added afterwards in table coordinates, so they do not
 * turn with it.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times, turned, within} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A phone with a broken screen on a table. */
export const phone: Scene = ({pick, random}) => {
  const table = pick('#9c6b45', '#c7a27a', '#5c4638', '#c9c6c0')
  const wallpaper = pick('#4f6fb5', '#7a4f95', '#2f7f7a', '#1a1c20')
  // The two choices for each axis give four possible points. The cracks, the rings and the dark
  // spot all start from this one.
  const hit = {x: pick(430, 760), y: pick(420, 780)}
  const cracks = times(22, index => {
    const angle = (index / 22) * 2 * Math.PI + random() * 0.2
    const reach = 180 + random() * 620
    // Gives a line to a point at a share of the crack's reach, bent by sway in radians. Calls at
    // 0.3, 0.6 and 1 with fresh sways make a jagged crack.
    const step = (part: number, sway: number) =>
      `L${hit.x + Math.cos(angle + sway) * reach * part} ${hit.y + Math.sin(angle + sway) * reach * part}`
    return `M${hit.x} ${hit.y}${step(0.3, random() * 0.2)}${step(0.6, random() * 0.16 - 0.1)}${step(1, random() * 0.1)}`
  })
  const rings = times(5, ring =>
    times(9, index => {
      // Adding the ring number shifts each ring by a radian, so the gaps do not line up. A piece
      // spans 0.6 of the 0.7 radians available and ends 1.1 times farther out.
      const angle = (index / 9) * 2 * Math.PI + ring
      const reach = 40 + ring * 44
      return `M${hit.x + Math.cos(angle) * reach} ${hit.y + Math.sin(angle) * reach}L${hit.x + Math.cos(angle + 0.6) * reach * 1.1} ${hit.y + Math.sin(angle + 0.6) * reach * 1.1}`
    }),
  )
  const icons = times(12, index =>
    flat(
      box(410 + (index % 4) * 104, 640 + Math.floor(index / 4) * 124, 76, 76, 20),
      pick('#f2c14e', '#e4593f', '#ffffff', '#6cc08b', '#7fb2ee'),
      0.9,
    ),
  )

  // Cracks can reach 800 from the impact, well past a screen 472 wide, so this art depends on
  // being clipped by within. They are stroked first wide and dark, then narrow and light, for
  // depth.
  const screen =
    lit(box(364, 119, 472, 962), wallpaper, 'ball') +
    flat(disc(700, 300, 260) + disc(420, 980, 300), '#ffffff', 0.1) +
    stroke('M480 290v90M540 290v90M600 310v8M600 356v8M660 290v90M720 290v90', '#ffffff', 18, 0.9) +
    icons +
    flat(shape('M364 119H700L364 800Z'), '#ffffff', 0.1) +
    stroke(cracks, '#0c0d0f', 7, 0.5) +
    stroke(cracks + rings, '#eef3f7', 4, 0.9) +
    flat(disc(hit.x, hit.y, 26), '#0c0d0f', 0.7)

  return [
    flat(box(-300, -300, 1800, 1800), table),
    times(9, index => stroke(`M-300 ${index * 210 - 240}H1500`, shade(table, -0.4), 6, 0.6)),
    times(46, () =>
      stroke(
        `M${random() * 1700 - 300} ${random() * 1700 - 250}q160 ${random() * 16 - 8} 330 0`,
        shade(table, -0.3),
        5,
        0.35,
      ),
    ),
    turned(
      shadow(box(370, 130, 500, 990, 70), 0.5) +
        lit(box(345, 100, 510, 1000, 74), '#26282b', 'side') +
        within('glass', box(364, 119, 472, 962, 58), screen) +
        flat(box(540, 140, 120, 26, 13), '#08090a'),
      pick(-14, 9, 17),
      600,
      600,
    ),
    times(14, () =>
      flat(
        shape(`M${900 + random() * 260} ${820 + random() * 300}l${10 + random() * 16} 6l-12 14Z`),
        '#dfe7ea',
        0.8,
      ),
    ),
  ].join('')
}
