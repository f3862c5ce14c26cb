import {memo} from 'react'
import {View} from 'react-native'
import {SkeletonLoader, STORIES_HEIGHT} from '~/modules/stories'
import {createStyleSheet, SkeletonWithAnimation, useStyleSheet, useWindowInsets} from '~/shared/ui/uikit'
import {NAVBAR_MARGINS, QUICK_FILTERS_PADDING_BOTTOM_V2} from '../../header/sizes'
import {BOARD_ITEMS_MARGIN} from '../../snippet/body/layout'

const CARDS = [1, 2, 3]

/** The outline of the board while its first page loads. */
export const SnippetsListSkeleton = memo(function SnippetsListSkeleton() {
  const styles = useStyleSheet(styleSheet)
  const {top} = useWindowInsets()
  return (
    <View testID="orders_board_skeleton" style={[styles.screen, {paddingTop: top}]}>
      <SkeletonWithAnimation style={styles.toggle} />
      <View style={styles.stories}>
        <SkeletonLoader />
      </View>
      <View style={styles.filters}>
        <SkeletonWithAnimation style={styles.search} />
        <SkeletonWithAnimation style={styles.filterButton} />
      </View>
      {CARDS.map(card => (
        <View key={card} style={styles.card}>
          <SkeletonWithAnimation style={styles.pulse}>
            <View style={styles.title} />
            <View style={styles.subtitle} />
            <View style={styles.body} />
          </SkeletonWithAnimation>
        </View>
      ))}
    </View>
  )
})

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => {
  const bar = {height: 20, borderRadius: radii.xs, backgroundColor: colors.g250}
  return {
    screen: {flex: 1, overflow: 'hidden'},
    toggle: {...NAVBAR_MARGINS, marginLeft: spaces[4], width: 190, height: 40, borderRadius: radii.xl},
    stories: {height: STORIES_HEIGHT, justifyContent: 'center'},
    filters: {
      flexDirection: 'row',
      gap: spaces[2],
      height: spaces[14],
      marginHorizontal: spaces[4],
      marginBottom: QUICK_FILTERS_PADDING_BOTTOM_V2 + BOARD_ITEMS_MARGIN,
    },
    search: {flex: 1, borderRadius: radii.m},
    filterButton: {width: spaces[14], borderRadius: radii.m},
    card: {
      padding: spaces[4],
      marginBottom: BOARD_ITEMS_MARGIN,
      borderRadius: radii.l,
      backgroundColor: colors.g100,
    },
    // One animation for all bars of a card.
    pulse: {gap: spaces[2], borderRadius: 0, backgroundColor: 'transparent'},
    title: bar,
    subtitle: {...bar, width: '60%'},
    body: {height: 140, marginTop: spaces[2], borderRadius: radii.l, backgroundColor: colors.g250},
  }
})
