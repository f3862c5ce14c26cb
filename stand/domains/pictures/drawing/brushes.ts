/** The gradients of the snapshot's definitions. */
type Light = 'top' | 'side' | 'ball' | 'tube' | 'bar'

export const box = (x: number, y: number, width: number, height: number, corner = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}"/>`

export const disc = (x: number, y: number, across: number, down = across) =>
  `<ellipse cx="${x}" cy="${y}" rx="${across}" ry="${down}"/>`

export const shape = (outline: string) => `<path d="${outline}"/>`

export const flat = (shapes: string, colour: string, opacity = 1) =>
  `<g fill="${colour}" fill-opacity="${opacity}">${shapes}</g>`

/** The same shapes twice: once in their colour and once in light and shade. */
export const lit = (shapes: string, colour: string, light: Light = 'top') =>
  `<g fill="${colour}">${shapes}</g><g fill="url(#${light})">${shapes}</g>`

/** Soft at its edge by widening outlines: a real blur of a large shape takes longer than all the rest. */
export const shadow = (shapes: string, opacity = 0.35) =>
  times(
    5,
    step =>
      `<g fill="none" stroke="#1a1410" stroke-linejoin="round" stroke-width="${6 + step * 11}" stroke-opacity="${opacity / 5}">${shapes}</g>`,
  ) + flat(shapes, '#1a1410', opacity * 0.7)

export const stroke = (outline: string, colour: string, width: number, opacity = 1) =>
  `<path d="${outline}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" stroke-opacity="${opacity}"/>`

/** A round thing along a line, such as a pipe or a cable. */
export const pipe = (outline: string, colour: string, width: number) =>
  stroke(outline, shade(colour, -0.35), width) +
  stroke(outline, colour, width * 0.7) +
  stroke(outline, shade(colour, 0.6), width * 0.2)

export const turned = (art: string, degrees: number, x: number, y: number) =>
  `<g transform="rotate(${degrees} ${x} ${y})">${art}</g>`

/** Only what lies within the outline. A name serves one outline in a picture. */
export const within = (name: string, outline: string, art: string) =>
  `<clipPath id="${name}">${outline}</clipPath><g clip-path="url(#${name})">${art}</g>`

export const moved = (art: string, x: number, y: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${art}</g>`

/** The art and its mirror image, on the two sides of a scene's middle. */
export const both = (art: string) => `${art}<g transform="translate(1200 0) scale(-1 1)">${art}</g>`

export const times = (count: number, art: (index: number) => string) =>
  Array.from({length: count}, (_, index) => art(index)).join('')

/** Lighter up to 1, which is white, and darker down to -1, which is black. */
export function shade(colour: string, amount: number) {
  const target = amount > 0 ? 255 : 0
  const parts = [1, 3, 5].map(start => {
    const part = Number.parseInt(colour.slice(start, start + 2), 16)
    return Math.round(part + (target - part) * Math.abs(amount))
  })
  return `#${parts.map(part => part.toString(16).padStart(2, '0')).join('')}`
}

/** A glazed tile with the light along its upper edge. */
export const tileAt = (x: number, y: number, side: number, colour: string) =>
  flat(box(x, y, side, side, 3), colour) +
  flat(shape(`M${x} ${y}h${side}l-10 9h-${side - 20}v${side - 20}l-10 10Z`), '#ffffff', 0.4) +
  flat(
    shape(`M${x + side * 0.3} ${y + 12}h${side * 0.3}L${x + side * 0.2} ${y + side * 0.7}v-${side * 0.3}Z`),
    '#ffffff',
    0.14,
  )

/** Leaves of a bush or a crown: dark ones below, then lighter and lighter ones towards the top. */
export const foliage = (
  x: number,
  y: number,
  across: number,
  down: number,
  green: string,
  random: () => number,
) =>
  times(90, index => {
    const height = index / 90
    const reach = Math.sqrt(1 - (height * 2 - 1) ** 2 * 0.85)
    const leaf = disc(
      x + (random() * 2 - 1) * across * reach,
      y + down - height * 2 * down,
      across * (0.1 + random() * 0.13),
    )
    return flat(leaf, shade(green, height * 0.55 - 0.4 + random() * 0.12))
  })
