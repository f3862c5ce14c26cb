import type {FormDescriptor} from '@vandro/ke-common/store/shutters'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    keForms: FormDescriptor
  }
  interface PortalPayloads {
    KeFormModal: {keForm: FormDescriptor}
  }
}
