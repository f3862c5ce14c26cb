/**
 * Supplies the marks of highlight mode: a frame for components and an underline for text.
 * `mixTextHighlightStyles` adds the underline to copies, so the scale passed in stays as it was.
 */
export const INTERNAL_highlightStyle = {borderWidth: 2, borderColor: 'yellow'}

export const INTERNAL_highlightText = {
  textDecorationLine: 'underline',
  textDecorationStyle: 'double',
  textDecorationColor: 'rgba(255, 255, 0, 0.5)',
} as const

export function mixTextHighlightStyles<Scale extends Record<string, object>>(scale: Scale): Scale {
  const marked = Object.entries(scale).map(([name, style]) => [name, {...style, ...INTERNAL_highlightText}])
  return Object.fromEntries(marked)
}
