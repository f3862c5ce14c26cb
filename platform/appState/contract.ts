/** "inactive" (a call, the app switcher) comes on an iPhone only; the last two when it can't tell yet. */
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
