/**
 * What an Android browser opens, in this order, for the "intent:" address of a page: the address that it stands for,
 * the page's own fallback, the store's page of the app. Such an address can also name a component of any app, an action
 * and data for it. A page may not have its way with those, so they are left out.
 */
export function addressesOfIntent(intent: string) {
  const [, rest = '', settings = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(intent) ?? []
  const values = new Map(settings.split(';').map(setting => [nameOf(setting), decodedValueOf(setting)]))
  const [scheme = '', app = '', fallback = ''] = ['scheme', 'package', 'S.browser_fallback_url'].map(name =>
    values.get(name),
  )
  return [
    ...(/^[a-z][a-z\d+.-]*$/i.test(scheme) ? [`${scheme}:${rest}`] : []),
    ...(/^https?:/i.test(fallback) ? [fallback] : []),
    ...(/^[\w.]+$/.test(app) ? [`market://details?id=${app}`] : []),
  ]
}

const nameOf = (setting: string) => setting.split('=', 1)[0]

function decodedValueOf(setting: string) {
  const value = setting.slice(setting.indexOf('=') + 1)
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}
