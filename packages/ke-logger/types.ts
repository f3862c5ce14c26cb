import type {QueryClient} from '@tanstack/react-query'

export type LevelName = 'trace' | 'debug' | 'info' | 'warn' | 'error' | 'fatal'

export interface LogData {
  /** The details of the call. An error under its `error` gives the record its stack trace. */
  msgData?: unknown
  /** Members of `DomainEnum`, the wider area first. */
  tags?: readonly string[]
  event?: Record<string, unknown>
  error?: unknown
  [field: string]: unknown
}

export interface FetcherContext {
  queryClient?: QueryClient
}

/** Gives fields that join a record's data once the record is stored. */
export type Fetcher = (context: FetcherContext) => Promise<object>

export type LogMethod = (data: LogData, message: string, extraFetchers?: Fetcher[]) => void

export type Logger = Record<LevelName, LogMethod>

export interface LogRecord {
  data: LogData
  message: string
  level: number
  /** Milliseconds since 1970. */
  time: number
}
