import {keyValueStore} from '../keyValueStore'
import {byName} from './byName'
import type {PermissionName, Permissions} from './contract'

const KEY = 'blockedPermissions'

async function readBlocked(): Promise<PermissionName[]> {
  // A store that fails only costs a needless request.
  const text = await keyValueStore.getItem(KEY).catch(() => null)
  return text ? JSON.parse(text) : []
}

const keepBlocked = (names: PermissionName[]) =>
  keyValueStore.setItem(KEY, JSON.stringify(names)).catch(() => undefined)

/**
 * Android tells of a refusal for good only in the answer to a request. When it is merely read, the permission is
 * "denied", as if nobody had been asked yet. So the answer is kept until the specialist can have changed it.
 */
export const rememberBlocked = (system: Permissions): Permissions => ({
  async check(...names) {
    const [statuses, blocked] = await Promise.all([system.check(...names), readBlocked()])
    return byName(names, name =>
      statuses[name] === 'denied' && blocked.includes(name) ? 'blocked' : statuses[name],
    )
  },
  async request(...names) {
    const statuses = await system.request(...names)
    const others = (await readBlocked()).filter(name => !names.some(asked => asked === name))
    await keepBlocked([...others, ...names.filter(name => statuses[name] === 'blocked')])
    return statuses
  },
  async openSettings(page) {
    await keepBlocked([])
    await system.openSettings(page)
  },
})
