/*
 * Permission checks and requests both run through one function here; they differ only in which
 * functions of the library it is given. The app's names are translated to the platform's own, and
 * the answers are laid out again under the app's names. On Android the result is wrapped so that a
 * refusal for good survives until the next check.
 */
import {
  checkMultiple,
  checkNotifications,
  openSettings,
  PERMISSIONS,
  type Permission,
  requestMultiple,
  requestNotifications,
} from 'react-native-permissions'
import {os} from '../os'
import {byName} from './byName'
import type {PermissionName, PermissionStatus, Permissions} from './contract'
import {rememberBlocked} from './rememberBlocked'

const {ANDROID, IOS} = PERMISSIONS

const systemNames: Partial<Record<PermissionName, Permission>> = os.select({
  android: {
    locationWhenInUse: ANDROID.ACCESS_FINE_LOCATION,
    locationCoarse: ANDROID.ACCESS_COARSE_LOCATION,
    camera: ANDROID.CAMERA,
  },
  ios: {
    locationWhenInUse: IOS.LOCATION_WHEN_IN_USE,
    locationAlways: IOS.LOCATION_ALWAYS,
    camera: IOS.CAMERA,
    photos: IOS.PHOTO_LIBRARY,
    tracking: IOS.APP_TRACKING_TRANSPARENCY,
  },
})

const grantedToAll: PermissionName[] = os.select({android: ['photos', 'tracking'], ios: []})

/** The system has a way of its own for notifications; the others go to it in one call, so that it asks once. */
async function readStatuses<Name extends PermissionName>(
  names: Name[],
  readSystem: typeof checkMultiple,
  readNotifications: typeof checkNotifications,
) {
  // Names without a system name drop out here: on Android `locationWhenInUse` and `photos` become
  // a list of one. The notifications wait for this answer, so a request doesn't put two dialogs up
  // at once.
  const statuses = await readSystem(names.flatMap(name => systemNames[name] ?? []))
  const notifications = names.some(name => name === 'notifications') ? await readNotifications() : undefined

  return byName(names, (name): PermissionStatus => {
    // This must come first: notifications have no entry in `systemNames` and would end as
    // "unavailable", as `locationCoarse` does on iOS.
    if (name === 'notifications' && notifications) return notifications.status
    if (grantedToAll.includes(name)) return 'granted'
    const systemName = systemNames[name]
    return systemName ? statuses[systemName] : 'unavailable'
  })
}

const system: Permissions = {
  check: (...names) => readStatuses(names, checkMultiple, checkNotifications),
  request: (...names) =>
    readStatuses(names, requestMultiple, () => requestNotifications(['badge', 'sound', 'alert'])),
  openSettings: page => openSettings(page),
}

export const permissions = os.select({android: rememberBlocked(system), ios: system})
