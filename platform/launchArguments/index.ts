/*
 * Takes each argument from the native library at the moment it is asked for, through
 * `readArguments`.
 */
import {LaunchArguments as SystemArguments} from 'react-native-launch-arguments'
import type {LaunchArguments} from './contract'
import {readArguments} from './readArguments'

export const launchArguments: LaunchArguments = readArguments(name => {
  const value: unknown = SystemArguments.value<Record<string, unknown>>()[name]
  // A value may be no string: a 0 becomes "0", which `isOn` takes as off.
  return value === undefined || value === null ? undefined : String(value)
})
