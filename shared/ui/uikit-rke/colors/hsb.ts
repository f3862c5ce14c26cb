import clamp from 'lodash/clamp'
import type {Rgb} from './rgb'

/** Each from 0 to 1; the hue is a part of the full turn. */
export interface Hsb {
  h: number
  s: number
  b: number
}

export function rgbToHsb({r, g, b}: Rgb): Hsb {
  const max = Math.max(r, g, b)
  const spread = max - Math.min(r, g, b)
  if (spread === 0) return {h: 0, s: 0, b: max / 255}

  const gap = (channel: number) => (max - channel) / spread
  let sector = 4 + gap(g) - gap(r)
  if (max === r) sector = gap(b) - gap(g)
  else if (max === g) sector = 2 + gap(r) - gap(b)
  return {h: sector < 0 ? sector / 6 + 1 : sector / 6, s: spread / max, b: max / 255}
}

export function hsbToRgb({h, s, b}: Hsb): Rgb {
  // Full within a sixth of a turn from its own hue, lowest from a third on, and falling evenly in between.
  function channel(ownHue: number) {
    const turn = Math.abs(h - ownHue)
    const lowering = clamp(6 * Math.min(turn, 1 - turn) - 1, 0, 1)
    return Math.round(b * (1 - s * lowering) * 255)
  }
  return {r: channel(0), g: channel(1 / 3), b: channel(2 / 3)}
}
