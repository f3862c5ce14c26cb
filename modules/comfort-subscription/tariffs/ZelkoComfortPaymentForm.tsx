/*
 * Connects the shared payment form to the comfort subscription, for a first purchase or for a
 * change of tariff. The mode selects the analytics, request, result handler and return link
 * together. One consent state serves the check before payment, the reset and the confirmation
 * sheet, so what is ticked in the sheet is what gets checked. The server's result goes to the
 * handler first and then, if it has enough text, to the reports.
 */
import {appLink} from '@vandro/ke-common/release/appLink'
import {NBSP} from '@vandro/utils/characters'
import {
  type ComfortTariff,
  refetchComfortSubscription,
  usePrepComfortSubscriptionData,
} from '~/entities/ke-profile-entity'
import {PaymentType} from '~/entities/payment'
import {PayForm, type SubscriptionBuyResult} from '~/modules/payment'
import {activeScreenEvents, offerScreenEvents} from '../comfortAnalytics'
import {handleBuy, handleChangeTariff} from '../sheets/buyResults'
import {useDisclaimerCheckboxes} from '../sheets/useDisclaimerCheckboxes'
import {useIsOfferOutdated} from '../useIsOfferOutdated'
import {ConfirmModalComfortSubscription} from './ConfirmModalComfortSubscription'
import {tariffChange, tariffPurchase} from './tariffRequests'

/**
 * Has the same keys as CHANGE, so the form can pick one of the two and use it without asking for
 * the mode again.
 */
const FIRST_BUY = {
  events: offerScreenEvents,
  request: tariffPurchase,
  handle: handleBuy,
  returnTo: 'zelko_comfort_subscription?fromPage=payment',
}
const CHANGE = {
  events: activeScreenEvents,
  request: tariffChange,
  handle: handleChangeTariff,
  returnTo: 'zelko_comfort_subscription',
}

interface Props {
  selectedTariff: ComfortTariff
  /** The active subscription moves to this tariff; otherwise it is the first purchase. */
  isChange?: boolean
  /** The specialist has confirmed, with all consents. */
  beforePaymentCallback?(): void
  beforeNavigateToBalanceCallback?(): void
}

export function ZelkoComfortPaymentForm({
  selectedTariff,
  isChange = false,
  beforePaymentCallback,
  beforeNavigateToBalanceCallback,
}: Props) {
  const {canBuy, isActive, screenData, isLoading, isRefetching} = usePrepComfortSubscriptionData()
  const isOutdated = useIsOfferOutdated()
  const consents = useDisclaimerCheckboxes(selectedTariff)
  const {events, request, handle, returnTo} = isChange ? CHANGE : FIRST_BUY
  const {code, periodCode, price, modalInfo} = selectedTariff
  // A change is labelled by the tariff itself, a first purchase by the offer screen; an absent or
  // empty text becomes "Подключить".
  const buttons = isChange ? modalInfo?.buttons : screenData?.buttons

  // The callback must come after the check: for a change it closes the period sheet, which should
  // not happen while consents are missing.
  function checkBuyAvailable() {
    if (!consents.checkNeededDisclaimersChecked()) return false
    beforePaymentCallback?.()
    return true
  }

  // The handler gets each result, reported or not. With a title but no description, a change is
  // still reported and a first purchase is not.
  function onResponce(result: SubscriptionBuyResult) {
    const {success, title, description} = result
    handle(result)
    // A first purchase counts in the reports only when the server has described its outcome.
    if (title && (description || isChange))
      events.interacted(success ? 'subscribe_success' : 'subscribe_error', {
        widget_state: `${title}\n${description ?? ''}`,
      })
  }

  // The form hides while data is loaded or refetched. The last condition ties the mode to the
  // state: once the subscription is active, the form for a first purchase disappears, and without
  // an active one so does the form for a change.
  return (
    <PayForm
      paymentType={PaymentType.ZELKO_COMFORT_SUBSCRIPTION}
      priceExtras={{tariffCode: code, periodCode: periodCode ?? undefined}}
      deeplink={appLink(returnTo)}
      visible={!isLoading && !isRefetching && !isOutdated && canBuy && isActive === isChange}
      price={price.value}
      currency={price.currency}
      unit={`/${NBSP}${price.unit ?? ''}`}
      buyButtonLabel={buttons?.[0]?.text || 'Подключить'}
      useCustomResponseHandler
      reload={refetchComfortSubscription}
      onBuyPress={() => events.interacted('subscribe')}
      checkBuyAvailable={checkBuyAvailable}
      processBuy={checkTransaction => request(selectedTariff, checkTransaction)}
      onResponce={onResponce}
      refreshConfirmState={consents.refreshConfirmState}
      beforeNavigateToBalanceCallback={beforeNavigateToBalanceCallback}
      renderConfirmation={confirmation => (
        <ConfirmModalComfortSubscription
          {...confirmation}
          tariff={selectedTariff}
          consents={consents}
          isChange={isChange}
        />
      )}
    />
  )
}
