import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {createContext} from 'react'

/** What the board knows about the order, for the events of the card's blocks. */
export const OrderCardAnalyticsContext = createContext<{extraData?: EventParams} | null>(null)
