export interface Randomness {
  /**
   * From now on `crypto.getRandomValues` and `crypto.randomUUID` are there, which a phone's script engine lacks. The
   * entry calls it first, because ids are made of them from the start.
   */
  provide(): void
}
