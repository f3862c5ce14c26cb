import type {TariffHelp, TariffHelpType} from './tariffs'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getTariffShutter: {data: {orderId: string; type: TariffHelpType}; answer: TariffHelp}
  }
}
