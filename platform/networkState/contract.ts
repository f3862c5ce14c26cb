export interface NetworkState {
  read(): Promise<Network>
  /** Tells of the state as it is soon after the call, then of each change. */
  onChange(listener: (network: Network) => void): {remove(): void}
}

export interface Network {
  /** "wifi", "cellular", "none", "unknown" and others that a phone knows, such as "vpn". */
  type: string
  /** Null while the phone doesn't know. */
  isConnected: boolean | null
  /** Null without a connection. */
  details: {
    isConnectionExpensive: boolean
    /** "2g" to "5g"; null for every type but "cellular". */
    cellularGeneration: string | null
  } | null
}
