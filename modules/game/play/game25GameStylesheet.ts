/*
 * Styles the board, its countdown and the screen of an unsaved result.
 */
import {StyleSheet} from 'react-native'
import {createStyleSheet} from '~/shared/ui/uikit'

/**
 * The grid draws its left and top edge and each cell its right and bottom one, so no line is
 * doubled. tabular-nums gives the digits one width, which keeps the centred clock from jittering,
 * and cover stretches a press target over its whole cell.
 */
export const game25GameStylesheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  screenContainer: {alignItems: 'center', justifyContent: 'flex-end'},
  tipContainer: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  timerContainer: {paddingVertical: spaces[8], fontVariant: ['tabular-nums']},
  blocks: {
    flexDirection: 'row',
    borderLeftWidth: 1,
    borderTopWidth: 1,
    borderColor: colors.g280,
    borderRadius: radii.m,
  },
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.g280,
  },
  blockTL: {borderTopLeftRadius: radii.m},
  blockTR: {borderTopRightRadius: radii.m},
  blockBL: {borderBottomLeftRadius: radii.m},
  blockBR: {borderBottomRightRadius: radii.m},
  cover: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  unsaved: {flexGrow: 1, justifyContent: 'center'},
}))
