import type {FetcherContext} from '@vandro/ke-logger'

/** Who sends the events. */
export interface AnalyticsV2Issuer {
  platform: string
  app_name: string
  config_version: string
  app_ver?: string
  os_version?: string
  carrier?: string
  device_brand?: string
}

export interface AnalyticsV2Event {
  event_name: string
  payload?: object
  /** Milliseconds since 1970. */
  event_ts: number
  event_id: string
  /** Added once the event is stored. */
  issuer?: AnalyticsV2Issuer
}

export type IssuerFetcher = (context: FetcherContext) => Promise<{issuer: AnalyticsV2Issuer}>
