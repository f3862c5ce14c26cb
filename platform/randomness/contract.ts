export interface Randomness {
  /**
   * From now on `crypto.getRandomValues` is there, which a phone's script engine lacks. The entry calls it first,
   * because ids are made of these values from the start.
   */
  provide(): void
}
