import {APP_VER} from '@vandro/ke-common/release/versions'
import type {LogData} from '@vandro/ke-logger'
import {errorMessageOf, fieldsOf} from '@vandro/ke-logger/serializeError'
import {networkState} from '~/platform/networkState'
import {updates} from '~/platform/updates'
import {currentRouteName} from './currentRouteName'

// Each group of keys gives what it can: a report without some of them is better than none.

type Keys = Record<string, string>

export function errorKeys({error, msgData}: LogData): Keys {
  const found = [fieldsOf(msgData).error, error].find(candidate => candidate instanceof Error)
  // The reporter keeps its keys: left out, they would be those of an earlier error.
  return {name: found?.name ?? '', stackTrace: found ? String(found.stack) : ''}
}

export function updateKeys(): Keys {
  const versionKey = {'uiSubVersion.appVersion': APP_VER}
  try {
    const {isEmergency, isEmbedded, updateId} = updates.launch()
    return {
      ...versionKey,
      'uiSubVersion.failedInstall': String(isEmergency),
      // The reports call it a first run until an update has replaced the script that came with the installed app.
      'uiSubVersion.isFirstRun': String(isEmbedded),
      // The client doesn't tell this of the update that runs.
      'uiSubVersion.isMandatory': 'false',
      'uiSubVersion.label': String(updateId),
    }
  } catch {
    return versionKey
  }
}

export async function networkKeys(): Promise<Keys> {
  const network = await networkState.read().then(
    ({type, isConnected, details}) => ({
      type: type || 'unknown',
      isConnected: isConnected ?? undefined,
      isConnectionExpensive: details?.isConnectionExpensive,
      cellularGeneration: type === 'cellular' ? (details?.cellularGeneration ?? undefined) : '',
    }),
    error => ({type: 'unknown', errorMsg: errorMessageOf(error)}),
  )
  return {networkInfo: JSON.stringify(network)}
}

export async function screenKeys(): Promise<Keys> {
  const currentScreen = await currentRouteName().catch(() => undefined)
  return {currentScreen: currentScreen ?? 'unknown'}
}
