import type {Os, OsName} from './contract'

const ANDROID_API_LEVEL = 34

// Chosen before the app loads, because many modules read the name once: open the page with "?os=ios".
const name: OsName = new URLSearchParams(globalThis.location?.search).get('os') === 'ios' ? 'ios' : 'android'

export const os: Os = {
  name,
  version: name === 'ios' ? '18.2' : ANDROID_API_LEVEL,
  select: values => values[name],
}
