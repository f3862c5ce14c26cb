export interface DeviceInfo {
  /** The name that the owner gave the phone. */
  name(): Promise<string>
  brand(): string
  /** The model's identifier, such as "iPhone14,7"; on Android the name of the board. */
  modelId(): string
  systemName(): string
  /** The version that people know, such as "14"; an Android API level comes from `apiLevel`. */
  systemVersion(): string
  /** -1 on iOS. */
  apiLevel(): Promise<number>
  isTablet(): boolean
  /** In bytes. */
  totalMemory(): Promise<number>
  /** Stays the same while the app is installed. */
  uniqueId(): Promise<string>
  /** Null on iOS. */
  androidId(): Promise<string | null>
  /** Null on Android. */
  vendorId(): Promise<string | null>
  /** Null on iOS. */
  macAddress(): Promise<string | null>
  carrier(): Promise<string>
  ipAddress(): Promise<string>
  userAgent(): Promise<string>
  applicationName(): string
  /** The version that the store shows. */
  nativeVersion(): string
  /** The installed build's own number, which rises with each build. */
  buildNumber(): string
}
