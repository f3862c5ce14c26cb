/*
 * Draws a guitar tilted in front of a wall, a music stand and an amplifier-like box. The guitar's
 * parts are made upright in shared coordinates around x 600, then turned together, which keeps
 * strings, frets and pegs aligned. The stand, sheet and floor stay outside that turn.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/**
 * The outline mirrors itself about x 600. It is kept as bare path data because the shadow, the
 * dark rim and the lit front are each made from it.
 */
const BODY =
  'M600 560Q760 540 780 660Q786 730 750 770Q850 830 846 960Q836 1150 600 1150Q364 1150 354 960Q350 830 450 770Q414 730 420 660Q440 540 600 560Z'

/** A guitar that leans on a wall, beside a music stand. */
export const instrument: Scene = ({pick, random}) => {
  const wood = pick('#c98a45', '#8a3f24', '#d9b27a', '#3a2a24')
  const wall = pick('#b9c4c0', '#cdbba6', '#a9afc0')
  // Strings fan out from a pitch of 9 at the head to 14 at the bridge, so the outer two go from x
  // 578 and 623 to 566 and 636.
  const strings = times(6, index => stroke(`M${578 + index * 9} 60L${566 + index * 14} 985`, '#efe9d8', 3))
  const frets = times(13, index => stroke(`M572 ${150 + index * 34}H628`, '#cfc6ae', 4))
  const pegs = times(3, index =>
    lit(disc(540, index * 40, 16, 11) + disc(660, index * 40, 16, 11), '#d9d5c9', 'ball'),
  )
  const grain = times(18, index =>
    stroke(
      `M${400 + index * 24} ${830 - random() * 20}q10 120 0 ${200 + random() * 40}`,
      shade(wood, -0.3),
      4,
      0.3,
    ),
  )
  const staves = times(
    6,
    stave =>
      times(5, line => stroke(`M970 ${420 + stave * 52 + line * 7}h230`, '#3a3632', 2)) +
      times(6, () => flat(disc(985 + random() * 200, 424 + stave * 52 + random() * 26, 6, 5), '#26221e')),
  )

  // The second body is scaled to 0.95 about (600, 860), which leaves the first one visible as a
  // dark rim. At the bottom, y 1150 becomes 1135.5.
  return [
    flat(box(-300, -300, 1800, 1400), wall),
    flat(box(-300, 1030, 1800, 30), '#f2efe8'),
    flat(box(-300, 1060, 1800, 500), '#8f6b49'),
    times(5, index => stroke(`M-300 ${1100 + index * 60}H1500`, '#735438', 4, 0.6)),
    stroke('M1085 760V1130M1085 1060L960 1180M1085 1060L1210 1180', '#33363a', 16),
    shadow(box(950, 390, 290, 380)) + lit(box(940, 380, 290, 380, 4), '#33363a'),
    flat(box(955, 392, 260, 350), '#fbf8f0') + staves,
    lit(box(-120, 640, 330, 440, 20), '#2b2c2f') +
      lit(disc(45, 880, 130), '#4a4c50', 'ball') +
      lit(disc(45, 880, 50), '#1d1e20', 'ball'),
    turned(
      shadow(shape(BODY), 0.45) +
        shadow(box(580, 0, 70, 600), 0.25) +
        lit(shape(BODY), shade(wood, -0.45)) +
        `<g transform="translate(600 860) scale(.95) translate(-600 -860)">${lit(shape(BODY), wood, 'ball')}</g>` +
        grain +
        lit(disc(600, 800, 92), shade(wood, -0.55), 'ball') +
        flat(disc(600, 800, 76), '#17110d') +
        lit(box(500, 975, 200, 34, 10), '#2a1c15', 'bar') +
        lit(box(568, 110, 64, 600, 4), '#3a261b', 'tube') +
        frets +
        lit(shape('M556 -40H644L636 116H564Z'), shade(wood, -0.3), 'side') +
        pegs +
        strings,
      pick(-9, 8, 13),
      600,
      900,
    ),
  ].join('')
}
