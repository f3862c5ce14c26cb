/*
 * Draws the rating as a row that takes no taps. The mark and the theme decide each star's colour,
 * the size decides the geometry, and the two meet in the loop.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {useTheme} from '../../theme/useTheme'
import {ExtraStars} from './ExtraStars'
import {FIVE_PLUS, getStars, type StarTheme} from './marks'
import {StarPicture} from './StarPicture'
import {getFivePlusTilt, getStarGeometry, type StarSize} from './starGeometry'

export interface StarGroupStaticProps {
  /** "1" to "5", or "5+". */
  value?: string | null
  size?: StarSize
  /** What the empty stars lie on. */
  theme?: StarTheme
  testID?: string
  style?: StyleProp<ViewStyle>
}

export function StarGroupStatic({value, size, theme, testID = 'StarGroup', style}: StarGroupStaticProps) {
  const {INTERNAL_highlightStyle} = useTheme()
  const geometry = getStarGeometry(size)
  return (
    <View testID={testID} style={[geometry.row, style, INTERNAL_highlightStyle]}>
      {getStars(value, theme).map(({mark, color, isLast}) => {
        // Only the last star of a "5+" is tilted and joined by the extra stars. They sit in that
        // star's own view, so they move with it.
        const isFivePlus = isLast && value === FIVE_PLUS
        return (
          <View key={mark}>
            <StarPicture
              color={color}
              style={[geometry.star, isFivePlus && getFivePlusTilt(geometry.side)]}
            />
            {isFivePlus && <ExtraStars size={size} />}
          </View>
        )
      })}
    </View>
  )
}
