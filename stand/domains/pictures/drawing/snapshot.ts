import {GRADIENTS} from './gradients'
import {type Shot, shotOf} from './shot'

/** Draws in a square of 1200; what fills the background goes 300 further on each side. */
export type Scene = (shot: Shot) => string

export interface Frame {
  x: number
  y: number
  width: number
  height: number
}

/** The part of a scene within the frame, as a phone takes it: not quite level, lit from one side, darker in the corners. */
export function snapshot(scene: Scene, variant: number, {x, y, width, height}: Frame, look = 0) {
  const shot = shotOf(variant)
  const tilt = (shot.random() - 0.5) * 5
  const zoom = 1 + shot.random() * 0.08
  const [nearness, left, top] = look ? nearerLook(variant + look) : [1, 600, 600]
  const lightFrom = shot.pick(x, x + width)
  const cast = shot.pick('#ffb066', '#8fb8e8', '#ffd9a0')
  const area = `x="${x}" y="${y}" width="${width}" height="${height}"`

  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}"><defs>${GRADIENTS}</defs>
    <g transform="translate(600 600) rotate(${tilt}) scale(${zoom * nearness}) translate(${-left} ${-top})">${scene(shot)}</g>
    <circle cx="${lightFrom}" cy="${y}" r="1100" fill="url(#daylight)"/>
    <rect ${area} fill="${cast}" fill-opacity=".08"/>
    <rect ${area} fill="url(#corners)"/></svg>`
}

/** Never past the edge of what is drawn. */
function nearerLook(seed: number) {
  const {random} = shotOf(seed)
  return [1.4 + random() * 0.6, 420 + random() * 360, 420 + random() * 360] as const
}
