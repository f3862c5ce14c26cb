import {getDefaultStore} from 'jotai'
import {updates} from '~/platform/updates'
import {logUpdateFailure} from '../logUpdateFailure'
import {updateDownloadedBadgeAtom} from '../updateDownloadedBadge'
import {clearPendingMark, type PendingMark, readPendingMark, writePendingMark} from './pendingMark'
import {reportLaunch} from './reportLaunch'

/** An update counts as a success when the app has lived this long with it. */
const RESULT_AFTER_MS = 10_000

const NO_MARK: PendingMark = {isPending: false}

const logFailure = (error: unknown) => logUpdateFailure('telemetry error', error)

/** Reports how the last downloaded update has launched, and marks the next one. Never fails. */
export async function followLaunch() {
  const earlierMark = (await readPendingMark().catch(logFailure)) ?? NO_MARK
  let markedId: string | undefined

  function markDownloaded() {
    const {isPending, downloaded} = updates.state()
    if (!isPending || !downloaded || downloaded.id === markedId) return
    markedId = downloaded.id
    getDefaultStore().set(updateDownloadedBadgeAtom, true)
    writePendingMark(downloaded).catch(logFailure)
  }

  function reportResult() {
    try {
      reportLaunch(earlierMark)
    } catch (error) {
      logFailure(error)
    }
    // A mark of this launch belongs to the next one.
    if (!markedId) clearPendingMark().catch(logFailure)
  }

  if (updates.launch().isEmergency) reportResult()
  else setTimeout(reportResult, RESULT_AFTER_MS)
  markDownloaded()
  updates.onChange(markDownloaded)
}
