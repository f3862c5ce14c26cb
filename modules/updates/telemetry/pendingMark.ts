import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {likeUsual, parseStored} from '~/platform/keyValueStore/readStored'
import type {Update} from '~/platform/updates/contract'

const STATUS_KEY = 'expo-update-status'
/** Holds a JSON text, which the storage encodes once more. */
const IDS_KEY = 'expo-update-pending-ids'

/** What one launch leaves for the next: the update that it downloaded. */
export interface PendingMark {
  isPending: boolean
  releaseId?: Update['releaseId']
  updateId?: string
}

export async function readPendingMark(): Promise<PendingMark> {
  const {[STATUS_KEY]: status, [IDS_KEY]: ids} = await StorageService.multiGet([STATUS_KEY, IDS_KEY])
  return {...likeUsual(parseStored(likeUsual(ids, '')), {}), isPending: status === 'PENDING'}
}

export const writePendingMark = ({id, releaseId}: Update) =>
  Promise.all([
    StorageService.set(STATUS_KEY, 'PENDING'),
    StorageService.set(IDS_KEY, JSON.stringify({releaseId, updateId: id})),
  ])

export const clearPendingMark = () =>
  Promise.all([StorageService.set(STATUS_KEY, 'RUNNING'), StorageService.remove(IDS_KEY)])
