export interface Cookies {
  /** Takes away all that servers have left: through the app's own requests, and through the web pages shown in it. */
  clear(): Promise<void>
}
