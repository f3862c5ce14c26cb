import type {ComfortActiveScreen, ComfortTariff} from '@vandro/network/schema.generated'

/** What the offer and the active subscription have alike. */
export type TariffGrid = Pick<ComfortActiveScreen, 'tariffList' | 'periodList' | 'features'>

export interface PeriodSheetProps {
  grid: TariffGrid
  /** Any variant of the tariff whose period is to be chosen. */
  selectedTariffWithoutPeriod: ComfortTariff
}

export interface ChangePeriodProps extends PeriodSheetProps {
  /** The variant in use. */
  activeTariff: ComfortTariff
  onClearDeeplinkRouteParams?(): void
}
