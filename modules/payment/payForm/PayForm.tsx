import {useIsMounted} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import type {PlainRequest} from '@vandro/network/plainRequest'
import {useAtomValue} from 'jotai'
import {type ReactNode, useRef, useState} from 'react'
import {StyleSheet} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {
  CHECKING_TEXT,
  type CreatePaymentRequest,
  getRequestParams,
  type PaymentMethodRecord,
  type PaymentType,
} from '~/entities/payment'
import {type ModalSheet, useModalSheet} from '~/shared/ui/uikit'
import {PaymentForm, type PaymentFormExtra} from '../panel/PaymentForm'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS} from '../panel/PaymentSection'
import {isPurchaseUnderWayAtom, purchase} from './purchase'
import {ResultSheet, type SubscriptionBuyResult, showResultToast} from './resultSheets'

export interface ConfirmationProps {
  sheet: ModalSheet
  submit(): void
}

interface Props {
  paymentType: PaymentType
  /** Where a payment page leads back to. */
  deeplink: string
  /** Of the pay panel; a result is shown without it too. */
  visible: boolean
  /** What is on sale, or its price, is being loaded anew. */
  isPriceLoading?: boolean
  price?: number | null
  currency?: string | null
  unit?: string
  buyButtonLabel?: string | null
  /** What the price is for, as the payment's request names it. */
  priceExtras?: Parameters<typeof getRequestParams>[2]
  requestExtras?: Partial<CreatePaymentRequest>
  /** The question between the pay panel and the purchase. */
  renderConfirmation(props: ConfirmationProps): ReactNode
  /** Asked when the specialist confirms. */
  checkBuyAvailable?(): boolean
  /** The confirmation has gone. */
  refreshConfirmState?(): void
  /** The pay panel's button was pressed. */
  onBuyPress?(): void
  processBuy(checkTransaction: boolean): PlainRequest<SubscriptionBuyResult | null | undefined>
  /** Once for each result. */
  onResponce(result: SubscriptionBuyResult): void
  /** The caller shows a result itself. */
  useCustomResponseHandler?: boolean
  reload(): unknown
  beforeNavigateToBalanceCallback?(): void
}

/** A refusal without words would look like a success, and one with half of them isn't shown. */
const withReason = (refusal: SubscriptionBuyResult): SubscriptionBuyResult => ({
  ...refusal,
  title: refusal.title || 'Услуга не подключена',
  description: refusal.description || 'Попробуйте ещё раз или напишите в поддержку.',
})

/** The pay panel of a subscription, with the confirmation before the purchase and the result after it. */
export function PayForm(props: Props) {
  const {paymentType, price, currency, reload} = props
  const dispatch = useAppDispatch()
  const profileId = useAtomValue(profileIdAtom)
  const isSubmitting = useAtomValue(isPurchaseUnderWayAtom)
  const confirmation = useModalSheet(props.refreshConfirmState)
  const choice = useRef<{method: PaymentMethodRecord; extra: PaymentFormExtra; price: typeof price}>(
    undefined,
  )
  const [result, setResult] = useState<SubscriptionBuyResult>()
  const isMounted = useIsMounted()

  function askToConfirm(method: PaymentMethodRecord | undefined, extra: PaymentFormExtra) {
    if (!method) return
    choice.current = {method, extra, price}
    confirmation.open()
    props.onBuyPress?.()
  }

  function handleResult(result: SubscriptionBuyResult) {
    const answer = result.success ? result : withReason(result)
    props.onResponce(answer)
    if (props.useCustomResponseHandler) return
    const hasMessage = answer.title && answer.description
    if (hasMessage) isMounted() ? setResult(answer) : showResultToast(answer)
    if (answer.success || !hasMessage) reload()
  }

  function closeResult() {
    setResult(undefined)
    if (!result?.success) reload()
  }

  // All that follows keeps the properties of this drawing: what was confirmed is what is bought.
  function submit() {
    if (!choice.current || !price || !currency) return
    // The panel has worked out its amount from the price of that moment.
    if (props.isPriceLoading || choice.current.price !== price) return confirmation.hide()
    if (props.checkBuyAvailable?.() === false) return
    const {method, extra} = choice.current
    choice.current = undefined
    confirmation.hide()
    void dispatch(
      purchase({
        paymentType,
        paymentMethod: method,
        requestParams: {
          payInfo: method.payInfo,
          amount: {value: String(price), currency},
          moneyPrice: extra.moneyPrice,
          saveCard: extra.saveCard,
          saveSBP: extra.saveSBP,
          returnUrl: props.deeplink,
          ...getRequestParams(paymentType, price, props.priceExtras),
          ...props.requestExtras,
        },
        requestFor: props.processBuy,
        onResult: handleResult,
        onPaidAtOnce: answer =>
          answer.title || answer.success === false
            ? handleResult({...answer, success: answer.success !== false})
            : reload(),
        reload,
      }),
    )
  }

  const canPay = !!profileId && !!price && !!currency
  return (
    <>
      {canPay && props.visible && (
        <PaymentForm
          paymentType={paymentType}
          price={price}
          currency={currency}
          unit={props.unit}
          description={isSubmitting ? CHECKING_TEXT : undefined}
          buttonText={props.buyButtonLabel || 'Купить'}
          isLoading={isSubmitting || confirmation.isVisible || !!props.isPriceLoading}
          containerStyle={styles.overPage}
          shadowSides={{top: true}}
          beforeNavigateToBalanceCallback={props.beforeNavigateToBalanceCallback}
          onSubmit={askToConfirm}
        />
      )}
      {canPay && confirmation.isVisible && props.renderConfirmation({sheet: confirmation, submit})}
      {result && <ResultSheet result={result} onClose={closeResult} />}
    </>
  )
}

const styles = StyleSheet.create({overPage: {marginTop: -PAYMENT_METHODS_FORM_BORDER_RADIUS}})
