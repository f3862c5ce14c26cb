import {useIsMounted} from '@vandro/hooks'
import {appLink} from '@vandro/ke-common/release/appLink'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {useRef} from 'react'
import {StyleSheet} from 'react-native'
import {loadProfile} from '~/entities/ke-profile-entity'
import {
  type PaymentMethodRecord,
  PaymentMethodsRequiringConfirm,
  PaymentMethodTypes,
  PaymentType,
} from '~/entities/payment'
import {
  isPurchaseUnderWayAtom,
  PAYMENT_METHODS_FORM_BORDER_RADIUS,
  PaymentForm,
  type PaymentFormExtra,
  purchase,
  showResultToast,
} from '~/modules/payment'
import {alert} from '~/platform/alert'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {SubscriptionsData, SubscriptionTariff, ZubsBuyAnswer} from './packageRecords'
import {ZubService} from './packageRequests'

interface Props {
  data: SubscriptionsData
  tariff: SubscriptionTariff
  startOver(spinner?: 'page'): Promise<void>
}

export function PackagePayPanel({data, tariff, startOver}: Props) {
  const dispatch = useAppDispatch()
  const isLoadingPayment = useAtomValue(isPurchaseUnderWayAtom)
  const isMounted = useIsMounted()
  const purchaseCount = useRef(0)
  const {total, base, currency} = tariff.price

  function onResult(answer: ZubsBuyAnswer) {
    if (answer.alert) alert.show({title: answer.alert.title ?? '', message: answer.alert.message})
    if (answer.success) showBought('page')
  }

  function showBought(spinner?: 'page') {
    if (!isMounted()) showResultToast({success: true, title: 'Абонемент подключён'})
    void startOver(spinner)
  }

  // The page doesn't wait for the profile: until it has reloaded, its panel would sell the package again.
  function onPaidAtOnce() {
    showBought()
    void dispatch(loadProfile())
  }

  function buySubscription(paymentMethod: PaymentMethodRecord, extra: PaymentFormExtra) {
    purchaseCount.current++
    const order = {
      tariff: {...tariff, selected: true},
      selectedServicesIds: data.services.selected.map(({id}) => id),
      purchasedId: data.purchased?.tariff.id,
      zubsV2: true as const,
    }
    void dispatch(
      purchase({
        paymentMethod,
        requestParams: {
          payInfo: paymentMethod.payInfo,
          amount: {value: String(total), currency: paymentMethod.currencyCode},
          returnUrl: appLink('subscriptions'),
          ...order,
          ...extra,
        },
        buy: checkTransaction =>
          ZubService.buyFromBalance({
            ...order,
            ...(checkTransaction ? {checkTransaction, moneyPrice: extra.moneyPrice ?? 0} : extra),
          }),
        onResult,
        onPaidAtOnce,
        onNoAnswer: () => void startOver('page'),
      }),
    )
  }

  function onSubmit(method: PaymentMethodRecord | undefined, extra: PaymentFormExtra) {
    if (!method) return
    if (total === 0 || !PaymentMethodsRequiringConfirm.includes(method.type))
      return buySubscription(method, extra)
    // A double tap asks twice, and the second question may be answered when the first purchase has ended.
    const countWhenAsked = purchaseCount.current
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
      isLoading={isLoadingPayment}
      onSubmit={onSubmit}
    />
  )
}

const styles = StyleSheet.create({
  button: {backgroundColor: COLORS.purple500},
  overPage: {marginTop: -PAYMENT_METHODS_FORM_BORDER_RADIUS},
})
