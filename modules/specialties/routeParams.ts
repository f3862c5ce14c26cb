import type {SpecialtyListDataType, SpecialtyNode} from '~/entities/specialties'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    specialtiesViewScreen: {
      focusSearch?: boolean
      /** With the board's route here, going back and saving lead to the board. */
      redirectTo?: string
    }
    specialtiesEditorSpecialtyListScreen: {
      dataId: string
      dataType: SpecialtyListDataType
      /** A service to flash and scroll to. */
      highlightId?: string
      /** Of the highlighted service. */
      openPriceModal?: boolean
      redirectTo?: string
    }
  }
  interface PortalPayloads {
    specialtySettings: {specialty: SpecialtyNode; onClose(): void}
  }
}
