/** The app's own native part, as far as it needs the session and the position. */
export interface NativeConfigurator {
  /** What the native part holds, as `setAuthorizationToken` was given it; empty when it holds none. */
  obtainAuthorizationToken(): string
  /** "JWT", a blank and the token; null at log-out. */
  setAuthorizationToken(token: string | null): void
  /** The session has ended because the server refused it. */
  tokenProlongationFailed(): void
  setBackgroundLocationEnabled(isEnabled: boolean): void
}
