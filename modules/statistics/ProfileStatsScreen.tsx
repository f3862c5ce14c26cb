/*
 * Gathers four independent statistics requests into one page of cards, inside an error boundary
 * that catches what fails while rendering. The requests start together, apart from those that wait
 * for the profile's id, and each card appears when its own answer arrives. Screen focus is shared
 * by the opening event and by the cards that take a visibility flag. Two of the cards lead on to
 * detail screens.
 */
import {useConditionalEffectOnce} from '@vandro/hooks'
import {DomainEnum} from '@vandro/ke-logger'
import {NAVIGATION, openUrl, rkeNavigation} from '@vandro/rke-navigation'
import {useIsFocused} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {ErrorBoundary, LoadFailure, useNavigateToSupport} from '~/shared/errors'
import {ScreenRoot} from '~/shared/ui/uikit/layout'
import {usekeProfileStatsBidEfficiencySummaryQuery} from './efficiency/efficiency.generated'
import {ProfileStatsBidsEfficiencySummary} from './efficiency/ProfileStatsBidsEfficiencySummary'
import {StatsPage} from './frames'
import {useKeProfileStatsClientsMarksQuery} from './marks/marks.generated'
import {ProfileStatsClientMarks} from './marks/ProfileStatsClientMarks'
import {ProfileStatsResponsesSummary} from './responses/ProfileStatsResponsesSummary'
import {useKeProfileStatsResponsesQuery} from './responses/responses.generated'
import {ProfileStatsAnalytics} from './statisticsAnalytics'
import {ProfileStatsTmlSummary} from './tariff/ProfileStatsTmlSummary'
import {useKeProfileStatsTmlSummaryQuery} from './tariff/tariff.generated'
import {TML_STATS_TITLE} from './tariff/tariffTexts'

/**
 * The boundary has to stand outside the screen: it catches errors of the components below it, not
 * of the one that renders it, so the hooks of ProfileStatsScreen are covered too.
 */
export function ProfileStatsScreenWithErrorBoundary() {
  return (
    <ErrorBoundary
      errorMessage="KE1-RenderError. ProfileStats fatal render error."
      domains={[DomainEnum.KE_PROFILE_STATS]}
      navigateToSupport={useNavigateToSupport()}
    >
      <ProfileStatsScreen />
    </ErrorBoundary>
  )
}

/** The overview. Each card has a request of its own, and is left out without an answer; only if all fail is it told. */
function ProfileStatsScreen() {
  const prepId = useAtomValue(profileIdAtom)
  const isFocused = useIsFocused()
  // Without an id these two requests would go out with an empty variable, so they are held back
  // until the id is there.
  const withProfile = {enabled: !!prepId}

  // The object's values are also used as a list below, so a query added here takes part in the
  // failure check and in the reload without further changes.
  const queries = {
    marks: useKeProfileStatsClientsMarksQuery({prepId}, withProfile),
    efficiency: usekeProfileStatsBidEfficiencySummaryQuery(undefined),
    tariff: useKeProfileStatsTmlSummaryQuery({prepId}, withProfile),
    responses: useKeProfileStatsResponsesQuery(undefined),
  }
  // Undefined while loading and after a failure alike, so a slow card and a failed one are both
  // simply absent.
  const marks = queries.marks.data?.keProfileStatsClientsMarks
  const efficiency = queries.efficiency.data?.keProfileStatsBidEfficiency
  const tariff = queries.tariff.data?.keProfileStatsTml
  const responses = queries.responses.data?.keProfileStatsResponses

  useConditionalEffectOnce(ProfileStatsAnalytics.ProfileStatisticsOpen, isFocused)

  const all = Object.values(queries)
  // True only for a query that failed before it ever had data, so a failed refresh keeps the cards
  // on the page. A query still waiting for the profile's id has not failed either, and holds this
  // view back.
  if (all.every(({isLoadingError}) => isLoadingError))
    return <LoadFailure reload={() => all.forEach(({refetch}) => void refetch())} />
  return (
    <ScreenRoot>
      <StatsPage>
        {marks && <ProfileStatsClientMarks clientsMarks={marks} openUrl={openUrl} />}
        {efficiency && (
          <ProfileStatsBidsEfficiencySummary
            title={efficiency.diagram.title}
            data={efficiency.summaryDiagram}
            isVisible={isFocused}
            onPress={() => rkeNavigation.goTo(NAVIGATION.ProfileStatsBidsEfficiency)}
          />
        )}
        {tariff && (
          <ProfileStatsTmlSummary
            tmlSummary={{
              block_title: TML_STATS_TITLE,
              title: tariff.summaryTitle,
              description: tariff.summaryDescription,
              diagram: tariff.diagram,
            }}
            isVisible={isFocused}
          />
        )}
        {responses && (
          <ProfileStatsResponsesSummary
            data={responses}
            prepId={prepId}
            isVisible={isFocused}
            onPress={() => rkeNavigation.goTo(NAVIGATION.ProfileStatResponses)}
          />
        )}
      </StatsPage>
    </ScreenRoot>
  )
}
