export enum AnalyticsServiceType {
  APPSFLYER = 'APPSFLYER',
  PUSH_SENDER = 'PUSH_SENDER',
  CLICKHOUSE = 'CLICKHOUSE',
  FIREBASE = 'FIREBASE',
}

/** The order of the fields matters: the push sender takes the first one as its tag's value. */
export type EventParams = Record<string, unknown>

export interface EventExtras {
  /** The ClickHouse schema of the event. */
  schema?: string
}

export interface AnalyticsEvent {
  type: string
  params?: EventParams
  extras?: EventExtras
  /** Other names of the event, each for one back-end. */
  aliases?: Partial<Record<AnalyticsServiceType, string>>
}

export const COMMON_EXTRAS: Readonly<EventExtras> = {schema: 'kedesk'}
