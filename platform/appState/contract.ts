/** "inactive" (a call, the app switcher) comes on an iPhone only; the last two when it can't tell yet. */
export type AppStateName = 'active' | 'background' | 'inactive' | 'unknown' | 'extension'

export interface AppState {
  current(): AppStateName
  /** Returns what ends the subscription. */
  subscribe(listener: (state: AppStateName) => void): () => void
  /** Acts now if the specialist sees the app, else at the next return to it, also from another tab of the browser. */
  onceInFront(act: () => void): void
}
