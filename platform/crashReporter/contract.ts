export interface CrashReporter {
  setUserId(id: string): Promise<void>
  /** Adds these to the keys that every later report carries. */
  setKeys(keys: Record<string, string>): Promise<void>
  /** Adds a line to the log that goes with the next report. */
  log(line: string): void
  recordError(message: string): void
  recordUnhandledRejection(id: number, reason: unknown): void
}
