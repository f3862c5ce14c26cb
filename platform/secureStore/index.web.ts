import type {SecureStore} from './contract'

// A browser has no encrypted store for a page: secrets lie readable in its local storage, under names of their own.
const PREFIX = 'secure.'

export const secureStore: SecureStore = {
  get: async key => localStorage.getItem(PREFIX + key),
  set: async (key, secret) => localStorage.setItem(PREFIX + key, secret),
  delete: async key => localStorage.removeItem(PREFIX + key),
}
