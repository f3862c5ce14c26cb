import {IS_IOS} from '@vandro/utils-rn'
import {Animated} from 'react-native'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import {BaseNavigationBarFactory} from './BaseNavigationBarFactory'
import type {NavigationBarOptions} from './NavigationBarOptions'

type Offset = Animated.Value | Animated.AnimatedInterpolation<number>

/** What a screen may set among its route's parameters to change or move its header. */
export interface CollapsibleHeaderParams extends NavigationBarOptions {
  /** 1 shows the header, 0 moves it up. */
  animatedOffset?: Offset
  /** How far it moves. */
  collapsibleHeight?: number
}

export const collapsibleTranslateStyle = (height: number, value: Offset) => ({
  transform: [
    {translateY: value.interpolate({inputRange: [0, 1], outputRange: [-height, 0], extrapolate: 'extend'})},
  ],
})

/** Makes the options of a screen whose header slides up out of the way, leaving only its bottom row. */
export const CollapsibleHeaderOptions =
  (options: NavigationBarOptions = {}) =>
  ({route}: {route: {params?: object}}) => {
    const params: CollapsibleHeaderParams = route.params ?? {}
    const offset = params.animatedOffset ?? new Animated.Value(1)
    const height = params.collapsibleHeight || CONSTRAINTS.NAVIGATION_BAR_HEIGHT
    return {
      header: BaseNavigationBarFactory({
        ...options,
        ...params,
        containerStyle: [collapsibleTranslateStyle(height, offset), options.containerStyle],
        topContainerStyle: {opacity: offset},
      }),
    }
  }

/** The `headerTransparent` of a screen with a collapsible header. */
export const getHeaderTransparentWorkaroundValue = () => IS_IOS

/** The top margin of such a screen's content. */
export const getHeaderTransparentWorkaroundMarginTop = (margin: number) => (IS_IOS ? margin : 0)
