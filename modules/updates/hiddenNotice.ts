import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {noop} from '@vandro/utils'

const CLOSED_AT_KEY = 'releaseDownloadedAlertHiddenTs'
const HIDDEN_FOR_MS = 24 * 60 * 60 * 1000

export const storeReleaseDownloadedAlertHidden = () => StorageService.set(CLOSED_AT_KEY, Date.now())

/** Whether the notice of a downloaded update was closed within the last day. Never fails. */
export async function checkIfReleaseDownloadedAlertHidden() {
  const closedAt = Number.parseInt(String(await StorageService.get(CLOSED_AT_KEY).catch(noop)), 10)
  return Boolean(closedAt) && Date.now() - closedAt <= HIDDEN_FOR_MS
}
