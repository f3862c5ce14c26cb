/*
 * Sends the analytics of the offers statistics, for the card and for the full screen. Both go
 * through one report of the response rate and differ there in the screen name; the screen sends
 * its visit before that and the numbers of offers after it. The position of the offers switch goes
 * into the widget reports, and a change of the switch has an event of its own.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import type {
  KeProfileStatsOffersCount,
  KeProfileStatsResponses,
  KeProfileStatsResponsesBlock,
} from '@vandro/network/schema.generated'

// The reports call offers "client requests" and "listings".
const SCREEN = 'ClientRequestsScreen'

/**
 * With offers off the server's state is ignored. A null, missing or empty state becomes 'none'.
 */
const getProfileStatsWidgetState = (areOffersOn: boolean, state?: string | null) =>
  areOffersOn ? state || 'none' : 'disabled'

/**
 * JSON.stringify leaves out undefined but writes null, hence the "?? undefined". A rate of 80
 * without a time gives {"response_rate":80,"listings_enabled":true}, and a rate of 0 is kept.
 */
const getResponsesWidgetStateExtra = (responses: KeProfileStatsResponsesBlock, areOffersOn: boolean) =>
  JSON.stringify({
    response_rate: responses.responseRate.value ?? undefined,
    response_time_minutes: responses.averageTime?.value ?? undefined,
    listings_enabled: areOffersOn,
  })

/**
 * The last number of the history counts as the last month: [3, 0, 5] gives 5. An empty history
 * leaves last_month out.
 */
const getOffersCountWidgetStateExtra = ({value}: KeProfileStatsOffersCount, areOffersOn: boolean) =>
  JSON.stringify({last_month: value.at(-1), history: value, listings_enabled: areOffersOn})

function reportRateShown(screen_name: string, responses: KeProfileStatsResponsesBlock, areOffersOn: boolean) {
  CommonAnalytics.Shown({
    screen_name,
    widget_name: 'ClientRequestsStats',
    widget_state: getProfileStatsWidgetState(areOffersOn, responses.responseRate.state),
    widget_state_extra: getResponsesWidgetStateExtra(responses, areOffersOn),
  })
}

export function reportCardShown({responses}: KeProfileStatsResponses, areOffersOn: boolean) {
  reportRateShown('ProfileStatistics', responses, areOffersOn)
}

export function reportScreenShown({responses, offersCount}: KeProfileStatsResponses, areOffersOn: boolean) {
  CommonAnalytics.ScreenVisited({screen_name: SCREEN})
  reportRateShown(SCREEN, responses, areOffersOn)
  if (!offersCount) return
  CommonAnalytics.Shown({
    screen_name: SCREEN,
    widget_name: 'ClientRequestsAmount',
    // The reports expect the average time to answer here, and the numbers of requests in the extra.
    widget_state: responses.averageTime?.value ?? '',
    widget_state_extra: getOffersCountWidgetStateExtra(offersCount, areOffersOn),
  })
}

/**
 * The two flags may differ: asked to turn on while the setting stayed off is reported as 'turnOn'
 * with the state 'off'.
 */
export function reportSwitched({isAskedOn, isOn}: {isAskedOn: boolean; isOn: boolean}) {
  CommonAnalytics.Interacted({
    screen_name: SCREEN,
    widget_name: 'ClientRequestsToggle',
    widget_state: isOn ? 'on' : 'off',
    interaction_type: isAskedOn ? 'turnOn' : 'turnOff',
  })
}
