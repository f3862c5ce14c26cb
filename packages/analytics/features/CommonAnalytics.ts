/*
 * Makes the events that are not tied to one feature: screen visits, widgets and the feedback form.
 * They go to ClickHouse under the common schema, by the row's key or by the name given in the row.
 */
import type {EventParams} from '../events/AnalyticsEvent'
import {event, eventTable, mappedEvent} from '../events/eventTable'

type ScreenParams = EventParams & {screen_name: string | undefined}
type WidgetParams = ScreenParams & {widget_name: string}
type FeedbackParams = EventParams & {feedback_place: string; feedback_subject: string}

export const CommonAnalytics = eventTable({
  ScreenVisited: event<ScreenParams>(),
  Shown: event<WidgetParams>('WidgetShown'),
  /** Writes the default `interaction_type` into the given object. */
  Interacted: mappedEvent('WidgetInteracted', (params: WidgetParams & {interaction_type?: string}) => {
    // An empty string gets the default too, while 'turnOn' stays as it is.
    params.interaction_type ||= 'click'
    return params
  }),
  FeedbackFormShown: event<FeedbackParams>(),
  // The reports know it with one "t".
  FeedbackFormSubmitted: event<FeedbackParams>('FeedbackFormSubmited'),
})
