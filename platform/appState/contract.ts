/**
 * The last three are an iPhone's: "inactive" during a call or in the app switcher, "unknown" at the very start, and
 * "extension" never, since the app has none.
 */
export type AppStateName = 'active' | 'background' | 'inactive' | 'unknown' | 'extension'

export interface AppState {
  current(): AppStateName
  /** Returns what ends the subscription. */
  subscribe(listener: (state: AppStateName) => void): () => void
  /** Whether the specialist sees the app: no other app is in front of it, nor another tab of the browser. */
  isInFront(): boolean
  /** Called when that may have changed. Returns what ends the subscription. */
  watchFront(listener: () => void): () => void
  /** Acts now if the specialist sees the app, else at the next return to it. */
  onceInFront(act: () => void): void
}
