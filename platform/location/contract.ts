/** `isWanted`: a person waits for it, and isn't merely opening a map. */
export interface Location {
  /**
   * Asks the specialist when the phone hasn't done so yet, or has allowed only a rough position that is wanted. Tells
   * whether the position may be read now.
   */
  requestPermission(isWanted: boolean): Promise<boolean>
  /**
   * Takes as long as the phone needs. A wanted one is of this moment, and Android may offer to switch its location on. For
   * a map that opens, where the phone was a minute ago will do.
   */
  getCurrentPosition(accuracy: 'balanced' | 'high', isWanted: boolean): Promise<Position>
}

export interface Position {
  coords: {
    latitude: number
    longitude: number
    accuracy: number | null
    altitude: number | null
    altitudeAccuracy: number | null
    heading: number | null
    speed: number | null
  }
  /** When the phone was there, in milliseconds. */
  timestamp: number
}
