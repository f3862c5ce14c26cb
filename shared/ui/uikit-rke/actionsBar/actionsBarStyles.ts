/*
 * Holds the theme-dependent styles shared by the bar and its two buttons. Fixed heights come first
 * and the `large` style is laid over them, so it must stand later in a style list.
 */
import {IS_ANDROID} from '@vandro/utils-rn'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {CONSTRAINTS} from '../styles/CONSTRAINTS'
import {DEFAULT_BORDER_RADIUS} from '../styles/constants'
import {Typography} from '../styles/Typography'

const CONTAINER_MID_MARGIN = 8
const BUTTON_HEIGHT = 40

/**
 * `safeArea` replaces the bottom padding of `container`. Android adds spaces[3] to the inset;
 * elsewhere the inset stands alone, and spaces[4] steps in when it is 0. An inset of 34 thus gives
 * 34 on iOS. The badge reaches 12 above its holder, so the wrapper leaves overflow visible.
 */
export const actionsBarStyles = createStyleSheet(({theme: {colors, spaces, insets}}) => ({
  wrapper: {
    flexDirection: 'row',
    width: '100%',
    justifyContent: 'center',
    marginTop: spaces[4],
    paddingHorizontal: spaces[4],
    overflow: 'visible',
  },
  container: {flexDirection: 'row', justifyContent: 'center', flex: 1, paddingBottom: spaces[4]},
  safeArea: {paddingBottom: IS_ANDROID ? insets.bottom + spaces[3] : insets.bottom || spaces[4]},
  large: {height: CONSTRAINTS.LARGE_BUTTON_HEIGHT},
  declineButton: {backgroundColor: colors.g280, height: BUTTON_HEIGHT, flex: 1, minWidth: '25%'},
  declineLabel: {...Typography.body.m.bold, color: colors.g500},
  declineIconButton: {
    width: 48,
    height: 42,
    backgroundColor: colors.g280,
    borderRadius: DEFAULT_BORDER_RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  loneHolder: {width: '100%', height: BUTTON_HEIGHT},
  acceptButton: {
    backgroundColor: colors.g500,
    height: BUTTON_HEIGHT,
    minWidth: '49%',
  },
  acceptAlone: {flex: 1},
  acceptBesideDecline: {flexShrink: 1, marginLeft: CONTAINER_MID_MARGIN},
  acceptLabel: {...Typography.body.m.bold, color: colors.g100},
  badge: {position: 'absolute', right: 0, top: -12},
}))
