import {keyValueStore} from '../keyValueStore'
import {readStored} from '../keyValueStore/readStored'
import {byName} from './byName'
import type {PermissionName, Permissions} from './contract'

const KEY = 'permissionAnswers'

/** What the specialist has said so far: something, or "no" for good. */
type Answers = Partial<Record<PermissionName, 'some' | 'blocked'>>

/** A store that fails only costs a needless request. */
const readAnswers = (): Promise<Answers> => readStored(KEY, {}).catch(() => ({}))

const keepAnswers = (answers: Answers) =>
  keyValueStore.setItem(KEY, JSON.stringify(answers)).catch(() => undefined)

/**
 * Android tells of a refusal for good only in the answer to a request. When it is merely read, the permission is
 * "denied", as if nobody had been asked yet. So the answer is kept until the specialist can have changed it.
 *
 * It says "blocked" too when its very first dialog was only closed, and would ask again.
 */
export const rememberBlocked = (system: Permissions): Permissions => ({
  async check(...names) {
    const [statuses, answers] = await Promise.all([system.check(...names), readAnswers()])
    return byName(names, name =>
      statuses[name] === 'denied' && answers[name] === 'blocked' ? 'blocked' : statuses[name],
    )
  },
  async request(...names) {
    const statuses = await system.request(...names)
    const answers = await readAnswers()
    for (const name of names) {
      if (statuses[name] !== 'blocked') answers[name] = 'some'
      else if (answers[name]) answers[name] = 'blocked'
    }
    await keepAnswers(answers)
    return statuses
  },
  async openSettings(page) {
    const names = Object.keys(await readAnswers())
    await keepAnswers(Object.fromEntries(names.map(name => [name, 'some'])))
    await system.openSettings(page)
  },
})
