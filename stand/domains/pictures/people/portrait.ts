/*
 * Composes a face from flat SVG pieces, listed from back to front, so that later ones cover
 * earlier ones. The kind chooses hair, ears, brows, lashes and lips, while the retouch changes
 * nothing but the background. Pieces wrapped in both are given once, with coordinates left of the
 * middle line at x = 600.
 */
import {both, box, disc, flat, lit, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/**
 * A woman's hair is drawn before the shoulders and falls behind them. A man's comes after the neck
 * and is an open cap: its inner edge leaves room for the face.
 */
const HAIR = {
  woman: 'M600 150Q900 150 900 520Q920 800 960 960Q600 1040 240 960Q280 800 300 520Q300 150 600 150Z',
  man: 'M600 170Q860 160 862 470Q866 560 840 600L800 420Q600 350 400 420L360 600Q334 560 338 470Q340 160 600 170Z',
}
/**
 * Goes on last, over the forehead and the top of the hair, so its colour has to be the same hair.
 */
const FRINGE = {
  woman: 'M340 560Q330 250 600 232Q870 250 860 560Q800 420 700 350Q560 440 400 440Q360 480 340 560Z',
  man: 'M352 470Q330 230 600 214Q870 230 848 470Q800 380 730 340Q560 400 430 350Q380 390 352 470Z',
}

/** Somebody who looks into the camera, head and shoulders. */
export const portrait =
  (kind: 'woman' | 'man', isRetouched: boolean): Scene =>
  ({pick, random}) => {
    // These five picks come before any branch, and wall is picked even if the retouch then
    // replaces it. A retouched portrait thus asks for the same choices in the same order. The
    // light discs that it skips are the last use of random, so nothing after them can shift.
    const skin = pick('#eec1a2', '#e0a983', '#f3cdb2', '#c98f68')
    const hair = pick('#4a2f22', '#8a5a34', '#2a2320', '#c79a5c', '#7a3b22')
    const shirt = pick('#3f6a8a', '#a8483f', '#e9e4da', '#4f7a5f', '#3a3d44', '#c99a4b')
    const iris = pick('#5a3a22', '#4f7f9c', '#5f7f4f')
    const wall = pick('#cfd9dc', '#d9cdbd', '#b9c9bd', '#c9c2d4')

    return [
      flat(box(-300, -300, 1800, 2100), isRetouched ? '#f4f7f8' : wall),
      times(isRetouched ? 0 : 7, () =>
        flat(disc(random() * 1300 - 50, random() * 900 - 100, 120 + random() * 140), '#ffffff', 0.09),
      ),
      kind === 'woman' ? lit(shape(HAIR.woman), shade(hair, -0.2), 'side') : '',
      shadow(shape('M60 1800Q60 1110 430 1030H770Q1140 1110 1140 1800Z'), 0.25),
      lit(shape('M40 1800Q50 1090 440 1010H760Q1150 1090 1160 1800Z'), shirt, 'side'),
      lit(shape('M480 840H720V1030Q710 1110 600 1122Q490 1110 480 1030Z'), shade(skin, -0.1), 'side'),
      stroke('M446 1014Q600 1230 754 1014', shade(shirt, -0.3), 22),
      kind === 'man' ? lit(shape(HAIR.man), hair) : '',
      kind === 'man' ? both(lit(disc(346, 610, 44, 74), shade(skin, -0.06), 'ball')) : '',
      shadow(shape('M490 900Q600 1010 710 900V940Q600 1060 490 940Z'), 0.2),
      lit(
        shape(
          'M600 260Q850 260 850 570Q850 760 740 880Q660 950 600 950Q540 950 460 880Q350 760 350 570Q350 260 600 260Z',
        ),
        skin,
        'ball',
      ),
      both(flat(disc(440, 720, 70, 46), '#d9604f', 0.12)),
      both(
        lit(disc(494, 590, 50, 28), '#fbf8f4') +
          flat(disc(498, 590, 25), iris) +
          flat(disc(498, 590, 12), '#14100e') +
          flat(disc(490, 581, 6), '#ffffff') +
          stroke('M442 586Q494 546 546 588', '#2a1d17', kind === 'woman' ? 12 : 7),
      ),
      both(stroke('M430 512Q490 478 556 506', shade(hair, -0.25), kind === 'woman' ? 13 : 21)),
      stroke('M606 600Q630 690 640 716Q620 746 580 734', shade(skin, -0.3), 9, 0.7),
      lit(
        shape('M512 800Q560 782 600 794Q640 782 688 800Q600 880 512 800Z'),
        kind === 'woman' ? '#b9485a' : '#b5705f',
      ),
      stroke('M524 804Q600 824 676 804', '#ffffff', 10, 0.75),
      lit(shape(FRINGE[kind]), hair),
    ].join('')
  }
