/*
 * Holds the styles that the menu, the game and the rating share, to be read through useStyleSheet;
 * a screen lays its own styles beside them in an array, where the later entry wins.
 */
import {createStyleSheet} from '~/shared/ui/uikit'

export const game25CommonStylesheet = createStyleSheet(({theme: {colors, grids, radii, spaces}}) => ({
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radii.xxl,
    borderTopRightRadius: radii.xxl,
    backgroundColor: colors.g100,
  },
  content: {gap: spaces[3], padding: grids.containerHorizontalContent},
  block: {gap: spaces[3], padding: spaces[5], borderRadius: radii.xl, backgroundColor: colors.g200},
  purple: {backgroundColor: colors.purple100},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[3]},
  rest: {flex: 1},
  centred: {textAlign: 'center'},
  buttons: {gap: spaces[2]},
}))
