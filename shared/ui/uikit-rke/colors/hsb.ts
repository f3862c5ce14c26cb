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

export function hsbToRgb({h, s, b: v}: Hsb): Rgb {
  const sixths = (h - Math.floor(h)) * 6
  const sector = Math.floor(sixths)
  const f = sixths - sector
  const p = v * (1 - s)
  const q = v * (1 - s * f)
  const t = v * (1 - s * (1 - f))

  const channel = (bySector: number[]) => Math.round((bySector[sector] ?? v) * 255)
  return {r: channel([v, q, p, p, t, v]), g: channel([t, v, v, q, p, p]), b: channel([p, p, t, v, v, q])}
}
