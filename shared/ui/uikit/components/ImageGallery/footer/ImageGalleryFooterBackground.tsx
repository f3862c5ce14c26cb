import {View} from 'react-native'
import {createStyleSheet} from '../../../theme/createStyleSheet'
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {changeRgbaAlpha} from '../../../utils/changeRgbaAlpha'

/** Android's backing of the footer. It reaches down over the window's bottom inset. */
export function ImageGalleryFooterBackground() {
  return <View style={useStyleSheet(backgroundStyles).backing} />
}

const backgroundStyles = createStyleSheet(({theme: {colors, insets}}) => ({
  backing: {
    position: 'absolute',
    top: 0,
    bottom: -insets.bottom,
    width: '100%',
    backgroundColor: changeRgbaAlpha(colors.g600, 0.7),
  },
}))
