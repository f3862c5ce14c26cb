/*
 * Draws the dog from back to front, with the paired parts given once, left of x = 600, and wrapped
 * in both. The tail comes before the body, which hides its root, and the tongue before the muzzle,
 * which covers its upper end. The lawn likewise hides the feet of the bushes.
 */
import {both, box, disc, flat, foliage, lit, shade, shadow, shape, stroke} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A dog with hanging ears that sits on a lawn. */
export const dog: Scene = ({pick, random}) => {
  const fur = pick('#d9a55c', '#a8693c', '#e9dcc6', '#6b5a4e')
  // The ears and the pale chest, paws and muzzle are shades of the one fur colour, so a new fur
  // needs no further colours.
  const [dark, light] = [shade(fur, -0.35), shade(fur, 0.55)]

  return [
    flat(box(-300, -300, 1800, 1000), '#cfe2ea'),
    foliage(120, 430, 330, 260, '#5f8a4a', random) + foliage(1100, 440, 330, 240, '#6f9650', random),
    lit(box(-300, 640, 1800, 900), '#7fa653'),
    stroke('M820 1080Q1020 1040 1010 840', fur, 64),
    shadow(disc(600, 1150, 320, 34), 0.5),
    lit(
      shape('M600 600Q790 620 840 900Q900 1120 820 1150H380Q300 1120 360 900Q410 620 600 600Z'),
      fur,
      'ball',
    ),
    lit(shape('M510 740Q600 790 690 740Q700 920 600 990Q500 920 510 740Z'), light, 'ball'),
    both(lit(box(460, 880, 104, 270, 52), fur, 'tube') + lit(disc(505, 1140, 74, 40), light, 'ball')),
    stroke('M440 700Q600 800 760 700', pick('#c4563f', '#4a7ab0'), 34),
    lit(disc(600, 460, 205, 225), fur, 'ball'),
    both(lit(shape('M480 260Q340 250 310 470Q310 620 380 610Q440 520 480 260Z'), dark, 'side')),
    both(flat(disc(520, 420, 27), '#201a16') + flat(disc(511, 410, 8), '#ffffff')),
    lit(box(562, 630, 76, 120, 38), '#d9777c'),
    lit(disc(600, 575, 122, 98), light, 'ball'),
    lit(disc(600, 528, 52, 38), '#201a16', 'ball'),
    stroke('M600 560v46q-36 44 -84 14M600 606q36 44 84 14', '#3a2a24', 9),
  ].join('')
}
