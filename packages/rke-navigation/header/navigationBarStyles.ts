/*
 * Holds the styles of the navigation bar in two sets. The first is computed from the theme,
 * because its top padding follows the screen's insets and the title's padding the theme's spacing;
 * the second is fixed.
 */
import {StyleSheet} from 'react-native'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import {GlobalStyles} from '~/shared/ui/uikit-rke/styles/GlobalStyles'

/**
 * `touchThrough` lets touches on a view's empty area reach what lies beneath, while its children
 * still take theirs. The top row has a minimum height, so taller content can stretch it.
 */
export const navigationBarStyles = createStyleSheet(({theme}) => ({
  touchThrough: {pointerEvents: 'box-none'},
  container: {paddingTop: theme.insets.top},
  shadow: {...GlobalStyles.commonShadow, shadowOffset: {width: 0, height: 1}, shadowRadius: 4},
  topRow: {
    minHeight: CONSTRAINTS.NAVIGATION_BAR_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  left: {flexDirection: 'row', alignItems: 'center'},
  title: {flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: theme.spaces[1]},
  right: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end'},
  bottomRow: {width: '100%', flexDirection: 'row', justifyContent: 'center'},
}))

/** For a screen's own title and its `titleContainerStyle`. */
export const BaseNavigationBarStyles = StyleSheet.create({
  /** As wide as the text, or as there is room. */
  titleText: {flex: -1},
  titleContainerShiftedLeft: {justifyContent: 'flex-start'},
  titleContainerWithoutBackButton: {justifyContent: 'flex-start', left: TOKENS.spaces.m[4], paddingLeft: 0},
})
