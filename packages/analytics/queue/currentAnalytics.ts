import type {AnalyticsV2Service} from './createAnalyticsService'

let current: AnalyticsV2Service | undefined

/** There is one current service, whatever its name. The one before it is not stopped. */
export function setAnalytics(_name: string, service: AnalyticsV2Service) {
  current = service
}

export function getAnalytics(): AnalyticsV2Service {
  if (!current) throw new Error('Analytics-v2 is not found. Did you forget to set it up using setAnalytics?')
  return current
}

export const isAnalyticsSet = () => current !== undefined

export function destroyAnalytics() {
  current?.destroy()
  current = undefined
}

/** Throws while no service is set. */
export const registerEvent: AnalyticsV2Service['registerEvent'] = (...event) =>
  getAnalytics().registerEvent(...event)

/** @unreached */
export const registerEventTest = registerEvent
