import type {ComponentType, ReactElement, Ref} from 'react'

/** A web page inside a screen, as large as its parent. */
export type WebView = ComponentType<WebViewProps>

export interface WebViewProps {
  ref?: Ref<WebViewHandle>
  /** With a body, the page is asked for by POST. */
  source: {uri: string; body?: string}
  /** Shown while the first page loads. */
  loadingIndicator?: ReactElement
  /** Shown in the place of a page that couldn't be loaded. A browser's frame doesn't tell of it. */
  Failure: ComponentType<{reload(): void}>
  onNavigationStateChange?(state: NavigationState): void
  /**
   * The page wants to open an address that is no web page. True: the app has dealt with it. Otherwise the phone
   * opens it in the app that takes it.
   */
  onLink?(url: string): boolean
  onError?(error: WebViewError): void
}

export interface WebViewHandle {
  goBack(): void
  goForward(): void
}

interface NavigationState {
  url: string
  canGoBack: boolean
  canGoForward: boolean
}

interface WebViewError {
  code: number
  description: string
  /** iOS only. */
  domain?: string
  loading: boolean
  title: string
}
