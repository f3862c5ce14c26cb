/*
 * Holds the event that useReviewBanner sends when it asks for a review.
 */
import {bareEvent, eventTable} from '@vandro/analytics/events/eventTable'

export const ReviewBannerAnalytics = eventTable({reviewBannerShown: bareEvent('ReviewBannerShow')})
