/*
 * Holds the geometry that the search bars share and the three looks that colour it. The bar puts a
 * look's styles after the shared ones, so a look may also override a size, as the large one does
 * with a height of 52 over 40.
 */
import {type ImageStyle, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {COLORS} from '../../colors/COLORS'
import {DEFAULT_BORDER_RADIUS} from '../../styles/constants'
import {INDENTS} from '../../styles/INDENTS'
import {Typography} from '../../styles/Typography'
import {Tokens} from '../../tokens/Tokens'

/**
 * The values double as the keys of `SEARCH_BAR_LOOKS`; a new one doesn't compile until it has a
 * look there.
 */
export const NativeSearchBarType = {PURPLE: 'purple', REGULAR: 'regular', LARGE: 'large'} as const
export type NativeSearchBarType = (typeof NativeSearchBarType)[keyof typeof NativeSearchBarType]

export const searchBarStyles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingVertical: INDENTS.SMALL_PADDING,
    paddingHorizontal: INDENTS.NEW_SMALL_PADDING,
  },
  textFieldContainer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: INDENTS.NEW_SMALL_PADDING,
    borderRadius: DEFAULT_BORDER_RADIUS,
  },
  textField: {...Typography.body.m.regular, paddingVertical: 0, lineHeight: 18},
  textFieldWrapper: {flex: 1},
  untouchable: {pointerEvents: 'none'},
  textFieldSearchIcon: {marginRight: 6, width: 14, height: 14},
  cancelButton: {paddingLeft: INDENTS.NEW_SMALL_PADDING, paddingRight: INDENTS.NEW_PADDING_HALVED},
  clearTextIconContainer: {
    width: 35,
    height: 35,
    right: -10,
    paddingHorizontal: 0,
    backgroundColor: COLORS.transparent,
  },
  clearTextButton: {backgroundColor: 'white', borderRadius: 8, paddingHorizontal: 8, paddingVertical: 4},
})

/**
 * The colour stands apart from the style because the bar hands it to `Image` as a prop of its own.
 * A look without a tint leaves the picture in its own colours.
 */
interface Tint {
  tintColor: string
  style: ImageStyle
}

interface Look {
  container: ViewStyle
  textFieldContainer: ViewStyle
  textField: TextStyle
  placeholderColor: string
  cancelColor: string
  searchIcon?: Tint
  clearIcon?: Tint
}

const faint = (tintColor: string): Tint => ({tintColor, style: {opacity: 0.6}})

/**
 * The large look spreads this one, and the spread is shallow: a group that it redefines has to
 * repeat what it wants to keep. That is why `COLORS.g200` is written again beside the height of
 * 52, and a new background here wouldn't reach it.
 */
const regular: Look = {
  container: {backgroundColor: COLORS.g100},
  textFieldContainer: {backgroundColor: COLORS.g200},
  textField: {color: COLORS.g500},
  placeholderColor: COLORS.g450,
  cancelColor: COLORS.g500,
}

/**
 * The large look repeats the typography in `textField`, so a line height held there wins over the
 * shared 18.
 */
export const SEARCH_BAR_LOOKS: Record<NativeSearchBarType, Look> = {
  regular,
  large: {
    ...regular,
    textFieldContainer: {backgroundColor: COLORS.g200, height: 52},
    textField: {...Typography.body.m.regular, color: COLORS.g500},
    clearIcon: faint(Tokens.color.g450),
  },
  purple: {
    container: {backgroundColor: COLORS.purple500},
    textFieldContainer: {backgroundColor: COLORS.black02, borderWidth: 0.5, borderColor: COLORS.black012},
    textField: {color: COLORS.lightWhite},
    placeholderColor: COLORS.lightWhite,
    cancelColor: COLORS.g100,
    searchIcon: faint(COLORS.g100),
    clearIcon: faint(COLORS.g100),
  },
}
