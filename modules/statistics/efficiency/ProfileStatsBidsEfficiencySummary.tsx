/*
 * Draws the bid efficiency card of the overview: the chart in its widget mode, inside a card that
 * calls `onPress` when tapped.
 */
import {useConditionalEffectOnce} from '@vandro/hooks'
import {StyleSheet, View} from 'react-native'
import {OpeningCard} from '../frames'
import {ProfileStatsAnalytics} from '../statisticsAnalytics'
import {BidsEfficiencyDiagramChart} from './BidsEfficiencyDiagramChart'
import {convertEfficiencyDataToAnalitics, type EfficiencyDiagram} from './efficiencyFigures'

interface Props {
  title?: string | null
  data: EfficiencyDiagram
  isVisible: boolean
  onPress(): void
}

export function ProfileStatsBidsEfficiencySummary({title, data, isVisible, onPress}: Props) {
  // Mounting the card is not enough to send the event, `isVisible` has to be true as well. The
  // report is built from the same `data` that the chart draws.
  useConditionalEffectOnce(
    () => ProfileStatsAnalytics.ProfileStatsEfficiencySummaryShow(convertEfficiencyDataToAnalitics(data)),
    isVisible,
  )
  return (
    <OpeningCard testID="profile_stats_bid_efficiency_container" title={title} onPress={onPress}>
      <View style={styles.chart}>
        <BidsEfficiencyDiagramChart data={data} widgetMode />
      </View>
    </OpeningCard>
  )
}

const styles = StyleSheet.create({chart: {marginHorizontal: 8}})
