import {View} from 'react-native'
import {StarPicture} from './StarPicture'
import {getStarGeometry, type StarSize} from './starGeometry'

/** The two small stars beside the fifth, which make "5+" of a "5". */
export function ExtraStars({size}: {size?: StarSize}) {
  const geometry = getStarGeometry(size)
  return (
    <View testID="rate_star_additional" style={geometry.extraStars}>
      <StarPicture kind="upperExtra" style={geometry.upperExtraStar} />
      <StarPicture kind="lowerExtra" style={geometry.lowerExtraStar} />
    </View>
  )
}
