/** Switches that are set from afar, for all phones at once. */
export interface RemoteConfig {
  setDefaults(defaults: Record<string, boolean>): Promise<void>
  /** Asks the server again when the last answer is older than this. */
  fetch(maxAgeSeconds: number): Promise<void>
  /** Tells whether the fetched values differ from those in force before. */
  fetchAndActivate(): Promise<boolean>
  getBoolean(key: string): Promise<boolean>
}
