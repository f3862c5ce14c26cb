/*
 * Types the interface data requests in the mobile API's shared contract; only `getInterfaceData`
 * declares an answer.
 */
import type {InterfaceData} from './types'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getInterfaceData: {data: {rollSubjectEntityAb?: boolean}; answer: InterfaceData}
    setModerationViewed: {data: {profileItemCode: string}}
    hideUIElement: {data: {type: string}}
  }
}
