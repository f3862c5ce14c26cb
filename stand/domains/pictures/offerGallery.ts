/*
 * Answers a file name with an SVG of a white icon on a gradient, or with null when the name
 * doesn't fit the pattern or the kit lacks the icon.
 */
import names from '../../../shared/ui/uikit/icons/iconNames.json'
import {iconArt} from './icons/iconArt'
import type {Gallery} from './sketch'

const SHAPES: Record<string, {width: number; corner: number}> = {
  badge: {width: 256, corner: 128},
  banner: {width: 466, corner: 0},
}

/** "badge/diamondSolid.png": a white icon of the kit on the colours of the paid offers. */
export const offerGallery: Gallery = file => {
  const [, shapeName = '', icon = ''] = file.match(/^(\w+)\/(\w+)\.png$/) ?? []
  const shape = SHAPES[shapeName]
  if (!shape || !names.includes(icon)) return null
  const {width, corner} = shape
  // Size and place go in where the colour stood, which centres the icon: a badge gets x = 256 / 2
  // - 72 = 56, a banner 161.
  const glyph = iconArt(icon, 24).replace(
    / color="[^"]*"/,
    ` color="#fff" x="${width / 2 - 72}" y="56" width="144" height="144"`,
  )
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 256">
    <linearGradient id="sky" x2="1" y2="1"><stop stop-color="#617ef8"/><stop offset="1" stop-color="#c06cf0"/></linearGradient>
    <rect width="${width}" height="256" rx="${corner}" fill="url(#sky)"/>${glyph}</svg>`
  return {svg, fitTo: {mode: 'width', value: width * 2}}
}
