/*
 * Sells the selected package through the payment form under the page. A submit is first confirmed
 * where the method requires it, then buySubscription builds one deal and sends it either straight
 * to the balance, when the price is zero, or to the general purchase. Both ways report through
 * onResult, which shows the server's words or a toast and, on success, starts the page over. The
 * count of purchases begun ties the confirmation to the moment it was asked, so an outdated
 * question buys nothing.
 */
import {appLink} from '@vandro/ke-common/release/appLink'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {useRef} from 'react'
import {StyleSheet} from 'react-native'
import {
  CHECKING_TEXT,
  type PaymentMethodRecord,
  PaymentMethodsRequiringConfirm,
  PaymentMethodTypes,
  PaymentType,
} from '~/entities/payment'
import {
  buyFromBalance,
  isPurchaseUnderWayAtom,
  PAYMENT_METHODS_FORM_BORDER_RADIUS,
  PaymentForm,
  type PaymentFormExtra,
  purchase,
} from '~/modules/payment'
import {alert} from '~/platform/alert'
import {showToast} from '~/shared/ui/uikit'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {SubscriptionsData, SubscriptionTariff, ZubsBuyAnswer} from './packageRecords'
import {fetchProfileSubscriptions, ZubService} from './packageRequests'

interface Props {
  data: SubscriptionsData
  tariff: SubscriptionTariff
  isPriceLoading: boolean
  startOver(): void
}

const TEXTS = {bought: 'Абонемент подключён', notBought: 'Абонемент не подключён.'}

export function PackagePayPanel({data, tariff, isPriceLoading, startOver}: Props) {
  const dispatch = useAppDispatch()
  const isPurchaseUnderWay = useAtomValue(isPurchaseUnderWayAtom)
  // A ref, because questions that are still open belong to earlier renders and must read the
  // current count, not the one they closed over.
  const purchaseCount = useRef(0)
  const {total, base, currency} = tariff.price

  /** On whatever screen the specialist is: the page itself may fail to load. */
  function showBought() {
    showToast(TEXTS.bought, {design: 'update'})
    startOver()
  }

  // The server's own words come first. A failure that brings some gets no toast on top, while a
  // success shows the toast and starts over in either case.
  function onResult({success, alert: words}: ZubsBuyAnswer) {
    if (words) alert.show({title: words.title ?? '', message: words.message})
    if (success) showBought()
    else if (!words) showToast(TEXTS.notBought, {design: 'danger'})
  }

  function buySubscription(paymentMethod: PaymentMethodRecord, extra: PaymentFormExtra) {
    // Raised before anything is sent, so that the other open questions are void from this moment
    // on.
    purchaseCount.current++
    const order = {
      tariff: {...tariff, selected: true},
      selectedServicesIds: data.services.selected.map(({id}) => id),
      purchasedId: data.purchased?.tariff.id,
      zubsV2: true as const,
    }
    // What both ways of paying share. The order inside it is fixed here, so a later change of the
    // page's data does not alter a purchase under way.
    const deal = {
      paymentType: PaymentType.ZUBS,
      // Builds the request in two forms. A check sends its flag and the money price, 0 if there is
      // none, in place of extra; a purchase sends extra whole.
      requestFor: (checkTransaction: boolean) =>
        ZubService.buyFromBalance({
          ...order,
          ...(checkTransaction ? {checkTransaction, moneyPrice: extra.moneyPrice ?? 0} : extra),
        }),
      // One that is bought again is there already.
      isBought: data.purchased?.tariff.id === tariff.id ? undefined : () => isActive(tariff),
      onResult,
      reload: startOver,
      texts: TEXTS,
    }
    // No card or bank can pay nothing, and no history of operations tells of it.
    if (total === 0) return void buyFromBalance(deal)
    void dispatch(
      purchase({
        ...deal,
        paymentMethod,
        requestParams: {
          payInfo: paymentMethod.payInfo,
          amount: {value: String(total), currency: paymentMethod.currencyCode},
          returnUrl: appLink('subscriptions'),
          ...order,
          ...extra,
        },
        // A missing success counts as true here, while an explicit false still goes the way of a
        // failure.
        onPaidAtOnce: ({success = true}) => onResult({success}),
      }),
    )
  }

  function onSubmit(method: PaymentMethodRecord | undefined, extra: PaymentFormExtra) {
    if (!method) return
    // A free package takes no money, so it is not asked about whatever the method is.
    if (total === 0 || !PaymentMethodsRequiringConfirm.includes(method.type))
      return buySubscription(method, extra)
    // A double tap asks twice, and the second question may be answered when the first purchase has ended.
    const countWhenAsked = purchaseCount.current
    // Two questions asked at count 0 both hold 0. Accepting the first makes the count 1, and the
    // second then compares 1 with 0 and stops.
    const confirm = () => purchaseCount.current === countWhenAsked && buySubscription(method, extra)
    alert.show({
      title: `К оплате ${total} ${currency}`,
      message: `Деньги будут списаны ${method.type === PaymentMethodTypes.FROM_BALANCE ? 'с вашего баланса' : 'с карты'}`,
      buttons: [
        {text: 'Отмена', style: 'cancel'},
        {text: 'Купить', onPress: confirm},
      ],
      cancelable: false,
    })
  }

  return (
    <PaymentForm
      paymentType={PaymentType.ZUBS}
      price={total}
      basePrice={base || total}
      currency={currency}
      buttonText={total === 0 ? data.acceptFreeButtonText : data.acceptButtonText}
      buttonStyle={styles.button}
      containerStyle={styles.overPage}
      description={isPurchaseUnderWay ? CHECKING_TEXT : undefined}
      isLoading={isPurchaseUnderWay || isPriceLoading}
      onSubmit={onSubmit}
    />
  )
}

/**
 * Asks the server afresh instead of trusting the data on the page, which dates from before the
 * purchase. With no package active the comparison is with undefined, which gives false.
 */
async function isActive({id}: SubscriptionTariff) {
  const {purchased} = await fetchProfileSubscriptions({initial: true})
  return purchased?.tariff.id === id
}

/**
 * The negative margin draws the form up over the end of the page by its corner radius. The page
 * adds the same radius to its bottom padding, so the two must change together.
 */
const styles = StyleSheet.create({
  button: {backgroundColor: COLORS.purple500},
  overPage: {marginTop: -PAYMENT_METHODS_FORM_BORDER_RADIUS},
})
