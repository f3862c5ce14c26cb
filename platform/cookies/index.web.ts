/*
 * Deletes the cookies that the page can list, one after another by name.
 */
import type {Cookies} from './contract'

export const cookies: Cookies = {
  async clear() {
    for (const {name} of await cookieStore.getAll()) if (name) await cookieStore.delete(name)
  },
}
