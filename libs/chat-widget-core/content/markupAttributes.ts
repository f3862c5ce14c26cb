/**
 * Holds the vocabulary of data attributes by which message HTML says how it is to be drawn, with
 * the checks that read their values. The translation of older markup writes under the same names,
 * so a renamed attribute changes on both sides at once.
 */
export type Attributes = Record<string, string>

/** On a link of formatted text: the id of one of the message's actions. */
export const MESSAGE_ACTION_ATTRNAME = 'data-action-id'

export const MESSAGE_HTML_ATTRNAMES = {
  layout: 'data-layout',
  type: 'data-type',
  text: 'data-text',
  textAlign: 'data-text-align',
  icon: 'data-icon',
  color: 'data-color',
  size: 'data-size',
} as const

const TYPOGRAPHY_TOKENS = [
  'bodyS',
  'bodyM',
  'bodyL',
  'caption',
  'controlS',
  'controlM',
  'controlL',
  'titleS',
  'titleM',
  'titleL',
  'headlineS',
  'headlineM',
  'headlineL',
] as const

export type TypographyToken = (typeof TYPOGRAPHY_TOKENS)[number]

export const isAcceptedTypographyToken = (token?: string | null): token is TypographyToken =>
  TYPOGRAPHY_TOKENS.some(accepted => accepted === token)

export function hasTypographyAttributes(attributes: Partial<Attributes>) {
  const {text, color, icon, type} = MESSAGE_HTML_ATTRNAMES
  // A colour next to an icon does not count as a text style.
  const isColouredText = Boolean(attributes[color]) && !attributes[icon]
  // An empty text attribute counts too, and "title" also matches inside "subtitle".
  return text in attributes || isColouredText || /title|label/.test(attributes[type] ?? '')
}

/**
 * A missing, unreadable or other size, such as "20", falls back to 24.
 */
export const getIconSize = (size?: string | null) => (Number(size) === 16 ? 16 : 24)
