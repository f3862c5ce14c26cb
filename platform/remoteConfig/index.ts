import {answerAsTold} from '../recorder'
import type {RemoteConfig} from './contract'

let defaults: Record<string, boolean> = {}

export const remoteConfig: RemoteConfig = {
  setDefaults(values) {
    defaults = values
    return answerAsTold('remoteConfig', 'setDefaults', [values], undefined)
  },
  fetch: maxAgeSeconds => answerAsTold('remoteConfig', 'fetch', [maxAgeSeconds], undefined),
  fetchAndActivate: () => answerAsTold('remoteConfig', 'fetchAndActivate', [], false),
  getBoolean: key => answerAsTold('remoteConfig', 'getBoolean', [key], defaults[key] ?? false),
}
