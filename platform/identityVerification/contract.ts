/** The SDK that checks a passport on its own screens, over those of the app. */
export interface IdentityVerification {
  /** Settles when the specialist has left the SDK. Refused while it is already open. */
  launch(options: VerificationOptions): Promise<void>
}

interface VerificationOptions {
  accessToken: string
  /** Called when the access token has run out. Without a new one the SDK tells the specialist so. */
  onTokenExpired(): Promise<string | undefined>
  locale: string
  isTestEnv: boolean
  /** The SDK's own address when left out. */
  apiUrl?: string
}
