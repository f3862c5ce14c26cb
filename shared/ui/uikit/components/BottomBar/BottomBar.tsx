import type {ComponentProps, ReactNode} from 'react'
import Animated from 'react-native-reanimated'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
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

/** Holds the actions at the bottom of a screen, clear of the phone's own bar. */
export function BottomBar({
  useDivider = true,
  dividerStyle,
  outOfFlow,
  style,
  children,
  ...rest
}: BottomBarProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Animated.View style={[styles.bar, outOfFlow && styles.floating, style]} {...rest}>
      {useDivider && (
        <Animated.View style={[styles.divider, dividerStyle]}>
          <Divider />
        </Animated.View>
      )}
      {children}
    </Animated.View>
  )
}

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
