import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {noop} from '@vandro/utils'
import {os} from '~/platform/os'
import {permissions} from '~/platform/permissions'
import type {PermissionName, PermissionStatus} from '~/platform/permissions/contract'

/** How far the specialist lets the app follow their position. */
export enum PermissionType {
  ALWAYS = 'always',
  WHEN_IN_USE = 'when_in_use',
  DENIED = 'denied',
}

const ANDROID_12 = 31

type GeoPermission = Extract<PermissionName, `location${string}`>

function permissionsFor(withBackground: boolean): GeoPermission[] {
  if (os.name === 'ios')
    return withBackground ? ['locationAlways', 'locationWhenInUse'] : ['locationWhenInUse']
  if (Number(os.version) >= ANDROID_12) return ['locationWhenInUse', 'locationCoarse']
  return ['locationWhenInUse']
}

/** Where the rough place can be allowed by itself, that is enough. */
const reduce = (statuses: {locationWhenInUse: PermissionStatus; locationCoarse?: PermissionStatus}) =>
  statuses.locationCoarse === 'granted' ? 'granted' : statuses.locationWhenInUse

/** Never shows a dialog. */
export const checkGeoPermission = async (): Promise<PermissionStatus> =>
  reduce(await permissions.check(...permissionsFor(false)))

/** `screen` is reported to analytics as the page that asked. */
export async function requestGeoPermission(
  screen: string,
  withBackground = false,
): Promise<PermissionStatus> {
  const status = reduce(await permissions.request(...permissionsFor(withBackground)))
  DefaultAnalytics.permissionRequested('geolocation', status === 'granted' ? 1 : 0, status, screen).catch(
    noop,
  )
  return status
}

export async function getLocationPermissionType() {
  const statuses = await permissions.check('locationAlways', 'locationWhenInUse', 'locationCoarse')
  if (statuses.locationAlways === 'granted') return PermissionType.ALWAYS
  return reduce(statuses) === 'granted' ? PermissionType.WHEN_IN_USE : PermissionType.DENIED
}
