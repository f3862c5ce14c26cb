import {ScrollView, StyleSheet, View} from 'react-native'
import {Skeleton, useStyleSheet} from '~/shared/ui/uikit'
import {COMMENT_FIELD_HEIGHT, orderBidStyleSheet} from '../../orderBidStyleSheet'
import {TemplatesSkeleton} from '../comment/RecentTemplateList'

/** Stands in the form's place while the order loads or the bid is on its way. */
export function SkeletonLoader() {
  const {column, card, withoutSides, sides} = useStyleSheet(orderBidStyleSheet)
  return (
    <ScrollView testID="bid_form_skeleton" contentContainerStyle={column}>
      <View style={card}>
        <Bars heights={[28, 20, 20]} />
      </View>
      <View style={card}>
        <Bars heights={[22, 16, 16, 48, 48]} />
      </View>
      <View style={[card, withoutSides]}>
        <View style={sides}>
          <Bars heights={[22, COMMENT_FIELD_HEIGHT]} />
        </View>
        <TemplatesSkeleton titleHeight={24} />
      </View>
    </ScrollView>
  )
}

function Bars({heights}: {heights: number[]}) {
  const {bar} = useStyleSheet(orderBidStyleSheet)
  return (
    <View style={styles.bars}>
      {heights.map((height, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes.
        <Skeleton key={index} style={[bar, {height}]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({bars: {gap: 12}})
