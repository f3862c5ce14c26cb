import {type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {MetroItem} from './MetroItem'
import {getMetroItemDataByColor, type MetroMarker, type MetroSize} from './metroMarkers'

export interface MetroGroupProps {
  data: readonly MetroMarker[]
  size?: MetroSize
  /** Capsules in place of discs. */
  isAggregator?: boolean
  style?: StyleProp<ViewStyle>
}

/** One marker for each metro line that a station lies on. */
export function MetroGroup({data, size, isAggregator, style}: MetroGroupProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={[styles.row, style]}>
      {data.map((marker, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a marker is nothing but its place and its colour, which may repeat
        <MetroItem key={place} {...marker} size={size} isAggregator={isAggregator} withCutout={place > 0} />
      ))}
    </View>
  )
}

MetroGroup.getMetroItemDataByColor = getMetroItemDataByColor

const styleSheet = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', padding: 3, gap: 1, ...theme.INTERNAL_highlightStyle},
}))
