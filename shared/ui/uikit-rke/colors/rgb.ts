/** Each from 0 to 255. */
export interface Rgb {
  r: number
  g: number
  b: number
}

/** Reads "#abc" and "#aabbcc", and no other form of a colour. */
export function parseRGB(color: string): Rgb | null {
  const digits = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(color)?.[1]
  if (!digits) return null
  const value = Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits, 16)
  return {r: value >> 16, g: (value >> 8) & 255, b: value & 255}
}

/** No screen reaches this. */
export function hexColorToRGB(color: string): [number, number, number] | null {
  const rgb = parseRGB(color)
  return rgb && [rgb.r, rgb.g, rgb.b]
}

export function rgbToString({r, g, b}: Rgb) {
  return `#${[r, g, b].map(channel => Math.trunc(channel).toString(16).padStart(2, '0')).join('')}`
}
