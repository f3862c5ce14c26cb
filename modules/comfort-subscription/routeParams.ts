/*
 * Types the screen's params and the payloads of its sheets by merging into the navigation
 * library's interfaces; the `PortalPayloads` keys are portal route names.
 */
import type {ChangePeriodProps, PeriodSheetProps, TariffGrid} from './tariffs/sheetPayloads'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    ZelkoComfortSubscription: {fromPage?: string; targetTariffCode?: string; openPeriodModalOnStart?: boolean}
  }
  interface PortalPayloads {
    selectPeriod: PeriodSheetProps
    tariffChange: {grid: TariffGrid}
    tariffChangePeriodSelect: ChangePeriodProps
    tariffChangePeriodFromDeeplinkSelect: ChangePeriodProps
  }
}
