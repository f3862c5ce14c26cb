/*
 * Gathers what the analytics events say about the device and the app. `baseFetcher` gives fields
 * for an event's payload, and `issuerFetcher` describes the sender, both read afresh on each call.
 */
import {APP_NAME} from '@vandro/ke-common/constants/appConstants'
import {getDeviceId} from '@vandro/ke-common/device/getDeviceId'
import {APP_VER} from '@vandro/ke-common/release/versions'
import {deviceInfo} from '~/platform/deviceInfo'
import {os} from '~/platform/os'
import {updates} from '~/platform/updates'
import {SCHEMA_VERSION} from './constants'
import type {IssuerFetcher} from './types'

/**
 * Thirty-two letters F stand in for a device id that is missing or empty, so `uid` is never blank.
 */
const UNKNOWN_DEVICE_ID = 'F'.repeat(32)

export async function baseFetcher() {
  // If one of these rejects, the whole fetcher does, and the fallback for `uid` isn't reached.
  const [deviceId, apiLevel, userAgent] = await Promise.all([
    getDeviceId(),
    deviceInfo.apiLevel(),
    deviceInfo.userAgent(),
  ])
  // The reports know the versions by these labels, which differ from those of the log.
  const user_agent = [
    `${os.name.toUpperCase()}: ${deviceInfo.systemVersion()}`,
    `API: ${apiLevel}`,
    `${deviceInfo.applicationName()}: ${deviceInfo.buildNumber()}`,
    `JS: ${deviceInfo.nativeVersion()}`,
    `CodePush: ${updates.launch().updateId}`,
    `UserAgent: ${userAgent}`,
  ].join(' ')
  return {uid: deviceId || UNKNOWN_DEVICE_ID, user_agent}
}

export const issuerFetcher: IssuerFetcher = async () => ({
  issuer: {
    platform: os.name,
    app_ver: APP_VER,
    app_name: APP_NAME,
    os_version: deviceInfo.systemVersion(),
    config_version: SCHEMA_VERSION,
    carrier: await deviceInfo.carrier(),
    device_brand: deviceInfo.brand(),
  },
})
