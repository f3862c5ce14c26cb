import type {PermissionName, PermissionStatus} from './contract'

export function byName<Name extends PermissionName>(
  names: Name[],
  statusOf: (name: Name) => PermissionStatus,
): Record<Name, PermissionStatus> {
  // `fromEntries` forgets which keys it was given.
  return Object.fromEntries(names.map(name => [name, statusOf(name)])) as Record<Name, PermissionStatus>
}
