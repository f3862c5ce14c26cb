/*
 * Passes the calls on to the browser's location, history and window.
 */
import type {WebPage} from './contract'

export const webPage: WebPage = {
  origin: location.origin,
  host: location.host,
  // A global that is absent or null gives an empty text, not "undefined".
  globalText: name => String(Reflect.get(globalThis, name) ?? ''),
  reload({scrollToTop}) {
    // Browsers bring back the scroll position after a reload, so it is moved just before leaving.
    if (scrollToTop) addEventListener('beforeunload', () => scrollTo(0, 0))
    location.reload()
  },
  open(url, {inNewTab}) {
    if (inNewTab) window.open(url, '_blank', 'noopener')
    else location.assign(url)
  },
  goBack: () => history.back(),
}
