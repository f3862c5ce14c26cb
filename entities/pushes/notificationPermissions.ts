/*
 * Reads the notification permission and, where that can help, asks for it. The check alone never
 * brings up a question, while the request logs the status it finds and the answer it gets.
 */
import {DomainEnum, logger} from '@vandro/ke-logger'
import {permissions} from '~/platform/permissions'
import type {PermissionStatus} from '~/platform/permissions/contract'

/**
 * Stricter than the request below: "limited" gives false here but true there.
 */
export const checkNotificationPermissions = async () =>
  (await permissions.check('notifications')).notifications === 'granted'

/** Asks the specialist where the system still lets the app ask. True when notifications may be shown. */
export async function requestNotificationPermissions() {
  const {notifications: status} = await permissions.check('notifications')
  logStep('checkNotifications', status)
  // Only "denied" leads to a question. "blocked" ends here with false, "limited" and "unavailable"
  // with true.
  if (status !== 'denied') return status !== 'blocked'

  const {notifications: answer} = await permissions.request('notifications')
  logStep('requestNotifications', answer)
  return answer === 'granted'
}

const logStep = (action: string, status: PermissionStatus) =>
  logger.info(
    {msgData: {status}, event: {action, start: Date.now()}, tags: [DomainEnum.KE_CORE]},
    `Run ${action} in requestNotificationPermissions`,
  )
