import * as Store from 'expo-secure-store'
import type {SecureStore} from './contract'

// A push may wake the app while the phone is locked, and the app then needs its session.
const options = {keychainAccessible: Store.AFTER_FIRST_UNLOCK}

export const secureStore: SecureStore = {
  get: key => Store.getItemAsync(key, options),
  set: (key, secret) => Store.setItemAsync(key, secret, options),
  delete: key => Store.deleteItemAsync(key, options),
}
