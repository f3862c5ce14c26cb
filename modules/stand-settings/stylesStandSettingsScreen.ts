/*
 * Holds the styles shared by the stand settings screen and its blocks, with colours, fonts and
 * gaps taken from the theme instead of being fixed here.
 */
import {createStyleSheet} from '~/shared/ui/uikit'

export const stylesStandSettingsScreen = createStyleSheet(({theme: {colors, oldFonts, spaces}}) => ({
  screen: {backgroundColor: colors.backgroundPrimary},
  header: {flexDirection: 'row', alignItems: 'center', gap: spaces[2], padding: spaces[2]},
  locker: {position: 'absolute', inset: 0, zIndex: 1000},
  content: {gap: spaces[5], padding: spaces[4]},
  block: {gap: spaces[3]},
  lines: {gap: spaces[1]},
  token: oldFonts.BodyM,
  link: {textDecorationLine: 'underline'},
  sheet: {gap: spaces[3], padding: spaces[4]},
}))
