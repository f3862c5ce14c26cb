/*
 * Tells the system from react-native's `Platform`; whatever isn't iOS counts as Android.
 */
import {Platform} from 'react-native'
import type {Os, OsName} from './contract'

const name: OsName = Platform.OS === 'ios' ? 'ios' : 'android'

export const os: Os = {
  name,
  version: Platform.Version,
  select: values => values[name],
}
