/*
 * Builds analytics events with the screen name already filled in, so that callers give no more
 * than a widget and its details.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {ANALYTICS_SCREEN_NAME_ACTIVE, ANALYTICS_SCREEN_NAME_NOT_ACTIVE} from '~/entities/ke-profile-entity'

interface Details {
  widget_state?: string | null
  widget_state_extra?: string | null
  interaction_type?: string
}

/**
 * Details are spread last, and leaving them out adds nothing to the event.
 */
const eventsOf = (screen_name: string) => ({
  visited: (from_page?: string) => CommonAnalytics.ScreenVisited({screen_name, from_page}),
  shown: (widget_name: string, details?: Details) =>
    CommonAnalytics.Shown({screen_name, widget_name, ...details}),
  interacted: (widget_name: string, details?: Details) =>
    CommonAnalytics.Interacted({screen_name, widget_name, ...details}),
})

/** The reports know some sheets under one of the two screen names, whichever screen has opened them. */
export const activeScreenEvents = eventsOf(ANALYTICS_SCREEN_NAME_ACTIVE)
/**
 * ConfirmNewCardModal reports here, although PaymentMethod, which opens it, reports under the
 * active screen.
 */
export const offerScreenEvents = eventsOf(ANALYTICS_SCREEN_NAME_NOT_ACTIVE)
