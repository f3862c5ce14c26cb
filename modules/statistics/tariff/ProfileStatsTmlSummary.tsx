/*
 * Draws the small tariff card that opens the full tariff screen when pressed. It makes no request:
 * the parent gives it the summary and says whether the card is visible. The description goes
 * through the same text transformer as the texts of the full screen.
 */
import {useConditionalEffectOnce} from '@vandro/hooks'
import type {KeProfileStatsTmlDiagram} from '@vandro/network/schema.generated'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'
import {ProfileStatsDiagramSize} from '~/shared/ui/uikit-rke'
import {OpeningCard} from '../frames'
import {ProfileStatsAnalytics} from '../statisticsAnalytics'
import {TariffGauge} from './TariffGauge'
import {descriptionTextTransformer} from './tariffTexts'

/**
 * The title of the block heads the card, while the other title stands beside the gauge.
 */
interface Props {
  tmlSummary: {block_title: string; title: string; description: string; diagram: KeProfileStatsTmlDiagram}
  isVisible: boolean
}

export function ProfileStatsTmlSummary({tmlSummary, isVisible}: Props) {
  // Being mounted is not yet being seen, so the event is tied to the parent's flag. It takes no
  // params and can be handed over without a wrapper.
  useConditionalEffectOnce(ProfileStatsAnalytics.ProfileStatsTmlSummaryShow, isVisible)
  return (
    <OpeningCard
      testID="profile_stats_tml_summary_container"
      title={tmlSummary.block_title}
      onPress={() => rkeNavigation.goTo(NAVIGATION.ProfileStatsTml)}
    >
      <View style={styles.body}>
        <View style={styles.gauge}>
          <TariffGauge diagram={tmlSummary.diagram} size={ProfileStatsDiagramSize.SMALL} />
        </View>
        <View style={styles.texts}>
          <Typography font="BodyMCompactSemiBold">{tmlSummary.title}</Typography>
          <Typography font="BodyMCompact">{descriptionTextTransformer(tmlSummary.description)}</Typography>
        </View>
      </View>
    </OpeningCard>
  )
}

const styles = StyleSheet.create({
  body: {flexDirection: 'row', alignItems: 'center', margin: 8},
  gauge: {marginRight: 24},
  texts: {flex: 1, gap: 4},
})
