import {View, type ViewProps} from 'react-native'
import {useTheme} from '../theme/useTheme'
import {aboveBar} from './aboveBar'
import {InsetsTaken} from './InsetsTaken'

interface Props extends ViewProps {
  /** The least that is left free below the content, the phone's own bar included. */
  least?: number
}

/**
 * Reaches down behind the phone's own bar and keeps its content above that: the bar's height is added to its bottom
 * padding. Without content it is what a scrolled list ends with.
 */
export function BottomFrame({least = 0, style, children, ...rest}: Props) {
  const {paddingBottom} = aboveBar(style, useTheme())
  return (
    <View {...rest} style={[style, {paddingBottom: Math.max(paddingBottom, least)}]}>
      {!!children && <InsetsTaken bottom>{children}</InsetsTaken>}
    </View>
  )
}
