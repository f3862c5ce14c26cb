/**
 * Maps each text action variant to the colour names of its text and loader.
 */
export const TEXT_ACTION_VARIANTS = {
  default: {text: 'textPrimary', loader: 'decorMono1'},
  secondary: {text: 'textSecondary', loader: 'decorMono1'},
  link: {text: 'accentBlueText', loader: 'accentBlueText'},
} as const

export type TextActionVariant = keyof typeof TEXT_ACTION_VARIANTS
