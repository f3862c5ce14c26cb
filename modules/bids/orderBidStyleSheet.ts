import {createStyleSheet} from '~/shared/ui/uikit'

export const COMMENT_FIELD_HEIGHT = 104

/** The looks that the bid form's frame, its elements and their placeholders share. */
export const orderBidStyleSheet = createStyleSheet(({theme: {colors, fonts, radii, spaces}}) => ({
  column: {gap: 4, marginTop: 4, marginBottom: 8},
  card: {
    padding: spaces[6],
    borderRadius: radii.xxl,
    backgroundColor: colors.backgroundPrimary,
    overflow: 'hidden',
  },
  /** The row of templates scrolls from edge to edge, so the comment's card leaves the sides to what it holds. */
  withoutSides: {paddingHorizontal: 0},
  sides: {marginHorizontal: spaces[6]},
  title: fonts.titleL,
  body: fonts.bodyM,
  paragraph: {...fonts.bodyM, marginTop: 16},
  bar: {borderRadius: radii.m},
}))
