import type {WebPage} from './contract'

export const webPage: WebPage = {
  reload({scrollToTop}) {
    if (scrollToTop) addEventListener('beforeunload', () => scrollTo(0, 0))
    location.reload()
  },
  open(url, {inNewTab}) {
    if (inNewTab) window.open(url, '_blank', 'noopener')
    else location.assign(url)
  },
  goBack: () => history.back(),
}
