export interface Back {
  /**
   * Listens to Android's back button; an iPhone has none. The handler says whether it handled the press. The last
   * subscriber is asked first, and a handled press goes no further; one that nobody handles leaves the app.
   * System windows and the toolkit's `Modal` take the press before any subscriber.
   *
   * Returns what ends the subscription.
   */
  subscribe(handler: () => boolean): () => void
}
