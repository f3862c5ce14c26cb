import {IS_ANDROID} from '@vandro/utils-rn'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'

export const ACTION_BANNER_BUTTON_LOCATOR = 'action_banner_button'

export const snackbarStylesheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  container: {zIndex: 5},
  banner: {
    flexGrow: 1,
    flexDirection: 'row',
    padding: spaces[4],
    borderRadius: radii.m,
    // On iOS the blur is the background.
    backgroundColor: IS_ANDROID ? colors.g500 : undefined,
  },
  blurBanner: {borderRadius: radii.m},
  bannerFading: {alignItems: 'center'},
  counterTextContainer: {width: 28, height: 28, alignItems: 'center', marginRight: spaces[2]},
  fadingTextContainer: {flex: 1, justifyContent: 'center'},
  title: {minHeight: 28},
  titleAtStart: {alignItems: 'flex-start'},
  circularProgress: {position: 'absolute'},
  textCounter: {position: 'absolute', top: 2, textAlign: 'center'},
  horizontalAction: {marginTop: spaces[2], alignSelf: 'flex-start'},
  successIcon: {marginRight: spaces[2]},
}))
