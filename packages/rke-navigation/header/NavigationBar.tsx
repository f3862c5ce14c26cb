/*
 * Draws a stack screen's header: a coloured layer with a top row and an optional row beneath it.
 * The options choose the theme, the styles and any replacement content; the stack's header props
 * supply the transition progress that sets the layer's opacity, and go on to the slots of the top
 * row.
 */
import {IS_ANDROID} from '@vandro/utils-rn'
import {useMemo} from 'react'
import {Animated, View} from 'react-native'
import {useStatusBarStyle} from '~/shared/ui/uikit/hooks/useStatusBarStyle'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {NAVIGATION_BAR_THEME} from './NAVIGATION_BAR_THEME'
import type {NavigationBarProps} from './NavigationBarOptions'
import {navigationBarStyles} from './navigationBarStyles'
import {TopRowSlots} from './TopRowSlots'

export function NavigationBar({options, header}: NavigationBarProps) {
  const {bottomComponent, shadowEnabled = true, theme = NAVIGATION_BAR_THEME.LIGHT} = options
  const styles = useStyleSheet(navigationBarStyles)
  // A bar theme holds colour names, not colours: for PURPLE, 'purple500' is looked up here among
  // the colours of the current UI theme.
  const backgroundColor = useTheme().colors[theme.primaryColor]
  const opacity = useTransitionOpacity(header.progress)
  // The hook runs at each render on both platforms, since hooks can't be called conditionally; the
  // condition goes in as its second argument instead.
  useStatusBarStyle({backgroundColor}, IS_ANDROID && Boolean(options.useStatusBarOnAndroid))

  // Two layers: the transition is driven natively, a screen's own animation may not be, and a view can't mix them.
  return (
    <Animated.View style={[styles.touchThrough, options.containerStyle]}>
      <Animated.View
        testID="navigation_bar"
        style={[
          styles.container,
          {backgroundColor, opacity},
          shadowEnabled && styles.shadow,
          options.containerStatusbarStyle,
        ]}
      >
        <View style={options.style}>
          <Animated.View style={[styles.topRow, options.topContainerStyle]}>
            {options.top ?? <TopRowSlots options={options} header={header} />}
          </Animated.View>
          {!!bottomComponent && (
            <View style={[styles.bottomRow, options.bottomContainerStyle]}>{bottomComponent}</View>
          )}
        </View>
      </Animated.View>
    </Animated.View>
  )
}

/** Fades in as its screen comes, and out as another covers it. */
function useTransitionOpacity({current, next}: NavigationBarProps['header']['progress']) {
  // The sum is the screen's place in the transition: 0 before it comes, 1 when it is in place, 2
  // when it is covered. Half covered, it is 1 + 0.5 = 1.5, which gives an opacity of 0.5. With no
  // next screen 0 is added, so the bar stays at 1. The memo keeps one animated node across renders
  // until either progress is replaced.
  return useMemo(
    () => Animated.add(current, next ?? 0).interpolate({inputRange: [0, 1, 2], outputRange: [0, 1, 0]}),
    [current, next],
  )
}
