import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {APP_VER} from '@vandro/ke-common/release/versions'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {getServerConfig} from '@vandro/network/config/serverConfig'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import md5 from 'blueimp-md5'
import {os} from '~/platform/os'
import {NotificationController} from '../NotificationController'
import {checkNotificationPermissions} from '../notificationPermissions'
import {ADD_TAG, DEVICE_UPDATE} from './documents'

const tags = [DomainEnum.KE_TECH]

/** The update that is on its way. Leaving the app and coming back meanwhile doesn't send an equal one after it. */
let updateUnderWay: string | undefined
/** Empty if it has failed, and nothing before the first, which each start sends. */
let lastUpdate: string | undefined

/**
 * Tells the push sender whose phone this is and whether it lets notifications through. Never fails. Nobody gives `pregId`.
 * With `onlyNews` what it has heard last isn't said again.
 */
export async function pushDeviceUpdate(givenProfileId: string | null, pregId?: number, onlyNews = false) {
  const account = watchAccount()
  try {
    const [{uuid, send}, token, isPermitted] = await Promise.all([
      signedLine(),
      NotificationController.getDeviceToken(),
      checkNotificationPermissions(),
    ])
    // Asked only now: the token may have taken a minute, and the specialist may have logged out in it.
    const profileId = (await AuthTokenService.getAccessToken()) && account.isCurrent() ? givenProfileId : null
    const optInSys = Number(isPermitted)
    const device = {token, deviceType: os.name, version: APP_VER, optIn: 1, optInSys, profileId, pregId}
    const update = JSON.stringify(device)
    const isNews = lastUpdate !== undefined && update !== lastUpdate
    if (update === updateUnderWay || (onlyNews && !isNews)) return
    updateUnderWay = lastUpdate = update
    await send(DEVICE_UPDATE, device)
      .catch(error => {
        lastUpdate = ''
        throw error
      })
      .finally(() => {
        if (updateUnderWay === update) updateUnderWay = undefined
      })
    logger.debug({msgData: {uuid, profileId, optInSys}, tags}, 'pushDeviceUpdate')
  } catch (error) {
    logger.warn({msgData: {error}, tags}, 'Error mkeDeviceUpdate')
  }
}

/** Marks the phone with something that happened on it, so that pushes can be aimed by that. Never fails. */
export async function pushAddTag(name: string, value?: string) {
  try {
    const {uuid, send} = await signedLine()
    await send(ADD_TAG, {name, value})
    logger.debug({msgData: {uuid, name, value}, tags}, 'pushAddTag')
  } catch (error) {
    logger.warn({msgData: {error}, tags}, 'Error mkeAddTag')
  }
}

/** The service takes no session. It knows the phone by its attribution id, and the app by the signature. */
async function signedLine() {
  const [config, attributionId] = await Promise.all([getServerConfig(), AppsflyerController.getAppsFlyerId()])
  const uuid = attributionId ?? ''
  const hash = md5(uuid + config.PUSH_SENDER_SALT)
  const send = (query: string, variables: object) =>
    fetchGQL({query, variables: {uuid, hash, ...variables}}, {}, {apiUrl: config.PUSH_SENDER_GQL_API})
  return {uuid, send}
}
