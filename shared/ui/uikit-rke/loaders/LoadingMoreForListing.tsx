/*
 * Draws a small round plate with a spinner, centred across its parent and held near the top or
 * bottom edge. It is out of the flow, so appearing and going doesn't shift the list.
 */
import {ActivityIndicator, type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'

export const BOTTOM_OFFSET_FOR_LISTING = 15

const SIZE = 40

interface Props {
  isLoading?: boolean
  /**
   * Chooses the edge; without it the plate sits at the bottom.
   */
  isTop?: boolean
  /**
   * Added to the base distance from the chosen edge, for instance to clear a bar: 50 gives 15 + 50
   * = 65.
   */
  contentOffset?: number
  styles?: StyleProp<ViewStyle>
}

/** Floats over the edge of a list while its next page loads. */
export function LoadingMoreForListing({isLoading, isTop, contentOffset = 0, styles}: Props) {
  // Both hooks stand before the early return, since React needs the same hooks on each render.
  const {colors} = useTheme()
  const {container} = useStyleSheet(loadMoreForListingStylesheet)
  if (!isLoading) return null

  // Applied after `styles`, so the caller moves the plate by `contentOffset`, not by its own `top`
  // or `bottom` for that edge.
  const offset = BOTTOM_OFFSET_FOR_LISTING + contentOffset
  return (
    <View style={[container, styles, isTop ? {top: offset} : {bottom: offset}]}>
      <ActivityIndicator size="small" color={colors.g500} />
    </View>
  )
}

/**
 * `left: '50%'` puts the left edge in the middle, and the shift by -40 / 2 = -20 brings the centre
 * there.
 */
export const loadMoreForListingStylesheet = createStyleSheet(({theme: {colors}}) => ({
  container: {
    position: 'absolute',
    left: '50%',
    transform: [{translateX: -SIZE / 2}],
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.g100,
    alignItems: 'center',
    justifyContent: 'center',
    shadowColor: colors.g500,
    shadowOffset: {width: 0, height: 0},
    shadowOpacity: 0.2,
    shadowRadius: 4,
    elevation: 4,
  },
}))
