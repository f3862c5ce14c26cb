import type {NoParams} from '@vandro/rke-navigation'

declare module '@vandro/rke-navigation/routeParams' {
  interface PortalPayloads {
    ZelkoStandardTimeSlotsModal: NoParams
  }
}
