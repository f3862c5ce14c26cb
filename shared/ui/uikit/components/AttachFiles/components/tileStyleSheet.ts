import {createStyleSheet} from '../../../theme/createStyleSheet'

/** For the tiles that show an icon over a caption. */
export const tileStyleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  icon: {opacity: 0.5},
  caption: {marginTop: spaces[1], textAlign: 'center', opacity: 0.5},
  errorSquare: {backgroundColor: colors.errorBackground},
  plusSquare: {borderWidth: 1.4, borderStyle: 'dashed', borderColor: colors.borderPrimary},
  plusCaption: {marginHorizontal: spaces[2]},
  docCaption: {width: '85%'},
}))
