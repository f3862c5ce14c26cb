/*
 * Shows the offer statistics in full: a notice if offers are off, the response rate and time, then
 * the counts with the switch. The figures come from the query, the state of the switch and of the
 * notice from `useResponsesSettingsControls` for the current profile.
 */
import {useConditionalEffectOnce} from '@vandro/hooks'
import {useAtomValue} from 'jotai'
import {useRef} from 'react'
import type {ScrollView} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {LoadFailure} from '~/shared/errors'
import {StatsBlock, StatsPage} from '../frames'
import {OffersCountAndSwitcherWidget} from './OffersCountAndSwitcherWidget'
import {ProfileStatsDisabledResponsesAlert} from './ProfileStatsDisabledResponsesAlert'
import {ResponsesRateAndAverageTimeWidget} from './ResponsesRateAndAverageTimeWidget'
import {useKeProfileStatsResponsesQuery} from './responses.generated'
import {reportScreenShown} from './responsesAnalytics'
import {useResponsesSettingsControls} from './useResponsesSettingsControls'

export function ProfileStatsResponsesScreen() {
  // Lets the notice's button scroll to the end of the page, where the switch is. The block with
  // the switch therefore has to stay last.
  const page = useRef<ScrollView>(null)
  const controls = useResponsesSettingsControls(useAtomValue(profileIdAtom))
  const {data: answer, isError, refetch} = useKeProfileStatsResponsesQuery(undefined)
  const data = answer?.keProfileStatsResponses

  // The report says whether offers are on, so it waits for the profile info as well as for the
  // figures; sent earlier, it could carry a state that is not loaded yet.
  useConditionalEffectOnce(
    () => data && reportScreenShown(data, !controls.isDisabledResponsesAlertVisibleSummary),
    data && !controls.isProfilesInfoLoading,
  )

  if (!data) return isError && <LoadFailure reload={() => void refetch()} />
  return (
    <StatsPage ref={page}>
      {controls.isDisabledResponsesAlertVisible && (
        <ProfileStatsDisabledResponsesAlert
          onActionPress={() => page.current?.scrollToEnd({animated: true})}
        />
      )}
      <StatsBlock>
        <ResponsesRateAndAverageTimeWidget responses={data.responses} />
      </StatsBlock>
      <StatsBlock>
        <OffersCountAndSwitcherWidget
          offersCount={data.offersCount}
          isResponsesSwitcherChecked={controls.isSwitcherChecked}
          isResponsesSwitcherDisabled={controls.isSwitcherDisabled}
          actionButtonHandler={controls.actionButtonHandler}
        />
      </StatsBlock>
    </StatsPage>
  )
}
