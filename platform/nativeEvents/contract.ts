export interface NativeEvents {
  /**
   * The app's own native part is ready. Comes once, also for a listener that is late. Returns what ends the
   * subscription.
   */
  onNativeIsInitialized(listener: () => void): () => void
}
