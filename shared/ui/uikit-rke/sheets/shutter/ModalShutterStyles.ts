/*
 * Holds the heights a modal sheet can take and the styles that its container, header and footer
 * share. The size map is laid over the `container` style, so a size can replace the limit set
 * there. Colours, spacing and insets come from the theme.
 */
import {StyleSheet, type ViewStyle} from 'react-native'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {changeRgbaAlpha} from '~/shared/ui/uikit/utils/changeRgbaAlpha'
import {Typography} from '../../styles/Typography'

/**
 * AUTO and FULL set a `maxHeight` of their own; MIDDLE and COMPACT keep the container's limit of
 * 85%.
 */
export enum ModalShutterContainerHeight {
  AUTO = 0,
  MIDDLE = 1,
  COMPACT = 2,
  FULL = 3,
}

/**
 * Percentages are of the parent's height. In a parent 800 high, AUTO grows with its content up to
 * 680, MIDDLE is 680, COMPACT 600 and FULL 760. FULL has to raise `maxHeight` as well, or the
 * container's 85% would cut it to 680.
 */
export const CONTAINER_SIZE_MAP: Record<ModalShutterContainerHeight, ViewStyle> = {
  [ModalShutterContainerHeight.AUTO]: {maxHeight: '85%'},
  [ModalShutterContainerHeight.MIDDLE]: {height: '85%'},
  [ModalShutterContainerHeight.COMPACT]: {height: '75%'},
  [ModalShutterContainerHeight.FULL]: {maxHeight: '95%', height: '95%', top: 24},
}

export const ModalShutterStyles = createStyleSheet(({theme: {colors, spaces, insets}}) => ({
  modal: {justifyContent: 'flex-end', margin: 0},
  container: {
    backgroundColor: colors.g100,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    maxHeight: '85%',
    marginTop: insets.top,
  },
  headerContainerPadding: {paddingVertical: 14},
  headerContainer: {flexDirection: 'row', paddingHorizontal: spaces[3]},
  headerWithDivider: {borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.g250},
  headerWithDash: {height: 28, paddingTop: spaces[2], alignItems: 'flex-start', justifyContent: 'center'},
  headerDash: {width: 40, height: 4, borderRadius: 4, backgroundColor: changeRgbaAlpha(colors.g600, 0.12)},
  title: {flex: 1, ...Typography.title.m.bold},
  close: {width: 24, height: 24, marginLeft: spaces[2]},
  closeAbsolute: {position: 'absolute', right: spaces[3], top: spaces[4]},
  closeImage: {width: 24, height: 24, tintColor: colors.g300},
  // Without a title the cross lies over the content.
  contentZIndexDown: {zIndex: -1},
  safeAreaBottom: {paddingBottom: insets.bottom},
  scrollViewWithFooter: {paddingBottom: spaces[4]},
  contentMinHeight: {minHeight: '100%'},
  contentFullHeight: {height: '100%'},
  footer: {zIndex: 2, elevation: 2, flexDirection: 'row'},
  footerAbsolute: {position: 'absolute', left: 0, right: 0, bottom: spaces[4]},
}))
