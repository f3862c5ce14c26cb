import {readFileSync} from 'node:fs'
import {dirname, join} from 'node:path'

type Weight = 'light' | 'regular' | 'bold' | 'fill'

const assets = () => join(dirname(require.resolve('@phosphor-icons/core')), '../assets')

/** The set's filled form of a drawing made of lines alone puts them on a plate: its solid form is the bold one. */
const LINES =
  /^(arrows?-(?!fat|square)|caret|checks?$|x$|plus$|minus$|dots-|list|infinity|sort|text-|sliders|crosshair|repeat|columns|rows|percent|currency|wifi|link|chart-line|paperclip|snowflake|share-network)/

export const solidWeight = (glyph: string): Weight => (LINES.test(glyph) ? 'bold' : 'fill')

/** The inside of the glyph's picture, in a box of 256. */
export function glyphArt(glyph: string, weight: Weight) {
  const file = weight === 'regular' ? glyph : `${glyph}-${weight}`
  const svg = readFileSync(join(assets(), weight, `${file}.svg`), 'utf8')
  return svg.replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
}
