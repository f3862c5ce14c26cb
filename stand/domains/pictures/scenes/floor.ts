/*
 * Lays a floor in perspective over bare ground, then puts loose boards and a tool on it. Whatever
 * follows the boards gets its x from edge, which keeps joints, grain and the shadow on the same
 * lines. Crumbs on the ground come first, so the laid boards cover those that fall beneath them.
 */
import {box, flat, lit, shade, shadow, shape, stroke, times, turned} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** Boards being laid: the floor runs away from the viewer and is still open on one side. */
export const floor: Scene = ({pick, random}) => {
  const wood = pick('#a9744a', '#c79a67', '#8a6a52', '#b8a58c', '#7a5138')
  const wall = pick('#dfe3df', '#e6dccd', '#cdd6de')
  // Here a column is 60 wide, and it grows by 0.19 for each unit further down, to about 282 at y =
  // 1500. Column 6 stays upright at x = 600.
  const horizon = 330
  // Rows of boards meet in one point far behind the wall.
  const edge = (column: number, y: number) => 600 + (column - 6) * (60 + (y - horizon) * 0.19)
  const board = (column: number, from: number, to: number) =>
    `M${edge(column, from)} ${from}L${edge(column + 1, from)} ${from}L${edge(column + 1, to)} ${to}L${edge(column, to)} ${to}Z`
  const laid = times(9, column => {
    // The ranges don't overlap, so the cuts always rise and no board turns inside out. Five cuts
    // bound four boards; row + 1 ends at index 4, so the fallback of 0 isn't reached.
    const cuts = [horizon, 380 + random() * 60, 520 + random() * 120, 760 + random() * 200, 1500]
    return times(4, row =>
      lit(
        shape(board(column - 1, cuts[row] ?? 0, cuts[row + 1] ?? 0)),
        shade(wood, (random() - 0.5) * 0.3),
        'side',
      ),
    )
  })
  // Columns from -0.8 to 7.8 keep the grain on the laid part, which spans -1 to 8. Both ends share
  // a column, so a line runs along its board.
  const grain = times(34, () => {
    const column = random() * 8.6 - 0.8
    const y = 420 + random() * 800
    return stroke(`M${edge(column, y)} ${y}L${edge(column, y + 150)} ${y + 150}`, shade(wood, -0.5), 3, 0.35)
  })
  const loose = (x: number, y: number, degrees: number) =>
    turned(
      shadow(box(x, y + 18, 760, 92, 4), 0.5) +
        lit(box(x, y, 760, 92, 4), shade(wood, 0.1), 'bar') +
        stroke(`M${x + 30} ${y + 30}h420M${x + 200} ${y + 62}h500`, shade(wood, -0.4), 4, 0.5),
      degrees,
      x,
      y,
    )

  return [
    flat(box(-300, -300, 1800, 650), wall),
    flat(box(-300, horizon - 46, 1800, 46), '#f6f4ef'),
    flat(box(-300, horizon, 1800, 1200), '#b4b0aa'),
    times(30, () =>
      flat(box(700 + random() * 700, 400 + random() * 800, 30 + random() * 60, 8), '#8f8a83', 0.6),
    ),
    laid,
    grain,
    shadow(
      shape(`M${edge(8, horizon)} ${horizon}L${edge(8, 1500)} 1500h60L${edge(8, horizon) + 14} ${horizon}Z`),
    ),
    loose(740, 860, pick(-24, -12, 14)),
    loose(800, 1040, pick(-7, 5)),
    turned(
      lit(box(930, 640, 190, 40, 8), '#d7a13c', 'bar') + lit(box(900, 620, 60, 80, 8), '#4b4f53', 'side'),
      25,
      1000,
      660,
    ),
  ].join('')
}
