/*
 * Holds the styles that the rows build on, so that titles, values and switches line up from row to
 * row. A row adds its own styles after these, and the later ones win.
 */
import {StyleSheet} from 'react-native'
import {INDENTS, Typography} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

const INSET = INDENTS.SMALL_PADDING

/**
 * Kept outside the sheet because hint and moderationText spread it: a change here reaches all
 * three, except where they override it, as hint does with the colour.
 */
const text = {...Typography.body.m.regular, paddingLeft: INSET}

/** What all rows of the settings screens share. */
export const rowStyles = StyleSheet.create({
  /** Of the list around the rows. */
  list: {paddingHorizontal: INDENTS.NEW_SMALL_PADDING_HALVED},
  container: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingVertical: INDENTS.VERTICAL_SPACING_PADDING,
  },
  wholeViewContainer: {flex: 1},
  headerContainer: {flexDirection: 'row', paddingHorizontal: INSET, paddingBottom: 4},
  title: {...Typography.title.s.bold, flex: 1, color: COLORS.g500},
  text,
  hint: {...text, color: COLORS.g400},
  moderationContainer: {flexDirection: 'row', alignItems: 'center', paddingVertical: INSET},
  moderationText: {...text, flexShrink: 1, paddingRight: 5},
  chevron: {marginLeft: 12, marginRight: 5},
  switch: {alignSelf: 'flex-start', marginLeft: INSET},
})
