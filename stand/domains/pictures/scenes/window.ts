/*
 * Draws a window seen from inside the room as one SVG string. The parts that need random values,
 * the houses and the leaves, are prepared first, and the returned list then stacks everything from
 * the sky forward to the flower pot.
 */
import {box, disc, flat, lit, moved, shade, shadow, shape, stroke, times} from '../drawing/brushes'
import type {Scene} from '../drawing/snapshot'

/** A plastic window with a street behind it and a plant on the sill. */
export const window: Scene = ({pick, random}) => {
  const wall = pick('#d9d2c3', '#c5cfd2', '#dccbbd')
  const sky = pick('#a9cdea', '#e8c9a8', '#c3cdd6')
  const curtain = pick('#b98f78', '#7d94a8', '#c9b98a')
  const houses = times(6, index => {
    const x = 120 + index * 170
    const top = 380 + random() * 200
    const colour = shade(pick('#b9a08c', '#a6a9ac', '#c9b79c'), random() * 0.2)
    // Six rows of four panes, of which about a quarter are lit.
    const panes = times(24, pane =>
      flat(
        box(x + 18 + (pane % 4) * 36, top + 24 + Math.floor(pane / 4) * 62, 20, 32),
        random() > 0.75 ? '#f4dc98' : '#66757f',
      ),
    )
    return lit(box(x, top, 166, 700), colour, 'side') + panes
  })
  // The leaves fan out from one point in 15 degree steps, from -90 to 90; index 6 stands upright.
  const leaves = times(13, index => {
    const angle = index * 15 - 90
    return `<g transform="translate(800 850) rotate(${angle})">${lit(shape(`M0 0Q-34 -90 0 -${170 + random() * 70}Q34 -90 0 0Z`), pick('#4f8a4a', '#5f9c52', '#3d7544'), 'side')}</g>`
  })
  // The white stroke is 10 narrower than the grey one below it, which leaves a grey rim of 5 on
  // each side.
  const sash = (x: number) =>
    stroke(`M${x} 130h420v740h-420Z`, '#c9ccce', 58) +
    stroke(`M${x} 130h420v740h-420Z`, '#fbfbf9', 48) +
    stroke(`M${x + 27} 157h366v686h-366Z`, '#8f9599', 5)

  // The wall's inner outline runs against its outer one, so SVG's default fill rule leaves a hole
  // there. It must follow the houses, whose lower ends it hides, and the pot must follow the
  // leaves to cover their base.
  return [
    flat(box(100, 60, 1000, 880), sky),
    moved(flat(disc(0, 0, 120, 34) + disc(90, -24, 100, 40), '#ffffff', 0.7), 380, 260),
    houses,
    flat(shape('M-300 -300H1500V1500H-300ZM130 80V920H1070V80Z'), wall),
    flat(shape('M150 560L420 130H560L210 900H150Z'), '#ffffff', 0.16),
    sash(170),
    sash(610),
    lit(box(574, 470, 20, 110, 8), '#d5d8da', 'tube'),
    lit(shape('M60 -60H250Q210 420 270 980H50Z'), curtain, 'tube'),
    times(4, index =>
      stroke(
        `M${96 + index * 38} -60Q${90 + index * 30} 460 ${90 + index * 44} 980`,
        shade(curtain, -0.35),
        7,
        0.5,
      ),
    ),
    shadow(box(40, 990, 1120, 30), 0.4),
    lit(shape('M90 910H1110L1170 1000H30Z'), '#fbfaf6'),
    flat(box(30, 1000, 1140, 34, 6), '#dcdad4'),
    leaves,
    shadow(disc(800, 975, 96, 14)),
    lit(shape('M706 840H894L868 974H732Z'), pick('#b5623f', '#e8e4da', '#4e6f86'), 'tube'),
  ].join('')
}
