import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {deepMerge} from './deepMerge'
import type {Log} from './types'

/** The row's text with the extra data merged into it at every depth. */
export function applyExtraData(row: Log, extraData: object): string {
  try {
    return JSON.stringify(deepMerge(JSON.parse(row.data), extraData))
  } catch (error) {
    debugConsole.warn(`Error at applyExtraData on id: ${row.id}`, error)
    return row.data
  }
}
