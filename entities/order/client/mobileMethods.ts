/*
 * Merges the request and answer types of `getKlientInfo` into the network package's
 * `MobileMethods`.
 */
import type {ClientInfoResponse} from './ClientCardData'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getKlientInfo: {data: {order_id: number}; answer: ClientInfoResponse}
  }
}
