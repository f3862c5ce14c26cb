/*
 * Styles for a screen with a square image, its parameters and a submit button. Spacing and radii
 * follow the theme, while the backgrounds come from `COLORS`. The description input has a bottom
 * margin on iOS only.
 */
import {IS_IOS} from '@vandro/utils-rn'
import {createStyleSheet} from '~/shared/ui/uikit'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

export const galleryEditScreenStyles = createStyleSheet(({theme: {radii, spaces}}) => ({
  screen: {flex: 1},
  fullscreenImage: {backgroundColor: COLORS.g500},
  content: {paddingBottom: spaces[4]},
  centredContent: {flexGrow: 1, justifyContent: 'center'},
  image: {
    aspectRatio: 1,
    marginHorizontal: spaces[6],
    borderRadius: radii.m,
    backgroundColor: COLORS.g500,
  },
  parameterContainer: {marginTop: spaces[5], marginHorizontal: spaces[6]},
  servicesList: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[2]},
  descriptionInput: {marginBottom: IS_IOS ? 12 : 0},
  submitButton: {marginVertical: spaces[4], marginHorizontal: spaces[6]},
}))
