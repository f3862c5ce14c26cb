/*
 * Draws the overview's card on work with offers: the response rate, the average time if there is
 * one, and the notice when offers are off. The figures come from the parent and the offer state
 * from `useResponsesSettingsControls`, and tapping the card calls `onPress`.
 */
import {useConditionalEffectOnce} from '@vandro/hooks'
import type {KeProfileStatsResponses} from '@vandro/network/schema.generated'
import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'
import {OpeningCard} from '../frames'
import {ProfileStatsDisabledResponsesAlert} from './ProfileStatsDisabledResponsesAlert'
import {prepareResponseRate} from './responseFigures'
import {reportCardShown} from './responsesAnalytics'
import {useResponsesSettingsControls} from './useResponsesSettingsControls'

/** The card shows no more of the title, which the detail screen has in full. */
const TIME_CAPTION_LENGTH = 23

interface Props {
  data: KeProfileStatsResponses
  prepId: string
  isVisible: boolean
  onPress(): void
}

export function ProfileStatsResponsesSummary({data, prepId, isVisible, onPress}: Props) {
  const {isDisabledResponsesAlertVisibleSummary: areOffersOff, isProfilesInfoLoading} =
    useResponsesSettingsControls(prepId)
  const {responseRate, averageTime} = data.responses
  // The event needs a visible card and loaded profile info, because it also reports whether offers
  // are on, the opposite of `areOffersOff`.
  useConditionalEffectOnce(() => reportCardShown(data, !areOffersOff), isVisible && !isProfilesInfoLoading)

  // A rate of null reads "-", so the first column is there in either case. Without an average time
  // it takes the full width. A longer title is cut after 23 characters, even inside a word and
  // without an ellipsis.
  return (
    <OpeningCard testID="profile_stats_responses_container" title="Работа с предложениями" onPress={onPress}>
      {areOffersOff && <ProfileStatsDisabledResponsesAlert summaryMode />}
      <View style={styles.columns}>
        <Column value={prepareResponseRate(responseRate.value)} caption="ответов на предложения" />
        {averageTime && (
          <Column value={averageTime.value} caption={averageTime.title.slice(0, TIME_CAPTION_LENGTH)} />
        )}
      </View>
    </OpeningCard>
  )
}

function Column({value, caption}: {value: string | number; caption: string}) {
  return (
    <View style={styles.column}>
      <Typography font="HeadingM">{value}</Typography>
      <Typography font="BodyMCompact">{caption}</Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  columns: {flexDirection: 'row', gap: 16, margin: 8},
  column: {flex: 1, gap: 2},
})
