/*
 * Draws a hand with painted nails and a matching polish bottle on a towel. A table of fingers
 * drives three passes: flesh, skin folds and nails. Each pass draws a finger upright and leans it
 * about its base, so the layers line up. Flesh and palm are joined into one outline first, which
 * gives the hand a single shadow and an even skin colour.
 */
import {box, flat, lit, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** From the little finger to the thumb: where each begins, how thick and long it is, how it leans. */
const FINGERS = [
  {x: 372, y: 960, width: 96, length: 420, lean: -20},
  {x: 462, y: 900, width: 108, length: 540, lean: -8},
  {x: 580, y: 880, width: 112, length: 590, lean: 1},
  {x: 700, y: 910, width: 108, length: 530, lean: 10},
  {x: 770, y: 1180, width: 124, length: 470, lean: 42},
]

/**
 * Derived from the table, so the helpers follow whatever fields its entries have.
 */
type Finger = (typeof FINGERS)[number]

/** A hand on a towel, with fresh nail polish. */
export const nails: Scene = ({pick, random}) => {
  const skin = pick('#e8b796', '#d9a07c', '#f0c6a8')
  const polish = pick('#b3213c', '#d98fa8', '#2f4a6d', '#e9ded2', '#5c8a7a')
  const towel = pick('#f2efe9', '#c9d7dc', '#ead9d2')
  const palm = shape(
    'M352 930Q380 830 560 826Q730 826 770 920Q820 1000 850 1120Q820 1260 780 1330L770 1600H420L410 1290Q330 1090 352 930Z',
  )
  // The shared pivot is the finger's base. Any art meant to sit on a finger must pass through
  // here, or it will stay upright.
  const along = ({x, y, lean}: Finger, art: string) => turned(art, lean, x, y)
  // The box goes 60 below the base so that the joint stays closed when the finger leans. A corner
  // radius of half the width rounds the tip.
  const flesh = ({x, y, width, length}: Finger) =>
    box(x - width / 2, y - length, width, length + 60, width / 2)

  const hand = FINGERS.map(finger => along(finger, flesh(finger))).join('') + palm

  const nail = (finger: Finger) => {
    const {x, y, length} = finger
    const half = finger.width * 0.34
    // Puts the nail's curved end about 14 beyond the fingertip. For the first finger, top is 960 -
    // 420 - 16 = 524 and the curve peaks at 526, while the flesh ends at 540.
    const top = y - length - 16
    const plate = shape(
      `M${x - half} ${top + 118}V${top + 40}Q${x} ${top - 36} ${x + half} ${top + 40}V${top + 118}Q${x} ${top + 156} ${x - half} ${top + 118}Z`,
    )
    const gleam = shape(`M${x - half * 0.6} ${top + 100}V${top + 36}q4 -16 14 -18V${top + 100}Z`)
    return along(finger, lit(plate, polish, 'tube') + flat(gleam, '#ffffff', 0.7))
  }
  const folds = (finger: Finger) => {
    const {x, y, width, length} = finger
    // Takes a height above the base, as a share of the finger's length at the calls, so creases
    // scale with the finger. At length 420 they lie about 260, 244 and 118 up.
    const fold = (height: number) => `M${x - width * 0.3} ${y - height}q${width * 0.3} 14 ${width * 0.6} 0`
    const edge = `M${x + width * 0.42} ${y - length + 50}V${y - 30}`
    return along(
      finger,
      stroke(edge, shade(skin, -0.45), 10, 0.35) +
        stroke(`M${x - width * 0.2} ${y - length + 160}V${y - 20}`, '#ffffff', width * 0.24, 0.18) +
        stroke(fold(length * 0.62) + fold(length * 0.58) + fold(length * 0.28), shade(skin, -0.4), 5, 0.45),
    )
  }

  return [
    flat(box(-300, -300, 1800, 1800), towel),
    times(26, index =>
      stroke(`M-300 ${index * 70 - 280}q450 ${random() * 26} 900 0t900 0`, shade(towel, -0.12), 14, 0.6),
    ),
    shadow(hand, 0.3),
    flat(hand, skin),
    times(4, index =>
      stroke('M800 1010Q850 1110 790 1290L780 1600', shade(skin, -0.5), 20 + index * 26, 0.06),
    ),
    stroke('M450 960q16 70 8 170M580 940q4 80 -4 180M700 960q-16 70 -30 160', shade(skin, -0.3), 14, 0.16),
    FINGERS.map(folds).join(''),
    FINGERS.map(nail).join(''),
    turned(
      shadow(box(90, 640, 150, 170, 20)) +
        lit(box(80, 620, 150, 180, 22), polish, 'tube') +
        lit(box(114, 420, 82, 210, 12), '#222326', 'tube'),
      -16,
      150,
      700,
    ),
  ].join('')
}
