export interface Location {
  /** Asks the specialist when the phone hasn't done so yet. Tells whether the position may be read now. */
  requestPermission(): Promise<boolean>
  /** Takes as long as the phone needs. */
  getCurrentPosition(accuracy: 'balanced' | 'high'): Promise<Position>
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
