import type {UpdateAvailabilityInfo} from './updateStatuses'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    checkUpdates: {answer: UpdateAvailabilityInfo}
  }
}
