import type {Position} from '~/platform/location/contract'

export interface Coordinates {
  /** When it is sent, not when the phone was there. */
  timestamp: number
  priority: 1
  permission_answer_type: 'always' | 'when_in_use' | 'denied'
  coords: Position['coords']
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    setCoords: {data: Coordinates[]}
  }
}
