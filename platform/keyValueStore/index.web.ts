import type {KeyValueStore} from './contract'
import {withCallbacks} from './withCallbacks'

export const keyValueStore: KeyValueStore = withCallbacks({
  getItem: async key => localStorage.getItem(key),
  setItem: async (key, text) => localStorage.setItem(key, text),
  removeItem: async key => localStorage.removeItem(key),
  multiGet: async keys => keys.map(key => [key, localStorage.getItem(key)]),
})
