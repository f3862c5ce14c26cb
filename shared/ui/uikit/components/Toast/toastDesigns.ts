/**
 * Gives each toast design the names of its background and text colours and a status bar style that
 * suits them; `ToastDesign` takes its names from the table's keys.
 */
export const TOAST_ZINDEX = 101

const DARK_CONTENT = {barStyle: 'dark-content', textColor: 'textPrimary'} as const
const LIGHT_CONTENT = {barStyle: 'light-content', textColor: 'textInvertedPrimary'} as const

export const TOAST_DESIGNS = {
  base: {background: 'backgroundPrimary', ...DARK_CONTENT},
  default: {background: 'backgroundSecondary', ...DARK_CONTENT},
  success: {background: 'success', ...LIGHT_CONTENT},
  danger: {background: 'error', ...LIGHT_CONTENT},
  update: {background: 'decorMono1', ...LIGHT_CONTENT},
} as const

export type ToastDesign = keyof typeof TOAST_DESIGNS
