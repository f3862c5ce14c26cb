/*
 * Lets the user pick a period for a tariff and carries out the change from the variant in use. The
 * chosen variant decides the footer: a close button, the payment form, or a save button that
 * changes the tariff without the form. One component is registered under two routes, so it can be
 * opened from the tariff sheet or straight from a link.
 */
import {createPortal} from '@vandro/rke-navigation'
import {useRef} from 'react'
import {type ComfortTariff, usePrepComfortSubscriptionData} from '~/entities/ke-profile-entity'
import {buyFromBalance} from '~/modules/payment'
import {RouteSheet} from '~/shared/route-sheet'
import {BottomBar, Button, type MicroBottomSheetRef} from '~/shared/ui/uikit'
import {activeScreenEvents} from '../comfortAnalytics'
import {handleChangeTariff} from '../sheets/buyResults'
import {UnpaidTariffBar} from '../sheets/UnpaidTariffBar'
import {PeriodChoice} from '../tariffs/PeriodChoice'
import type {ChangePeriodProps} from '../tariffs/sheetPayloads'
import {tariffChange, withoutPaymentForm} from '../tariffs/tariffRequests'
import {usePeriodChoice} from '../tariffs/usePeriodChoice'
import {ZelkoComfortPaymentForm} from '../tariffs/ZelkoComfortPaymentForm'

export const TARIFF_CHANGE_PERIOD_SELECT_ROUTE = 'tariffChangePeriodSelect'
export const TARIFF_CHANGE_PERIOD_FROM_DEEPLINK_SELECT_ROUTE = 'tariffChangePeriodFromDeeplinkSelect'

export const reportTariffSheetClosed = () =>
  activeScreenEvents.interacted('TariffChangeModal', {interaction_type: 'close'})

function TariffChangePeriodSelectModal({
  activeTariff,
  onClearDeeplinkRouteParams,
  ...props
}: ChangePeriodProps) {
  const {canBuy, activeScreenData} = usePrepComfortSubscriptionData()
  const {choice, sheetProps} = usePeriodChoice(props, activeTariff.periodCode)
  const {tariff} = choice
  const sheet = useRef<MicroBottomSheetRef>(null)
  const close = () => sheet.current?.close()

  // The callback is optional because only the portal for links is given one; the sheet opened from
  // the tariff list has no params to clear.
  function leaveForBalance() {
    reportTariffSheetClosed()
    onClearDeeplinkRouteParams?.()
    close()
  }

  function renderFooter() {
    // Code and period must both match: from a/month, a/year is still a change. This test comes
    // first, so the variant in use is never offered for payment, whatever its needToPay says.
    if (tariff.code === activeTariff.code && tariff.periodCode === activeTariff.periodCode)
      return (
        <BottomBar useDivider={false}>
          <Button variant="secondary" onPress={close}>
            Закрыть
          </Button>
        </BottomBar>
      )
    if (tariff.needToPay && canBuy)
      return (
        <ZelkoComfortPaymentForm
          isChange
          selectedTariff={tariff}
          beforePaymentCallback={close}
          beforeNavigateToBalanceCallback={leaveForBalance}
        />
      )
    // Reached when no payment is needed, and also when it is needed but canBuy is false. While
    // activeScreenData is absent, checkTransaction is true, as it is for each payment type but
    // 'BALANCE'.
    return (
      <ChangeWithoutPayment
        tariff={tariff}
        checkTransaction={activeScreenData?.paymentType !== 'BALANCE'}
        closeSheet={close}
      />
    )
  }

  return (
    <RouteSheet {...sheetProps} ref={sheet} onClosed={onClearDeeplinkRouteParams}>
      <PeriodChoice {...choice} footer={renderFooter()} />
    </RouteSheet>
  )
}

interface UnpaidProps {
  tariff: ComfortTariff
  checkTransaction: boolean
  closeSheet(): void
}

function ChangeWithoutPayment({tariff, checkTransaction, closeSheet}: UnpaidProps) {
  function change() {
    const deal = withoutPaymentForm(tariff)
    void buyFromBalance({
      ...deal,
      requestFor: () => tariffChange(tariff, checkTransaction),
      onResult: handleChangeTariff,
      // Must stay below the spread, since it replaces the deal's own reload: the sheet is closed
      // first, then the refetch is started and not awaited.
      reload() {
        closeSheet()
        void deal.reload()
      },
    })
  }

  return (
    <UnpaidTariffBar
      forgetsConsents
      tariff={tariff}
      label="Сохранить"
      useDivider={false}
      onConfirmed={change}
    />
  )
}

export const PeriodSelectPortal = createPortal(
  TARIFF_CHANGE_PERIOD_SELECT_ROUTE,
  TariffChangePeriodSelectModal,
)

/**
 * Mounted by the entry point itself, so a link needs no open tariff sheet, whereas the portal
 * above lives inside that sheet.
 */
export const PeriodSelectFromDeeplinkPortal = createPortal(
  TARIFF_CHANGE_PERIOD_FROM_DEEPLINK_SELECT_ROUTE,
  TariffChangePeriodSelectModal,
)
