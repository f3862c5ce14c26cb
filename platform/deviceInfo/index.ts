import * as Device from 'react-native-device-info'
import {os} from '../os'
import type {DeviceInfo} from './contract'

const isIos = os.name === 'ios'

export const deviceInfo: DeviceInfo = {
  name: Device.getDeviceName,
  brand: Device.getBrand,
  modelId: Device.getDeviceId,
  systemName: Device.getSystemName,
  systemVersion: Device.getSystemVersion,
  apiLevel: Device.getApiLevel,
  isTablet: Device.isTablet,
  totalMemory: Device.getTotalMemory,
  uniqueId: Device.getUniqueId,
  androidId: async () => (isIos ? null : Device.getAndroidId()),
  vendorId: async () => (isIos ? Device.getUniqueId() : null),
  macAddress: async () => (isIos ? null : Device.getMacAddress()),
  carrier: Device.getCarrier,
  ipAddress: Device.getIpAddress,
  userAgent: Device.getUserAgent,
  applicationName: Device.getApplicationName,
  nativeVersion: Device.getVersion,
  buildNumber: Device.getBuildNumber,
}
