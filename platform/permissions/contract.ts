/**
 * "denied": not asked yet, or refused in a way that lets the app ask again. "blocked": only the system's settings
 * can change it. Android may tell so only when it is asked: a request of what was "denied" then shows no dialog.
 */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable'

export type PermissionName =
  | 'notifications'
  /** Android: the exact place. */
  | 'locationWhenInUse'
  /** Android only. From version 12 on it must be asked for together with the exact place. */
  | 'locationCoarse'
  /** Also in the background. On Android the app doesn't declare it, since nothing there reads the place without a screen. */
  | 'locationAlways'
  | 'camera'
  /** Granted on Android, whose photo picker needs none. */
  | 'photos'
  /** Following the specialist across apps. Granted on Android, which asks nobody. */
  | 'tracking'

export interface Permissions {
  /** Reads without asking: `const {camera} = await permissions.check('camera')`. */
  check<Name extends PermissionName>(...names: Name[]): Promise<Record<Name, PermissionStatus>>
  /** Asks the specialist for what is "denied", all names at once, and reads what they all are then. */
  request<Name extends PermissionName>(...names: Name[]): Promise<Record<Name, PermissionStatus>>
  /** Opens the app's page of the system's settings, or the page of its notifications. */
  openSettings(page: 'application' | 'notifications'): Promise<void>
}
