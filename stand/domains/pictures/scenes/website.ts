/*
 * Draws a laptop with a shop page on its screen as one SVG string. Colours and a few sizes come
 * from the scene's pick and random, so draws can differ. The page is built first as a string of
 * its own and then set into the screen, and the laptop is put together around it.
 */
import {box, disc, flat, lit, shade, shadow, shape, stroke, times, within} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A laptop with a shop's page on it, taken from above the keyboard. */
export const website: Scene = ({pick, random}) => {
  const accent = pick('#e4593f', '#3f7fd0', '#2f9a78', '#8a5fc0')
  const desk = pick('#d9d2c5', '#8a6446', '#47525a')
  // Eight cards in two rows of four. Index 5 is column 1 of row 1, so its box starts at x 405, y
  // 750.
  const goods = times(8, index => {
    const x = 205 + (index % 4) * 200
    const y = 560 + Math.floor(index / 4) * 190
    const colour = pick('#d9a05b', '#7fa8a0', '#c77b7b', '#8f9fc4', '#b9b36a')
    return (
      lit(box(x, y, 180, 112, 8), colour) +
      flat(disc(x + 90, y + 60, 30 + random() * 14), shade(colour, 0.5), 0.8) +
      stroke(`M${x + 6} ${y + 132}h${80 + random() * 70}`, '#6a7077', 9) +
      stroke(`M${x + 6} ${y + 154}h56`, accent, 10)
    )
  })
  // Four rows of eleven keys: index 12 is column 1 of row 1, at x 274, y 1072.
  const keys = times(44, index =>
    flat(box(200 + (index % 11) * 74, 1020 + Math.floor(index / 11) * 52, 64, 42, 7), '#2b2e32'),
  )

  // The coordinates are those of the whole picture, so the page starts at 140, 82 like the box
  // given to within below. Move both together.
  const page = [
    flat(box(140, 82, 920, 824), '#fbfaf7'),
    flat(box(140, 82, 920, 44), '#dfe1e4'),
    flat(disc(168, 104, 9), '#e4593f') +
      flat(disc(196, 104, 9), '#f2c14e') +
      flat(disc(224, 104, 9), '#6cc08b'),
    flat(box(270, 92, 600, 24, 12), '#ffffff'),
    flat(box(200, 146, 90, 28, 6), accent),
    stroke('M620 160h80M740 160h80M860 160h80M980 160h30', '#6a7077', 10),
    lit(box(140, 196, 920, 320), accent, 'side'),
    flat(disc(880, 356, 146), shade(accent, 0.35), 0.7),
    lit(box(852, 236, 56, 90, 8), '#3a3632', 'tube'),
    lit(box(810, 300, 140, 190, 34), '#f4e4cf', 'tube'),
    flat(box(826, 370, 108, 70, 6), accent),
    stroke('M210 280h380M210 330h300', '#ffffff', 28),
    stroke('M210 382h260', '#ffffff', 10, 0.7),
    flat(box(200, 420, 190, 56, 28), '#ffffff'),
    goods,
    flat(shape('M140 82H640L240 906H140Z'), '#ffffff', 0.08),
  ].join('')

  // SVG paints later pieces over earlier ones: desk, lid, page, base, keys.
  return [
    flat(box(-300, -300, 1800, 1800), desk),
    times(7, index => stroke(`M-300 ${index * 260 - 250}q900 30 1800 0`, shade(desk, -0.25), 8, 0.35)),
    shadow(box(120, 70, 980, 1300, 30), 0.45),
    lit(box(110, 50, 980, 900, 30), '#1e2023'),
    within('page', box(140, 82, 920, 824, 6), page),
    lit(box(60, 950, 1080, 420, 24), '#b9bec3'),
    flat(box(60, 948, 1080, 22), '#7f858a'),
    keys,
    lit(box(430, 1246, 340, 120, 12), '#a9aeb3'),
  ].join('')
}
