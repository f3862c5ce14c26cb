/*
 * Sends the survey's events, adding the same widget name to each.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'

interface SlideEvent {
  screen_name: string
  widget_state?: string
  widget_state_extra?: string
}

const widget_name = 'discount_packages'

/**
 * With nothing chosen this gives `selectedPrice=undefined`, so the field is filled even then.
 */
export const priceState = (price: number | undefined) => `selectedPrice=${price}`

export const reportShown = (event: SlideEvent) => CommonAnalytics.Shown({widget_name, ...event})

export const reportInteraction = (interaction_type: string, event: SlideEvent) =>
  CommonAnalytics.Interacted({widget_name, interaction_type, ...event})
