import type {EventParams} from '../events/AnalyticsEvent'
import {ClickHouseEventCreator} from './ClickHouseEventCreator'

const EVENTS = {
  SCREEN_VISITED: 'ScreenVisited',
  ACTION__SHOWN: 'WidgetShown',
  ACTION__INTERACTED: 'WidgetInteracted',
  FEEDBACK_FORM_SHOWN: 'FeedbackFormShown',
  // The reports know it with one "t".
  FEEDBACK_FORM_SUBMITTED: 'FeedbackFormSubmited',
} as const

type ScreenParams = EventParams & {screen_name: string | undefined}
type WidgetParams = ScreenParams & {widget_name: string}
type FeedbackParams = EventParams & {feedback_place: string; feedback_subject: string}

class CommonAnalyticsClass extends ClickHouseEventCreator {
  ScreenVisited = (params: ScreenParams) => this.track(EVENTS.SCREEN_VISITED, params)

  Shown = (params: WidgetParams) => this.track(EVENTS.ACTION__SHOWN, params)

  /** Writes the default `interaction_type` into the given object. */
  Interacted = (params: WidgetParams & {interaction_type?: string}) => {
    params.interaction_type ||= 'click'
    this.track(EVENTS.ACTION__INTERACTED, params)
  }

  FeedbackFormShown = (params: FeedbackParams) => this.track(EVENTS.FEEDBACK_FORM_SHOWN, params)

  FeedbackFormSubmitted = (params: FeedbackParams) => this.track(EVENTS.FEEDBACK_FORM_SUBMITTED, params)
}

export const CommonAnalytics = new CommonAnalyticsClass()
