/*
 * Draws the pipes below a washbasin, with drops falling from the bend into a bucket. The tiled
 * wall comes first, then the floor, the basin and the pipes in front. Fittings follow the pipes
 * they cover, and the drops come last so they show against the bucket.
 */
import {
  box,
  disc,
  flat,
  lit,
  moved,
  pipe,
  shade,
  shadow,
  shape,
  stroke,
  tileAt,
  times,
} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A siphon under a washbasin that drips into a basin. */
export const plumbing: Scene = ({pick, random}) => {
  const tile = pick('#cfd8d6', '#e4dccb', '#b9cbd6', '#d9d9d9')
  const bucket = pick('#3f7fbf', '#c9483c', '#5b9a5a')
  const tiles = times(96, index => {
    // Twelve columns and eight rows at a pitch of 150: index 13 lands at (-120, -110). Tiles are
    // 144 wide, so 6 of the darker backing shows as a joint. The bottom row ends at 934, and the
    // floor drawn later trims it at 930.
    const x = (index % 12) * 150 - 270
    const y = Math.floor(index / 12) * 150 - 260
    return tileAt(x, y, 144, shade(tile, (random() - 0.5) * 0.1))
  })
  // The x given must match the lower end of a supply pipe, 300 or 920. The handle colour is picked
  // per call, so the two may differ.
  const valve = (x: number) =>
    lit(box(x - 34, 560, 68, 46, 10), '#b9bdc0', 'bar') +
    lit(disc(x, 545, 30, 14), pick('#c8402f', '#2d62a8'), 'ball')

  return [
    flat(box(-300, -300, 1800, 1800), shade(tile, -0.3)),
    tiles,
    flat(box(-300, 930, 1800, 560), shade(tile, -0.45)),
    times(5, index => stroke(`M${index * 340 - 160} 930L${index * 560 - 620} 1450`, shade(tile, -0.6), 6)),
    shadow(shape('M40 250H1160V360Q1000 500 600 520Q200 500 40 360Z')),
    lit(shape('M20 -60H1180V210Q1170 330 960 390Q780 440 600 440Q420 440 240 390Q30 330 20 210Z'), '#f4f3ef'),
    stroke('M60 215Q600 300 1140 215', '#ffffff', 10, 0.7),
    shadow(shape('M560 440H700V900H560Z'), 0.25),
    pipe('M340 400C330 520 300 500 300 580V700', '#aeb4b8', 26),
    pipe('M880 400C890 520 920 480 920 580V700', '#aeb4b8', 26),
    valve(300),
    valve(920),
    pipe('M600 430V700', '#e9e9e6', 74),
    pipe('M600 690V760Q600 830 680 830Q760 830 760 760V680Q760 640 800 640H1010', '#e9e9e6', 64),
    lit(box(548, 640, 104, 56, 10), '#d7d7d2', 'tube'),
    lit(box(960, 590, 40, 100, 8), '#d7d7d2', 'bar'),
    shadow(disc(640, 1130, 270, 40), 0.5),
    lit(shape('M400 960H880L830 1130Q640 1160 450 1130Z'), bucket, 'side'),
    lit(disc(640, 960, 240, 42), shade(bucket, -0.45)),
    flat(disc(640, 968, 205, 30), '#9db9c4', 0.8),
    times(3, index =>
      moved(
        lit(shape('M0 -22Q16 4 0 14Q-16 4 0 -22Z'), '#bfe0ee', 'ball'),
        676,
        862 + index * 34,
        1 - index * 0.15,
      ),
    ),
  ].join('')
}
