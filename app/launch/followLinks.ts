import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {handleDeepLink} from '~/entities/deep-links'
import {links} from '~/platform/links'

let earlyLink: string | undefined

/** An iPhone that a push has started tells of the link that opens the app before the app is drawn, and only then. */
export const keepEarlyLink = () =>
  links.subscribe(url => {
    earlyLink = url
  })

/**
 * Opens the link that started the app, and those that come while it runs. They wait for `ready`: among other things, the
 * stored profile tells whether a registration is under way. Returns what ends it.
 */
export function followLinks(ready: Promise<unknown>, onFailure: (error: unknown) => void) {
  async function open(url: string) {
    const [{dispatch}] = await Promise.all([getAppStore(), ready])
    await dispatch(handleDeepLink(url))
  }

  async function openLaunchLink() {
    const url = earlyLink ?? (await links.launchUrl())
    earlyLink = undefined
    if (!url) return
    DefaultAnalytics.appStartedByLink(url)
    await open(url)
  }

  openLaunchLink().catch(onFailure)
  return links.subscribe(url => void open(url).catch(onFailure))
}
