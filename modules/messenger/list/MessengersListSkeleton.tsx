/*
 * Draws eight placeholder cards, with a round avatar and three bars, where the chats will stand
 * after the first load.
 */
import range from 'lodash/range'
import {View} from 'react-native'
import {createStyleSheet, SkeletonWithAnimation, useStyleSheet} from '~/shared/ui/uikit'

/**
 * The number is fixed whatever the screen's height. Nothing here scrolls, and cards that don't fit
 * are cut off by the `overflow` of `list`.
 */
const CARDS = 8

export function MessengersListSkeleton() {
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID="messengers_skeleton" style={styles.list}>
      {range(CARDS).map(place => (
        <View key={place} style={styles.card}>
          <SkeletonWithAnimation style={styles.avatar} />
          <View style={styles.bars}>
            <SkeletonWithAnimation style={[styles.bar, styles.name]} />
            <SkeletonWithAnimation style={styles.bar} />
            <SkeletonWithAnimation style={[styles.bar, styles.message]} />
          </View>
        </View>
      ))}
    </View>
  )
}

/**
 * `name` and `message` come after `bar` in the style arrays and so override its width: the first
 * bar takes 70%, the second stays at 100%, the third takes 60%.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  list: {flex: 1, overflow: 'hidden', gap: spaces[1], paddingTop: spaces[1], backgroundColor: colors.g200},
  card: {
    flexDirection: 'row',
    gap: spaces[3],
    padding: spaces[4],
    borderRadius: spaces[6],
    backgroundColor: colors.g100,
  },
  avatar: {width: 40, height: 40, borderRadius: 20},
  bars: {flex: 1, gap: spaces[2]},
  bar: {width: '100%', height: 14, borderRadius: 8},
  name: {width: '70%'},
  message: {width: '60%', backgroundColor: colors.g250},
}))
