/*
 * Fills the header's top row with the left slot, the title and the right slot. It returns a
 * fragment, so these boxes are direct children of the row that NavigationBar draws, and that row's
 * style lays them out.
 */
import {View} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {LeftSlot} from './LeftSlot'
import {NAVIGATION_BAR_THEME} from './NAVIGATION_BAR_THEME'
import type {NavigationBarProps} from './NavigationBarOptions'
import {BaseNavigationBarStyles, navigationBarStyles} from './navigationBarStyles'

export function TopRowSlots({options, header}: NavigationBarProps) {
  // The title defaults to an empty string, so a header without one still takes the text branch
  // below. The left and title boxes are drawn even when they have no content; the right one is
  // left out when there is no component for it.
  const {title = '', rightComponent, theme = NAVIGATION_BAR_THEME.LIGHT} = options
  const styles = useStyleSheet(navigationBarStyles)
  return (
    <>
      <View style={[styles.left, options.leftContainerStyle]}>
        <LeftSlot options={options} header={header} />
      </View>
      <View style={[styles.title, options.titleContainerStyle]}>
        {typeof title === 'string' ? (
          <Typography
            font="HeadingXS"
            color={theme.accentColor}
            numberOfLines={1}
            accessibilityRole="header"
            style={BaseNavigationBarStyles.titleText}
          >
            {title}
          </Typography>
        ) : (
          title
        )}
      </View>
      {!!rightComponent && <View style={[styles.right, options.rightContainerStyle]}>{rightComponent}</View>}
    </>
  )
}
