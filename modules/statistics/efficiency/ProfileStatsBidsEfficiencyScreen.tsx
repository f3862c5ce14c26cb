/*
 * Shows the bid efficiency in detail: one query feeds the diagram with its alert and the list of
 * tips, and the analytics event waits until there is something to show. On unmount the cached
 * answer is reset, so a later visit loads afresh instead of starting from the old figures.
 */
import {useQueryClient} from '@tanstack/react-query'
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useConditionalEffectOnce} from '@vandro/hooks'
import {useEffect} from 'react'
import {LoadFailure} from '~/shared/errors'
import {hasNotch} from '~/shared/ui/uikit-rke/styles/cutout'
import {StatsPage} from '../frames'
import {ProfileStatsAnalytics} from '../statisticsAnalytics'
import {BidsEfficiencyDiagram} from './BidsEfficiencyDiagram'
import {BidsEfficiencyTipsList} from './BidsEfficiencyTipsList'
import {
  type KeProfileStatsBidEfficiencyQuery,
  usekeProfileStatsBidEfficiencyQuery,
} from './efficiency.generated'
import {convertEfficiencyDataToAnalitics} from './efficiencyFigures'

type Efficiency = NonNullable<KeProfileStatsBidEfficiencyQuery['keProfileStatsBidEfficiency']>

const NOTCH_PADDING = 16

export function ProfileStatsBidsEfficiencyScreen() {
  const queryClient = useQueryClient()
  const {data, isError, refetch} = usekeProfileStatsBidEfficiencyQuery(undefined)
  const efficiency = data?.keProfileStatsBidEfficiency

  // Must come after the query: a reset while the screen still reads it would send the request again.
  useEffect(
    () => () =>
      void queryClient.resetQueries({queryKey: usekeProfileStatsBidEfficiencyQuery.getKey(undefined)}),
    [queryClient],
  )
  useConditionalEffectOnce(() => efficiency && reportShown(efficiency), efficiency)

  // Data is checked before the error, so a failed refetch that still has an older answer keeps the
  // diagram on screen. Without data, a request under way and an answer with a null efficiency both
  // render nothing, as `isError` is false.
  if (!efficiency) return isError && <LoadFailure reload={() => void refetch()} />
  return (
    <StatsPage testID="profile_stats_bid_efficiency_screen_scrollview">
      <BidsEfficiencyDiagram diagram={efficiency.diagram} alert={efficiency.alert} />
      <BidsEfficiencyTipsList
        title={efficiency.tipsTitle}
        tips={efficiency.tips}
        paddingBottom={hasNotch() ? NOTCH_PADDING : 0}
      />
    </StatsPage>
  )
}

function reportShown({diagram, alert}: Efficiency) {
  ProfileStatsAnalytics.ProfileStatsEfficiencyShow(convertEfficiencyDataToAnalitics(diagram))
  // The alert is optional, and its event must not be sent for a screen that shows none.
  if (!alert) return
  CommonAnalytics.Shown({
    screen_name: 'ProfileStatsBidsEfficiency',
    widget_name: 'EfficiencyAlert',
    widget_state: '',
    widget_state_extra: '',
  })
}
