/*
 * Draws a strip of plain squares from the same size constants as the real cards, so the change
 * from one to the other shifts nothing.
 */
import {StyleSheet, View} from 'react-native'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {CARD_GAP, CARD_RADIUS, CONTAINER_SIZE, PADDING_TOP, SIDE_PADDING, STORIES_HEIGHT} from '../sizes'

/**
 * Five cards take 16 + 5 × 90 + 4 × 8 = 498 points across; on a narrower screen the strip's hidden
 * overflow cuts off the rest.
 */
const CARDS = [1, 2, 3, 4, 5]

/** Lies over its container, with its squares where the cards will be. */
export function SkeletonLoader() {
  return (
    <View style={styles.strip}>
      {CARDS.map(card => (
        <View key={card} style={styles.card} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: STORIES_HEIGHT,
    flexDirection: 'row',
    gap: CARD_GAP,
    paddingTop: PADDING_TOP,
    paddingLeft: SIDE_PADDING,
    overflow: 'hidden',
  },
  card: {
    width: CONTAINER_SIZE,
    height: CONTAINER_SIZE,
    borderRadius: CARD_RADIUS,
    backgroundColor: COLORS.g200,
  },
})
