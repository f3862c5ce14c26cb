/*
 * Holds the fixed measures and text styles that the presets share, built from static tokens rather
 * than the theme hook.
 */
import {StyleSheet} from 'react-native'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {Typography} from '../../styles/Typography'

/**
 * Callers list their own styles after these, so a later `color` replaces the one set in `title` or
 * `boldTitle`.
 */
export const presetStyles = StyleSheet.create({
  root: {flexDirection: 'row', marginBottom: 4},
  withPicture: {padding: 4},
  withoutPicture: {paddingVertical: 4, paddingHorizontal: 8},
  pictureHolder: {
    width: 48,
    height: 48,
    marginRight: 12,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: TOKENS.colors.g200,
  },
  column: {justifyContent: 'center'},
  title: {...Typography.body.m.regular, color: TOKENS.colors.g500},
  boldTitle: {...Typography.body.m.bold, color: TOKENS.colors.g500},
})
