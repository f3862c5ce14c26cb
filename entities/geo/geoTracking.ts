import {watchAccount} from '@vandro/ke-common/account/accountState'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {isTestEnv, MILLISECONDS_IN_MINUTE} from '@vandro/utils'
import {os} from '~/platform/os'
import {CoordsService} from './CoordsService'
import type {GeoPosition} from './GeoPosition'
import {checkGeoPermission, getLocationPermissionType} from './geoPermission'
import {getCurrentGeoLocation} from './getCurrentGeoLocation'
import type {Coordinates} from './mobileMethods'

const REPORT_PERIOD = MILLISECONDS_IN_MINUTE

const tags = [DomainEnum.KE_CORE]
const debug = (message: string) => logger.debug({tags}, message)
/** Some of the texts begin with a blank: the log has always had them so. */
const warnOf = (text: string) => (error: unknown) => logger.warn({msgData: {error}, tags}, LogTags.Geo + text)

interface Loop {
  timer?: ReturnType<typeof setTimeout>
}

/** There from the request to start, so that a second request or a stop during the permission check meets it. */
let currentLoop: Loop | undefined

/** Reports the position once a minute, on iOS alone. Never fails and never asks. */
export async function tryToStartGeoTracking() {
  if (isTestEnv) return debug('Geo tracking start request ignored: disabled for test env')
  if (os.name === 'android') return
  if (currentLoop) return debug('Geo tracking start request ignored: started already')

  const loop: Loop = {}
  currentLoop = loop
  const isAllowed = await mayTrack()
  if (currentLoop !== loop) return
  if (!isAllowed) {
    currentLoop = undefined
    return
  }
  trackGeoLocationRecursive(loop)
  debug('Geo tracking started')
}

export function stopGeoTracking() {
  if (!currentLoop) return debug('Geo tracking stop request ignored: not started')
  clearTimeout(currentLoop.timer)
  currentLoop = undefined
  debug('Geo tracking stopped')
}

async function mayTrack() {
  try {
    if ((await checkGeoPermission()) === 'granted') return true
    debug('Geo tracking start request ignored: has no permission')
  } catch (error) {
    logger.error({msgData: {error}, tags}, `${LogTags.Geo}Не удалось получить информацию о доступе к гео`)
  }
  return false
}

/** Without a position the reports end until the loop is stopped and started, as it is when the app leaves and returns. */
function trackGeoLocationRecursive(loop: Loop) {
  const account = watchAccount()
  getCurrentGeoLocation(async ({coords}) => {
    // One that comes after a mere stop is still sent: the specialist was there with the app open.
    if (!account.isCurrent()) return
    await setCoordinates(coords).catch(warnOf(' Не удалось отправить геопозицию пользователя в фоне'))
    if (currentLoop === loop) loop.timer = setTimeout(() => trackGeoLocationRecursive(loop), REPORT_PERIOD)
  }, warnOf('Не удалось получить геопозицию пользователя для трекинга'))
}

/** Fails only when the permissions can't be read. */
export async function setCoordinates(coords: GeoPosition['coords']) {
  const permission_answer_type = await getLocationPermissionType()
  const coordinates: Coordinates = {timestamp: Date.now(), priority: 1, permission_answer_type, coords}
  await CoordsService.setCoords([coordinates]).then(
    () => logger.debug({msgData: {coordinates}, tags}, 'Location tracked'),
    warnOf('Не удалось отправить координаты'),
  )
}
