/*
 * Lays out a text field together with its clear button, suffix, right-hand piece and error line.
 * The suffix, the button and the right-hand piece are placed absolutely, so they take no room from
 * the text, and the paddings that keep the text clear of them have to be kept in step by hand.
 */
import {IS_ANDROID} from '@vandro/utils-rn'
import {StyleSheet} from 'react-native'
import {textField} from '~/platform/textField'
import {COLORS} from '../../colors/COLORS'
import {DEFAULT_BORDER_RADIUS} from '../../styles/constants'
import {INDENTS} from '../../styles/INDENTS'
import {Typography} from '../../styles/Typography'

const PADDING = INDENTS.NEW_SMALL_PADDING

/**
 * The 16 in `besideClearButton` is the width of `clearButton`: a button widened to 20 needs 20
 * there too, or long text runs under it.
 */
export const InputStyles = StyleSheet.create({
  container: {
    flex: 1,
    paddingHorizontal: PADDING,
    backgroundColor: COLORS.g200,
    borderRadius: DEFAULT_BORDER_RADIUS,
  },
  text: {
    ...Typography.body.m.regular,
    lineHeight: 18,
    color: COLORS.g500,
    paddingVertical: textField.addsExtraHeight ? 7 : PADDING,
    ...(IS_ANDROID && {borderBottomColor: 'transparent'}),
  },
  multilineText: {maxHeight: 84},
  multilineTextLargeMode: {textAlignVertical: 'top', minHeight: 80, maxHeight: 134, paddingVertical: PADDING},
  textSuffixStyle: {position: 'absolute', top: PADDING, ...(IS_ANDROID && {minWidth: 10, minHeight: 10})},
  // To the left, where a browser can't scroll to it.
  outOffScreenContainer: {position: 'absolute', left: -10000},
  clearButton: {position: 'absolute', right: PADDING, bottom: 13, width: 16, height: 16, borderRadius: 8},
  /** The text of a field that can be cleared: a tap at its end would empty the field. */
  besideClearButton: {paddingRight: 16 + INDENTS.NEW_PADDING_HALVED},
  rightComponent: {position: 'absolute', right: PADDING, top: PADDING},
  error: {marginHorizontal: PADDING, marginTop: INDENTS.NEW_PADDING_HALVED, minHeight: 20},
})
