import type {ImageRequireSource} from 'react-native'

const pictures = {
  check: require('./images/check.png'),
  closeInCircle: require('./images/closeInCircle.png'),
  descriptionBottomTip: require('./images/descriptionBottomTip.png'),
  icClearText: require('./images/icClearText.png'),
  icCloseDark: require('./images/icCloseDark.png'),
  icSearch: require('./images/icSearch.png'),
}

/** The few of `R.images` that the kit's own controls draw, so that a control doesn't bring the whole table along. */
export const controlPictures: Record<keyof typeof pictures, ImageRequireSource> = pictures
