export interface ScriptEngine {
  /** From now on an uncaught error, fatal or not, neither ends the app nor is reported. */
  swallowUncaughtErrors(): void
  /** Tells of every promise that failed with nobody to handle it. */
  onUnhandledRejection(listener: (id: number, reason: unknown) => void): void
}
