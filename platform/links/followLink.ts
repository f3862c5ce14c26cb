import {links} from '.'

/** Opens a link that was tapped in a page or a text, unless `onLink` says that the app has dealt with it. */
export function followLink(url: string, onLink?: (url: string) => boolean) {
  if (onLink?.(url)) return
  // No app takes it: as in the phone's browser, nothing happens.
  links.open(url).catch(() => undefined)
}
