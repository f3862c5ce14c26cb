import {randomUUID} from 'node:crypto'
import {createAccounts} from '../../accounts'
import type {Account} from '../../contract'
import type {World} from '../../world'

export const LOGIN_ADDRESS = '/warp/v2/auth/login'

/** A finished login gives an address, and whoever opens it first gets the session's token. */
export function createLoginLinks(world: World) {
  const accounts = world.use(createAccounts)
  const accountByKey = new Map<string, Account>()

  return {
    create(account: Account) {
      const key = randomUUID()
      accountByKey.set(key, account)
      return `${LOGIN_ADDRESS}?key=${key}`
    },

    takeToken(key: string) {
      const account = accountByKey.get(key)
      accountByKey.delete(key)
      return account ? accounts.signIn(account) : null
    },
  }
}
