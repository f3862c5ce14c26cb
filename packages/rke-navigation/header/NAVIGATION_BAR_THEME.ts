import type {ColorName} from '~/shared/ui/uikit/tokens/colors'

export interface NavigationBarTheme {
  /** Of the title and the back chevron. */
  accentColor: ColorName
  /** Of the background. */
  primaryColor: ColorName
}

export const NAVIGATION_BAR_THEME = {
  LIGHT: {accentColor: 'g500', primaryColor: 'g100'},
  PURPLE: {accentColor: 'g100', primaryColor: 'purple500'},
  LIGHT_GREY: {accentColor: 'g500', primaryColor: 'g200'},
  /** The same as `LIGHT_GREY`, whatever its name says. @unreached */
  GREY_100: {accentColor: 'g500', primaryColor: 'g200'},
} as const satisfies Record<string, NavigationBarTheme>
