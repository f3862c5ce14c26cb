/** The page that holds the app in a browser. A phone has none, and nothing happens there. */
export interface WebPage {
  reload(options: {scrollToTop: boolean}): void
  open(url: string, options: {inNewTab: boolean}): void
  /** One step back in the browser's history. */
  goBack(): void
}
