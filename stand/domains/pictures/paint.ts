import {renderAsync} from '@resvg/resvg-js'
import type {Sketch} from './sketch'

const painted = new Map<string, Promise<Buffer>>()

/** Paints each picture once, beside the thread that answers. They don't change, so that they outlive a reset. */
export function paint(name: string, sketch: () => Sketch | null): Promise<Buffer> | null {
  const kept = painted.get(name)
  if (kept) return kept
  const found = sketch()
  if (!found) return null
  const {svg, fitTo} = found
  const picture = renderAsync(svg, {fitTo, font: {loadSystemFonts: false}}).then(image => image.asPng())
  painted.set(name, picture)
  return picture
}
