import type {WebPage} from './contract'

export const webPage: WebPage = {
  origin: location.origin,
  host: location.host,
  globalText: name => String(Reflect.get(globalThis, name) ?? ''),
}
