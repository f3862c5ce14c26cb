export type ButtonVariant = 'primaryBrand' | 'primaryDark' | 'secondary' | 'tertiary'

const VARIANT_COLORS = {
  primaryBrand: {backgroundColor: 'controlPrimaryBrand', textColor: 'textInvertedPrimary'},
  primaryDark: {backgroundColor: 'controlPrimary', textColor: 'textInvertedPrimary'},
  secondary: {backgroundColor: 'controlSecondary', textColor: 'textPrimary'},
  tertiary: {backgroundColor: 'controlTertiary', textColor: 'textPrimary'},
} as const

/** Names of theme colours. Servers send variants too: one that we don't know looks secondary. */
export function getStyleByVariant(variant: ButtonVariant = 'primaryBrand') {
  return VARIANT_COLORS[variant] ?? VARIANT_COLORS.secondary
}
