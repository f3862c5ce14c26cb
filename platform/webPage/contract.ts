/** The page that holds the app in a browser. A phone has none: its texts are empty, and nothing happens there. */
export interface WebPage {
  /** "http://localhost:8080" */
  origin: string
  /** "localhost:8080" */
  host: string
  /** A text that the page has left for its scripts under a global name. */
  globalText(name: string): string
  reload(options: {scrollToTop: boolean}): void
  open(url: string, options: {inNewTab: boolean}): void
  /** One step back in the browser's history. */
  goBack(): void
}
