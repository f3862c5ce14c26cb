import {createPortal} from '@vandro/rke-navigation'
import {RouteSheet} from '~/shared/route-sheet'
import {PeriodChoice} from '../tariffs/PeriodChoice'
import type {PeriodSheetProps} from '../tariffs/sheetPayloads'
import {usePeriodChoice} from '../tariffs/usePeriodChoice'
import {BuyTariffBlock} from './BuyTariffBlock'

export const TARIFF_BUY_PERIOD_SELECT_ROUTE = 'selectPeriod'

function TariffBuyPeriodSelectModal(props: PeriodSheetProps) {
  const {choice, sheetProps} = usePeriodChoice(props, props.selectedTariffWithoutPeriod.periodCode)
  return (
    <RouteSheet {...sheetProps}>
      <PeriodChoice {...choice} footer={<BuyTariffBlock tariff={choice.tariff} />} />
    </RouteSheet>
  )
}

export const TariffBuyPeriodSelectPortal = createPortal(
  TARIFF_BUY_PERIOD_SELECT_ROUTE,
  TariffBuyPeriodSelectModal,
)
