/*
 * Composes the SVG of an icon from its name. The endings say whether it is solid and has a dot,
 * and the rest is looked up in DRAWINGS or turned into a glyph's name. `drawn` then adds a badge
 * or a frame where the drawing asks for one. Gaps are cut with masks, so the background shows
 * through them.
 */
import {DRAWINGS, type Drawing} from './drawings'
import {glyphArt, solidWeight} from './glyphs'
import {logoArt} from './logos'

/** The text colour of the app: many icons are shown as they are. */
const INK = '#181818'
/**
 * Looked up by the full name, endings included, so a "Solid" form would need an entry of its own.
 */
const OWN_COLOURS: Record<string, string> = {
  alertTriangleColorful: '#F5A623',
  googleColorful: '#4285F4',
  youtube: '#E62117',
  telegramBg: '#2AABEE',
  vkBg: '#0077FF',
  odnoklassnikiBg: '#EE8208',
  visa: '#1A1F71',
  mir: '#4DB45E',
  sbp: '#5B57A2',
}

interface Look {
  isSolid: boolean
  isSmall: boolean
}

/** "chevronDownNotificationSolid" is the solid chevron with a dot in its corner. */
export function iconArt(name: string, size: number) {
  // The endings come off from the right: "chevronDownNotificationSolid" loses "Solid", then
  // "Notification", and leaves "chevronDown". The dot is added when the second step changed the
  // name.
  const isSolid = name.endsWith('Solid')
  const plainName = name.replace(/Solid$/, '')
  const stem = plainName.replace(/(?<=[a-z])Notification$/, '')
  const look = {isSolid, isSmall: size === 16}
  // A caret is a filled triangle: the set calls the open corner by that name, our chevron.
  const art = stem.startsWith('caret')
    ? glyphArt(kebab(stem), 'fill')
    : drawn(DRAWINGS[stem] ?? kebab(stem), look, isSolid || stem.endsWith('Bg'))
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256" color="${OWN_COLOURS[name] ?? INK}" fill="currentColor">${stem === plainName ? art : withDot(art)}</svg>`
}

function drawn(drawing: Drawing, look: Look, onPlate: boolean) {
  if (typeof drawing === 'string') return glyph(drawing, look)
  if ('badge' in drawing) return withBadge(glyph(drawing.glyph, look), drawing.badge)
  // Inside a frame the art shrinks to .58, which thins its lines too, so it starts from the bold
  // form: a logo's stroke of 26 ends at about 15.
  const bold = {isSolid: false, isSmall: true}
  const shape = (drawnLook: Look) =>
    'logo' in drawing ? logoArt(drawing.logo, drawnLook.isSmall ? 26 : 20) : glyph(drawing.glyph, drawnLook)
  if (!drawing.frame) return shape(look)
  const inner = `<g transform="translate(128 128) scale(.58) translate(-128 -128)">${shape(bold)}</g>`
  // On a plate the shape is a hole in the filled frame. The inset is 24 here and 32 for an
  // outline, because a stroke of 16 reaches 8 beyond its edge.
  if (onPlate) return cutOut('plate', frame(drawing.frame, 24), inner)
  const line = `fill="none" stroke="currentColor" stroke-width="${look.isSmall ? 24 : 16}"`
  return frame(drawing.frame, 32, line) + inner
}

const glyph = (name: string, {isSolid, isSmall}: Look) =>
  glyphArt(name, isSolid ? solidWeight(name) : isSmall ? 'bold' : 'regular')

/**
 * SVG limits a radius to half the side, so 128 makes a circle at either inset.
 */
const frame = (kind: 'circle' | 'square', inset: number, attributes = '') =>
  `<rect x="${inset}" y="${inset}" width="${256 - 2 * inset}" height="${256 - 2 * inset}" rx="${kind === 'circle' ? 128 : 32}" ${attributes}/>`

/**
 * The badge is drawn after the mask, outside it, or the hole made for it would swallow it.
 */
const withBadge = (art: string, badge: string) =>
  `${cutOut('badge', art, '<circle cx="192" cy="192" r="68"/>')}<g transform="translate(136 136) scale(.44)">${glyphArt(badge, 'bold')}</g>`

/**
 * The hole's radius is 56 and the dot's 36, which leaves a clear ring of 20.
 */
const withDot = (art: string) =>
  `${cutOut('dot', art, '<circle cx="204" cy="52" r="56"/>')}<circle cx="204" cy="52" r="36"/>`

/**
 * White keeps and black hides. Both `color` and `fill` are black because the hole's art may use
 * currentColor. Masks can nest, so each id must differ within an icon.
 */
const cutOut = (id: string, art: string, hole: string) =>
  `<mask id="${id}"><rect width="256" height="256" fill="#fff"/><g color="#000" fill="#000">${hole}</g></mask><g mask="url(#${id})">${art}</g>`

/**
 * Splits before a capital that follows a small letter or a digit: "chevronDown" becomes
 * "chevron-down".
 */
const kebab = (name: string) => name.replace(/([a-z0-9])([A-Z])/g, '$1-$2').toLowerCase()
