/*
 * Draws a row of five stars that can be pressed, each reporting its mark through `onChange`. The
 * props left over after the look of the row feed two hooks: one gives the press handler and the
 * pulse that the filled stars share, the other the tilt and the extra stars of "5+", which touch
 * the fifth star only. Without `onChange` the stars are disabled.
 */
import {Pressable, View} from 'react-native'
import Animated from 'react-native-reanimated'
import {useTheme} from '../../theme/useTheme'
import {ExtraStars} from './ExtraStars'
import {getStars} from './marks'
import type {StarGroupStaticProps} from './StarGroupStatic'
import {StarPicture} from './StarPicture'
import {getStarGeometry} from './starGeometry'
import {type StarMotionProps, useFivePlusMark, usePressHandle} from './starMotion'

export type StarGroupProps = StarGroupStaticProps & StarMotionProps

export function StarGroupTouchable({size, theme, testID = 'StarGroup', style, ...motion}: StarGroupProps) {
  const {INTERNAL_highlightStyle} = useTheme()
  const geometry = getStarGeometry(size)
  const {onPress, transformStyle} = usePressHandle(motion)
  // The tilt needs the side of a star, because its shifts are fractions of that side.
  const {isAdditionalStarsShown, fivePlusStarStyle} = useFivePlusMark({...motion, starSize: geometry.side})
  return (
    <View testID={testID} style={[geometry.row, style, INTERNAL_highlightStyle]}>
      {getStars(motion.value, theme).map(({mark, color, isFilled, isLast}) => (
        <Pressable
          key={mark}
          role="button"
          aria-label={mark}
          disabled={!motion.onChange}
          onPress={() => onPress(mark)}
        >
          {/* Built anew when it is emptied: a view keeps the last scale of an animated style that is taken away. */}
          <Animated.View key={String(isFilled)} style={isFilled && transformStyle}>
            <Animated.View style={isLast && fivePlusStarStyle}>
              <StarPicture color={color} style={geometry.star} />
            </Animated.View>
          </Animated.View>
          {isLast && isAdditionalStarsShown && <ExtraStars size={size} />}
        </Pressable>
      ))}
    </View>
  )
}
