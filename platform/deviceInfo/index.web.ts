import {os} from '../os'
import type {DeviceInfo} from './contract'

/** Two invented phones: a browser tells next to nothing of this, and a test wants the same answers each time. */
const phone = os.select({
  android: {
    name: 'Pixel 8',
    brand: 'google',
    modelId: 'shiba',
    systemName: 'Android',
    systemVersion: '14',
    uniqueId: '6f1c2a9b40d7e358',
    userAgent: 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Mobile',
  },
  ios: {
    name: 'iPhone',
    brand: 'Apple',
    modelId: 'iPhone14,7',
    systemName: 'iOS',
    systemVersion: '18.2',
    uniqueId: '3D0F7A52-91C4-4E6B-8A1D-5B27C9E04F13',
    userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_2 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148',
  },
})
const isIos = os.name === 'ios'

export const deviceInfo: DeviceInfo = {
  name: async () => phone.name,
  brand: () => phone.brand,
  modelId: () => phone.modelId,
  systemName: () => phone.systemName,
  systemVersion: () => phone.systemVersion,
  apiLevel: async () => (isIos ? -1 : Number(os.version)),
  isTablet: () => false,
  totalMemory: async () => 8 * 1024 ** 3,
  uniqueId: async () => phone.uniqueId,
  androidId: async () => (isIos ? null : phone.uniqueId),
  vendorId: async () => (isIos ? phone.uniqueId : null),
  macAddress: async () => (isIos ? null : '02:00:00:00:00:00'),
  carrier: async () => 'Browser Mobile',
  ipAddress: async () => '192.168.1.20',
  userAgent: async () => phone.userAgent,
  applicationName: () => 'Zelko для специалистов',
  nativeVersion: () => '1.150.0',
  buildNumber: () => '1150',
}
