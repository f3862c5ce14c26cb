import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useTheme} from '../../theme/useTheme'
import {Circle} from './Circle'
import {useCurrentDot} from './useCurrentDot'

const POSITIONS = [0, 1, 2, 3, 4, 5, 6]
/** A single slide gets two dots as well. */
const POSITIONS_OF_TWO = [2, 3]

export interface CarouselIndicatorProps {
  slidesNumber: number
  currentSlide: number
  style?: StyleProp<ViewStyle>
}

/** Shows where the current slide lies with seven dots at most, however many slides there are. */
export function CarouselIndicator({slidesNumber, currentSlide, style}: CarouselIndicatorProps) {
  const {INTERNAL_highlightStyle} = useTheme()
  const dot = useCurrentDot(currentSlide)
  return (
    <View style={[styles.row, INTERNAL_highlightStyle, style]}>
      {(slidesNumber < 3 ? POSITIONS_OF_TWO : POSITIONS).map(position => (
        <Circle
          key={`carousel-circle-${position}`}
          indexInArray={position}
          slidesNumber={slidesNumber}
          currentSlide={currentSlide}
          currentSlideOnPosition={dot.position}
          temporaryEmboldened={position === dot.emboldened}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
})
