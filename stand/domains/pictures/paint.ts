import type {Sketch} from './sketch'

const painted = new Map<string, Promise<Buffer>>()

/** Paints each picture once, beside the thread that answers. They don't change, so they outlive a reset. */
export function paint(name: string, sketch: () => Sketch | null): Promise<Buffer> | null {
  const kept = painted.get(name)
  if (kept) return kept
  const found = sketch()
  if (!found) return null
  const picture = render(found)
  painted.set(name, picture)
  return picture
}

async function render({svg, fitTo}: Sketch) {
  // A stand that paints nothing, as in most tests, neither loads the painter nor waits for it to end.
  const {renderAsync} = await import('@resvg/resvg-js')
  const image = await renderAsync(svg, {fitTo, font: {loadSystemFonts: false}})
  return image.asPng()
}
