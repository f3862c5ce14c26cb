/*
 * Lays a bar of actions at the end of its parent, in the flow or floating over it, with an
 * optional divider on its top edge. The bar's own style and the caller's are joined first, then
 * `aboveBar` works on the result and its style is applied after them.
 */
import type {ComponentProps, ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import Animated from 'react-native-reanimated'
import {aboveBar} from '../../insets/aboveBar'
import {InsetsTaken} from '../../insets/InsetsTaken'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {Divider} from '../Divider/Divider'
import {bottomBarSpacing} from './bottomBarSpacing'

type AnimatedViewProps = ComponentProps<typeof Animated.View>

export interface BottomBarProps extends Omit<AnimatedViewProps, 'children'> {
  children?: ReactNode
  useDivider?: boolean
  dividerStyle?: AnimatedViewProps['style']
  /** Floats over the bottom of the parent. */
  outOfFlow?: boolean
}

/** Holds the actions at the bottom of a screen. The phone's own bar is added to its bottom padding, the caller's too. */
export function BottomBar({
  useDivider = true,
  dividerStyle,
  outOfFlow,
  style,
  children,
  ...rest
}: BottomBarProps) {
  const styles = useStyleSheet(styleSheet)
  // The caller's `style` is part of what `aboveBar` receives; kept apart, its padding would be
  // missed.
  const ownStyle = [styles.bar, outOfFlow && styles.floating, style] as StyleProp<ViewStyle>
  return (
    <Animated.View style={[ownStyle, aboveBar(ownStyle, useTheme())]} {...rest}>
      {useDivider && (
        <Animated.View style={[styles.divider, dividerStyle]}>
          <Divider />
        </Animated.View>
      )}
      <InsetsTaken bottom>{children}</InsetsTaken>
    </Animated.View>
  )
}

/**
 * `marginTop: 'auto'` pushes the bar down in a column. `floating` sets the width because an
 * absolute view is no longer stretched by its parent. The divider is absolute too, so showing it
 * does not change the bar's height.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  bar: {
    ...bottomBarSpacing(theme),
    paddingHorizontal: theme.grids.containerHorizontalContent,
    marginTop: 'auto',
    bottom: 0,
    ...theme.INTERNAL_highlightStyle,
  },
  floating: {position: 'absolute', width: '100%'},
  divider: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
  },
}))
