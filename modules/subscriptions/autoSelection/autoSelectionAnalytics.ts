/*
 * Sends the events of the auto-selection widgets, putting one shared screen name into both kinds
 * so that they are filed under the same screen.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'

export const AUTO_SELECTION_ANALYTICS_SCREEN_NAME = 'Рекомендации клиентам'

export const reportShown = (widget_name: string, widget_state: string | number) =>
  CommonAnalytics.Shown({screen_name: AUTO_SELECTION_ANALYTICS_SCREEN_NAME, widget_name, widget_state})

export const reportPress = (widget_name: string) =>
  CommonAnalytics.Interacted({screen_name: AUTO_SELECTION_ANALYTICS_SCREEN_NAME, widget_name})
