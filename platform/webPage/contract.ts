/** The page that the app runs in. On a phone there is none, and every text is empty. */
export interface WebPage {
  /** "http://localhost:8080" */
  origin: string
  /** "localhost:8080" */
  host: string
  /** A text that the page has left for its scripts under a global name. */
  globalText(name: string): string
}
