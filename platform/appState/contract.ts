/** "inactive" (a call, the app switcher) comes on an iPhone only; the last two when it can't tell yet. */
export type AppStateName = 'active' | 'background' | 'inactive' | 'unknown' | 'extension'

export interface AppState {
  current(): AppStateName
  /** Returns what ends the subscription. */
  subscribe(listener: (state: AppStateName) => void): () => void
}
