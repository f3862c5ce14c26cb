export interface Links {
  /** The address that started the app, if one did. */
  launchUrl(): Promise<string | null>
  /** Addresses that the system hands to the running app. Returns what ends the subscription. */
  subscribe(listener: (url: string) => void): () => void
  /** Whether some app on the phone, this one included, takes the address. */
  canOpen(url: string): Promise<boolean>
  /** Hands the address to the app that takes it; fails when none does, or with `BlockedPageError`. */
  open(url: string): Promise<void>
}

/** A browser opens a page only soon after a tap, and tells the specialist little of one that it has held back. */
export class BlockedPageError extends Error {
  override name = 'BlockedPageError'
}
