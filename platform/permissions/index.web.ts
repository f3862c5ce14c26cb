/*
 * Plays the phone's permissions in a browser, from one record of statuses that `kept` holds. The
 * hand writes that record from outside, a request changes what is "denied" in it to the told
 * answer, and a check reads it. On Android both pass through `rememberBlocked`, as on a real
 * phone.
 */
import {os} from '../os/index.web'
import type {Phone} from '../phone/contract'
import {keep, kept} from '../phone/kept'
import {answerAsTold} from '../recorder'
import {byName} from './byName'
import type {PermissionName, PermissionStatus, Permissions} from './contract'
import {rememberBlocked} from './rememberBlocked'

type Statuses = Record<PermissionName, PermissionStatus>

/** The phone of somebody who has allowed everything. */
const ALL_GRANTED: Statuses = {
  notifications: 'granted',
  locationWhenInUse: 'granted',
  locationCoarse: os.select({android: 'granted', ios: 'unavailable'}),
  locationAlways: os.select({android: 'unavailable', ios: 'granted'}),
  camera: 'granted',
  photos: 'granted',
  tracking: 'granted',
}

const readStatuses = () => kept('permissions', ALL_GRANTED)
/**
 * `keep` replaces the whole value, so the other statuses must be written along with the changed
 * ones.
 */
const change = (changes: Partial<Statuses>) => keep('permissions', {...readStatuses(), ...changes})
const isName = (name: string): name is PermissionName => name in ALL_GRANTED

const system: Permissions = {
  /** An Android phone keeps a refusal for good to itself: see `rememberBlocked`. */
  async check(...names) {
    const statuses = readStatuses()
    return byName(names, name =>
      os.name === 'android' && statuses[name] === 'blocked' ? 'denied' : statuses[name],
    )
  },
  /** The specialist refuses, unless told otherwise: `phone.tell('permissions', 'request', 'granted')`. */
  async request(...names) {
    const answer = await answerAsTold<PermissionStatus>('permissions', 'request', names, 'denied')
    // Chosen before anything changes: "blocked" and "granted" names keep their status, whatever
    // the told answer is. One answer goes to all the asked names.
    const asked = names.filter(name => readStatuses()[name] === 'denied')
    change(byName(asked, () => answer))
    // Read again, to include the change. Unlike `check`, this lets "blocked" through on Android,
    // and `rememberBlocked` learns of it from here.
    return byName(names, name => readStatuses()[name])
  },
  openSettings: page => answerAsTold('permissions', 'openSettings', [page], undefined),
}

export const permissions = os.select({android: rememberBlocked(system), ios: system})

export const permissionsHand: Pick<Phone, 'permission'> = {
  permission(name, status) {
    if (!isName(name)) throw new Error(`No permission "${name}": ${Object.keys(ALL_GRANTED).join(', ')}`)
    change({[name]: status})
  },
}
