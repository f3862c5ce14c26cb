// No screen reaches this.
import {webPage} from '~/platform/webPage'
import {sendEvents} from './analyticsServices'

/** Events that wait in memory would end with the page. */
const afterSending = (leave: () => void) => sendEvents().then(leave, leave)

export const safetyReload = (scrollToTop = false) => afterSending(() => webPage.reload({scrollToTop}))

export const safetyChangePage = (url: string, inNewTab = false) =>
  afterSending(() => webPage.open(url, {inNewTab}))

export const safetyGoBack = () => afterSending(webPage.goBack)
