/** The install-attribution SDK: how the app came to be installed. */
export interface Attribution {
  /** The listener hears every delivery. Returns what ends the subscription. */
  onConversionData(listener: (conversion: Conversion) => void): () => void
  setHost(host: string): Promise<unknown>
  start(options: {devKey: string; isDebug: boolean}): Promise<unknown>
  logEvent(name: string, values: Record<string, unknown>): Promise<void>
  setCustomerId(id: string): Promise<void>
  /** The id of this installation. */
  getId(): Promise<string>
  /** Empty when the phone gives none. */
  getAdvertisingId(): Promise<string>
}

export interface Conversion {
  data?: {
    af_status?: string
    af_message?: string
    media_source?: string
    campaign?: string
    _prr?: string
  }
}
