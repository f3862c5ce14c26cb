/*
 * Asks for the tracking permission and reads the advertising id that depends on it. The install
 * record awaits `askPermission` first, so the question is put where its answer is also told to
 * analytics.
 */
import {DomainEnum, logger} from '@vandro/ke-logger'
import {isTestEnv, noop} from '@vandro/utils'
import {attribution} from '~/platform/attribution'
import {permissions} from '~/platform/permissions'
import {DefaultAnalytics} from '../usage/DefaultAnalytics'

const TRACKING_PERMISSION_ID = 'ios.permission.APP_TRACKING_TRANSPARENCY'

/** Only iOS has the question, and asks it once. */
export async function askPermission() {
  const before = await permissions.check('tracking')
  // Any state but "denied" ends here, with no question and no event.
  if (before.tracking !== 'denied' || isTestEnv) return
  const {tracking} = await permissions.request('tracking')
  DefaultAnalytics.permissionRequested(TRACKING_PERMISSION_ID, tracking === 'granted' ? 1 : 0).catch(noop)
}

/** Empty when there is none, or the specialist doesn't allow it. */
export async function getAdvertisingId(): Promise<string> {
  // A failure turns into the empty text, so the install record is still made, just without this
  // id.
  try {
    const {tracking} = await permissions.request('tracking')
    return tracking === 'granted' ? await attribution.getAdvertisingId() : ''
  } catch (error) {
    logger.warn(
      {msgData: {error}, tags: [DomainEnum.KE_CORE, DomainEnum.KE_TECH]},
      'Не удалось получить AdvertisingId устройства',
    )
    return ''
  }
}
