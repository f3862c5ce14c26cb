/*
 * Turns a theme name into a colour token: 'g500' for null, undefined or an unlisted name.
 */
import type {ColorName} from '~/shared/ui/uikit'

const THEME_COLORS: Record<string, ColorName> = {
  SUCCESS: 'success500',
  WARNING: 'warning500',
  DISABLED: 'g400',
  ERROR: 'error300',
  PURPLE: 'purple500',
}

export const getDSColorTokenNameByTheme = (theme?: string | null) => THEME_COLORS[theme ?? ''] ?? 'g500'
