import {LogTags, logger} from '@vandro/ke-logger'
import {getOrigins} from '@vandro/network/config/buildSettings'
import {retry} from '@vandro/utils/retry'
import {httpFetch} from '~/platform/http'
import {updates} from '~/platform/updates'
import type {PendingMark} from './pendingMark'

/** Tells the marketplace whether the update that an earlier launch downloaded is the one that runs now. */
export function reportLaunch({isPending, releaseId, updateId}: PendingMark) {
  const {isEmergency, updateId: currentUpdateId} = updates.launch()
  // The server takes the release of an emergency launch as it was stored, and 0 for an unknown one.
  if (isEmergency) return send(releaseId ?? 0, 'failed')
  if (!currentUpdateId || !isPending) return
  if (releaseId) return send(Number(releaseId), updateId === currentUpdateId ? 'success' : 'failed')
  logger.warn({msgData: {releaseId, currentUpdateId}}, `${LogTags.CodePush} empty telemetry releaseId`)
}

function send(releaseId: number | string, status: 'success' | 'failed') {
  void retry(() =>
    httpFetch(`${getOrigins().site}/codepush/telemetry`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify({releaseId, status}),
    }),
  )
  const {updateId, isEmergency, emergencyReason} = updates.launch()
  const msgData = {
    pendingReleaseId: releaseId,
    status,
    currentUpdateId: updateId ?? '',
    isEmergencyLaunch: isEmergency,
    emergencyLaunchReason: emergencyReason,
  }
  logger.info({msgData}, `${LogTags.CodePush} telemetry`)
}
