import type {StackNavigationOptions} from '@react-navigation/stack'
import {
  BaseNavigationBarFactory,
  cardStyleOn,
  NAVIGATION_BAR_THEME,
  type NavigationBarOptions,
} from '@vandro/rke-navigation'
import {coveredScreens} from '~/platform/coveredScreens'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'

export const NO_HEADER = {headerShown: false} satisfies StackNavigationOptions

export const GREY_CARD = {cardStyle: cardStyleOn(TOKENS.colors.g200)} satisfies StackNavigationOptions

/** The app's own header. */
export const bar = (options: NavigationBarOptions) => ({header: BaseNavigationBarFactory(options)})

export const greyBar = (title: string, options?: NavigationBarOptions) =>
  bar({title, theme: NAVIGATION_BAR_THEME.LIGHT_GREY, shadowEnabled: false, ...options})

/** The route's parameters are laid over the options: the caller gives a title, the screen its buttons. */
export const barFromParams =
  (options: NavigationBarOptions = {}) =>
  ({route}: {route: {params?: object}}) =>
    bar({...options, ...route.params})

/** For a stack whose lower screens hold lists. Where they can be detached, the navigator decides by itself. */
export const KEEP_COVERED_SCREENS = coveredScreens.canBeDetached ? {} : {detachPreviousScreen: false}
