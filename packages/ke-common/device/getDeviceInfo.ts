import {DomainEnum, logger} from '@vandro/ke-logger'
import {deviceInfo} from '~/platform/deviceInfo'
import {os} from '~/platform/os'
import {getDeviceId} from './getDeviceId'

/** The server reads it by these names. */
export interface DeviceDescription {
  platform: string
  version: string
  brand: string
  deviceName: string
  /** The installation's id, as `getDeviceId` gives it. */
  uid: string
  macAddress: string | null
  uniqueId: string
  androidId: string | null
  carrier: string
  ip: string
  /** The identifier of the phone's model. */
  deviceId: string
  category: 'phone' | 'tablet'
  idfv: string | null
}

let description: DeviceDescription | undefined

async function describeDevice(): Promise<DeviceDescription> {
  const [uid, deviceName, macAddress, uniqueId, androidId, carrier, ip, idfv] = await Promise.all([
    getDeviceId(),
    deviceInfo.name(),
    deviceInfo.macAddress(),
    deviceInfo.uniqueId(),
    deviceInfo.androidId(),
    deviceInfo.carrier(),
    deviceInfo.ipAddress(),
    deviceInfo.vendorId(),
  ])
  return {
    platform: os.name,
    version: deviceInfo.systemVersion() || 'unknown',
    brand: deviceInfo.brand(),
    deviceName,
    uid,
    macAddress,
    uniqueId,
    androidId,
    carrier,
    ip,
    deviceId: deviceInfo.modelId(),
    category: deviceInfo.isTablet() ? 'tablet' : 'phone',
    idfv,
  }
}

/** Nothing when the phone doesn't answer; the next call asks again. */
export async function getDeviceInfo(): Promise<DeviceDescription | undefined> {
  try {
    description ??= await describeDevice()
  } catch (error) {
    logger.warn({tags: [DomainEnum.KE_CORE], msgData: {error}}, 'Unable to get device info')
  }
  return description
}
