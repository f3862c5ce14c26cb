import {links} from '../links'
import type {WebViewProps} from './contract'

const WEB_ADDRESS = /^(https?|about|blob|data):/i

export const isWebAddress = (url: string) => WEB_ADDRESS.test(url)

export function followLink(url: string, onLink: WebViewProps['onLink']) {
  if (onLink?.(url)) return
  // No app takes it: as in the phone's browser, nothing happens.
  links.open(url).catch(() => undefined)
}
