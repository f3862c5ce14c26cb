import {waitBriefly} from '@vandro/ke-common/loading/timeout'
import type {AnalyticsServiceType} from './AnalyticsEvent'
import type {AnalyticsService} from './AnalyticsService'

type AnalyticsServices = Partial<Record<AnalyticsServiceType, AnalyticsService>> & {
  CLICKHOUSE?: {sendEvents(): Promise<void>}
}

/** Empty until start-up fills it; events that are sent earlier reach nobody. */
export const analyticsServices: AnalyticsServices = {}

export function setupAnalyticServices(services: AnalyticsServices) {
  Object.assign(analyticsServices, services)
}

/** Sends what ClickHouse's back-end holds in memory: await it before a log-out or a reload. Never fails, nor takes long. */
export async function sendEvents() {
  if (analyticsServices.CLICKHOUSE) await waitBriefly(analyticsServices.CLICKHOUSE.sendEvents())
}
