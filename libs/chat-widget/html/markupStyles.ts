/*
 * Turns the attributes of message markup into styles for the engine. An attribute's text is split
 * into tokens, each known token is looked up in a table, and the styles found are merged so that
 * later ones win. Unknown tokens are dropped, and where nothing is found the result is
 * `undefined`. The tag models take the merged styles, while the renderers call the smaller
 * functions for what has to be set later, such as gaps and a card's sides.
 */
import {
  MESSAGE_HTML_ATTRNAMES as ATTR,
  hasTypographyAttributes,
  isAcceptedTypographyToken,
  MESSAGE_ACTION_ATTRNAME,
} from '~/libs/chat-widget-core'
import type {MixedStyleDeclaration as Style} from '~/platform/html/engine'
import type {OldFontName, Theme} from '~/shared/ui/uikit'
import {MESSAGE_PADDING_HORIZONTAL} from '../message/geometry'

export type Attributes = Record<string, string | undefined>

type Palette = Pick<Theme, 'colors' | 'oldFonts'>

/**
 * The steps that both margins and gaps accept. Another number, as in `mt-3`, gives no style.
 */
const STEPS = [0, 2, 4, 8, 12, 16, 20, 24]

const MARGINS = {mt: 'marginTop', mr: 'marginRight', mb: 'marginBottom', ml: 'marginLeft'}

/**
 * A Map, so that a token like `constructor` finds nothing, where a plain object would give an
 * inherited member. The margins add 4 × 8 entries, such as `mb-12` with a `marginBottom` of 12.
 */
const LAYOUTS = new Map<string, Style>([
  ['row', {flexDirection: 'row', flexWrap: 'nowrap', flexGrow: 1}],
  ['col', {flexDirection: 'column', flexWrap: 'nowrap', flexGrow: 1}],
  ['nowrap', {flexWrap: 'nowrap'}],
  ['align-start', {alignItems: 'flex-start'}],
  ['align-end', {alignItems: 'flex-end'}],
  ['align-center', {alignItems: 'center'}],
  ['align-baseline', {alignItems: 'baseline'}],
  ['justify-start', {justifyContent: 'flex-start'}],
  ['justify-center', {justifyContent: 'center'}],
  ['justify-end', {justifyContent: 'flex-end'}],
  ['justify-between', {justifyContent: 'space-between'}],
  ['justify-around', {justifyContent: 'space-around'}],
  ['justify-evenly', {justifyContent: 'space-evenly'}],
  ['width-s', {maxWidth: 220}],
  ['width-m', {maxWidth: 264}],
  ['width-l', {maxWidth: 320}],
  ['width-xl', {maxWidth: 400}],
  ...Object.entries(MARGINS).flatMap(([token, side]) =>
    STEPS.map((step): [string, Style] => [`${token}-${step}`, {[side]: step}]),
  ),
])

const TYPOGRAPHY_TOKEN_TO_THEME_FONT: Record<string, OldFontName> = {
  bodyS: 'BodyS',
  bodyM: 'BodyMCompact',
  bodyL: 'BodyL',
  caption: 'BodyXS',
  controlS: 'BodySSemiBold',
  controlM: 'BodyMCompactSemiBold',
  controlL: 'BodyLSemiBold',
  titleS: 'BodySSemiBold',
  titleM: 'HeadingXXS',
  titleL: 'HeadingXS',
  headlineS: 'HeadingS',
  headlineM: 'HeadingM',
  headlineL: 'HeadingL',
}

const CARD_PADDINGS = {
  s: {paddingTop: 12, paddingHorizontal: 12, paddingBottom: 12},
  m: {paddingTop: 16, paddingHorizontal: 16, paddingBottom: 16},
  l: {paddingTop: 24, paddingHorizontal: 24, paddingBottom: 20},
}

/**
 * A missing attribute gives an empty list. The filter drops the empty strings that spaces at
 * either end leave behind.
 */
const parseAttrStringToArray = (text = '') => text.split(/\s+/).filter(Boolean)

/**
 * Merges into a new object, so the shared tables above are never changed. For one property the
 * last style given wins.
 */
function mergeArray(...styles: (Style | false | undefined)[]): Style | undefined {
  const given = styles.filter(Boolean)
  return given.length > 0 ? Object.assign({}, ...given) : undefined
}

/** A key of the theme, or else a colour as it stands. */
export function getColorValue(value: string | undefined, colors: Record<string, string>) {
  if (!value) return undefined
  // Only the theme's own keys count: `g450` gives the theme's colour, while `#123456` and unknown
  // names come back unchanged.
  return Object.hasOwn(colors, value) ? colors[value] : value
}

const composeLayoutStyle = (layout?: string) =>
  mergeArray(...parseAttrStringToArray(layout).map(token => LAYOUTS.get(token)))

/** The engine doesn't know the `gap` property, so the renderer of a layout adds it. */
export function composeGapValue(layout?: string) {
  // The first gap token decides even if it is no known step, so "row gap-3 gap-8" has no gap.
  const token = parseAttrStringToArray(layout).find(part => part.startsWith('gap-'))
  const gap = STEPS.find(step => token === `gap-${step}`)
  // Compared with `undefined` because `gap-0` is a valid step whose value is falsy.
  return gap === undefined ? undefined : {gap}
}

function composeBoxModelStyle(type?: string) {
  const tokens = parseAttrStringToArray(type)
  // `l` is looked for first, so "card s l" gets the large paddings. A card that names neither is
  // medium.
  const size = (['l', 's'] as const).find(name => tokens.includes(name)) ?? 'm'
  return mergeArray(
    tokens.includes('card') && CARD_PADDINGS[size],
    tokens.includes('title') && {marginBottom: 12},
    tokens.includes('subtitle') && {marginTop: -10, marginBottom: 12},
  )
}

/**
 * The bubble has a padding at its sides already. For the sides any " s" in the text makes a card small, even that of
 * "card subtitle", and it wins over " l".
 */
export function getPaddingXForCardSize(type: string) {
  const size = (['s', 'l'] as const).find(name => type.includes(` ${name}`)) ?? 'm'
  // With a bubble padding of 12, a medium card gets 16 - 12 = 4 and a small one 0, so its content
  // stands as far from the bubble's edge as the card's size asks.
  return CARD_PADDINGS[size].paddingHorizontal - MESSAGE_PADDING_HORIZONTAL
}

export function composeTextAlignStyle(align?: string) {
  return align === 'left' || align === 'center' || align === 'right'
    ? ({textAlign: align} as const)
    : undefined
}

function composeTypographyStyle(attributes: Attributes, {colors, oldFonts}: Palette) {
  const color = getColorValue(attributes[ATTR.color], colors)
  // Other words may stand before the font: in "truncate bodyM" the first is passed over and
  // `bodyM` is taken.
  const token = parseAttrStringToArray(attributes[ATTR.text]).find(isAcceptedTypographyToken)
  const font = token ? TYPOGRAPHY_TOKEN_TO_THEME_FONT[token] : undefined
  return mergeArray(!!color && {color}, font && (oldFonts[font] as Style))
}

export function getMixedMessageHtmlStyles(attributes: Attributes, theme: Palette) {
  // The order is the ranking: a margin from the layout replaces the one that a title or subtitle
  // brings. `align` is read only when the markup's own alignment attribute is absent, not when its
  // value is unknown.
  return mergeArray(
    composeBoxModelStyle(attributes[ATTR.type]),
    composeLayoutStyle(attributes[ATTR.layout]),
    hasTypographyAttributes(attributes) && composeTypographyStyle(attributes, theme),
    composeTextAlignStyle(attributes[ATTR.textAlign] ?? attributes.align),
  )
}

export function getAnchorStyles(attributes: Attributes, theme: Palette): Style | undefined {
  // An anchor with neither an address nor an action isn't drawn as a link. An empty address still
  // counts as one, an empty action id doesn't.
  if (attributes.href === undefined && !attributes[MESSAGE_ACTION_ATTRNAME]) return undefined
  const style = getMixedMessageHtmlStyles(
    {...attributes, [ATTR.color]: attributes[ATTR.color] || 'zelkoBrand'},
    theme,
  )
  // The underline repeats the colour already resolved from the theme, so the two can't differ.
  return {...style, textDecorationLine: 'underline', textDecorationColor: style?.color}
}

export function getLineLimit(attributes: Attributes) {
  const text = attributes[ATTR.text] ?? ''
  // Checked first, so "max-lines-3 truncate" gives 1 and not 3.
  if (text.includes('truncate')) return 1
  const lines = /max-lines-(\d+)/.exec(text)?.[1]
  return lines === undefined ? undefined : Number(lines)
}

/**
 * Only these two tokens bring in the renderer that adds gaps, so a gap token without them has no
 * effect.
 */
export const isLayoutHost = (attributes: Attributes) =>
  parseAttrStringToArray(attributes[ATTR.layout]).some(token => token === 'row' || token === 'col')
