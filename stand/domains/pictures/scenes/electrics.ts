/*
 * Draws a papered wall with a hole, three wires that come out of it, and a socket hanging at their
 * ends. The wires have to come after the hole and before the socket: they start inside the one and
 * end behind the plate of the other.
 */
import {box, disc, flat, lit, pipe, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A socket that hangs out of the wall on its wires, beside a switch that still holds. */
export const electrics: Scene = ({pick, random}) => {
  const wall = pick('#d8cdb8', '#c3d0c4', '#d5c1b5', '#cfd3da')
  // Eight flowers to a row, five rows: index 19 is column 3 of row 2, at x = 480 and y = 500.
  const flowers = times(40, index =>
    flat(
      disc((index % 8) * 240 - 240, Math.floor(index / 8) * 340 - 180, 26 + random() * 8, 44),
      shade(wall, 0.25),
      0.5,
    ),
  )
  // Takes its centre, and serves both the socket and the switch.
  const plate = (x: number, y: number) =>
    shadow(box(x - 148, y - 130, 300, 310, 30), 0.4) +
    lit(box(x - 150, y - 150, 300, 300, 30), '#f5f3ee') +
    stroke(`M${x - 128} ${y - 128}h256v256h-256Z`, '#d8d5cd', 4)
  const socket = (x: number, y: number) =>
    plate(x, y) +
    lit(disc(x, y, 108), '#e6e3dc', 'ball') +
    flat(disc(x, y, 92), '#d2cfc6') +
    flat(disc(x - 42, y, 15) + disc(x + 42, y, 15), '#2b2927') +
    lit(box(x - 16, y - 98, 32, 26, 4) + box(x - 16, y + 72, 32, 26, 4), '#c7b98a')

  // The socket is turned round its own centre. At each of the three angles its plate still covers
  // the ends of the wires, which a larger turn or another place could bare.
  return [
    flat(box(-300, -300, 1800, 1800), wall),
    flowers,
    shadow(disc(400, 470, 150), 0.4),
    lit(disc(400, 460, 140), '#5b5148', 'ball'),
    flat(disc(410, 472, 112), '#2c2622'),
    stroke('M270 380L210 330M520 560L590 620L640 610M300 560L250 650', shade(wall, -0.45), 7),
    flat(shape('M255 420L220 360L300 340L330 325ZM520 540L600 590L560 640L500 580Z'), '#9c9184'),
    pipe('M380 450C300 640 420 660 470 760', '#b23a2e', 20),
    pipe('M410 440C420 620 560 600 540 770', '#2f62a6', 20),
    pipe('M440 470C560 560 640 640 600 780', '#c9b22e', 20),
    turned(socket(560, 880), pick(-14, 11, 18), 560, 880),
    plate(910, 450),
    lit(box(800, 340, 106, 220, 12) + box(914, 340, 106, 220, 12), '#efece5', pick('top', 'side')),
    turned(
      shadow(box(880, 1040, 420, 40, 20)) +
        lit(box(860, 1010, 190, 62, 28), pick('#d9572b', '#e0a526', '#3c8f4f'), 'bar') +
        lit(box(1050, 1030, 260, 20, 4), '#b8bcc0', 'bar'),
      -9,
      1000,
      1040,
    ),
  ].join('')
}
