/*
 * Puts the period choice and the purchase block into a sheet that is registered as a portal route.
 * The block gets the tariff from the current choice, so what is bought follows the chosen period.
 */
import {useUpdateEffect} from '@vandro/hooks'
import {createPortal, useCloseOwnRoute} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {RouteSheet} from '~/shared/route-sheet'
import {tariffChangeSuccessAtom} from '../sheets/buyResults'
import {PeriodChoice} from '../tariffs/PeriodChoice'
import type {PeriodSheetProps} from '../tariffs/sheetPayloads'
import {usePeriodChoice} from '../tariffs/usePeriodChoice'
import {BuyTariffBlock} from './BuyTariffBlock'

/**
 * The same string is a key of `PortalPayloads`, which types the portal's props.
 */
export const TARIFF_BUY_PERIOD_SELECT_ROUTE = 'selectPeriod'

function TariffBuyPeriodSelectModal(props: PeriodSheetProps) {
  const {choice, sheetProps} = usePeriodChoice(props, props.selectedTariffWithoutPeriod.periodCode)

  // Closes together with the window that tells of a purchase, also when the screen can't be reloaded.
  const closeRoute = useCloseOwnRoute()
  const showsSuccess = !!useAtomValue(tariffChangeSuccessAtom)
  // Acts when a result goes from set to null, not when it appears. Running on mount, with no
  // result yet, would close the sheet as soon as it opened.
  useUpdateEffect(() => {
    if (!showsSuccess) closeRoute()
  }, [showsSuccess])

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
