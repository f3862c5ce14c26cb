/*
 * Leaves the work to the cookie library and resolves when that has finished.
 */
import CookieManager from '@preeternal/react-native-cookie-manager'
import type {Cookies} from './contract'

export const cookies: Cookies = {
  async clear() {
    await CookieManager.clearAllStores()
  },
}
