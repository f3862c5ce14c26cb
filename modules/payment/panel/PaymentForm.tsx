import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {setBalanceModalVisible} from '@vandro/ke-common/store/shutters'
import {getDefaultStore} from 'jotai'
import {type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState} from 'react'
import {profileAtom} from '~/entities/ke-profile-entity'
import {
  chooseMethod,
  getDefaultFromBalance,
  goesThroughTopUp,
  type PaymentExtra,
  type PaymentMethodRecord,
  PaymentType,
  roundMoney,
  useOfferReload,
} from '~/entities/payment'
import {keyboard} from '~/platform/keyboard'
import {type PaymentAnalyticsInfo, PaymentFormAnalytics} from './PaymentFormAnalytics'
import {type PanelLook, PaymentSection} from './PaymentSection'
import {SAVE_QUESTIONS, SavePaymentMethodModal} from './SavePaymentMethodModal'
import {questionBefore, type SaveQuestion} from './submitRule'
import {usePaymentMethods} from './usePaymentMethods'

export type PaymentFormExtra = PaymentExtra

export interface PaymentFormHandle {
  /** Loads the methods again. With `reselect` the main one is selected, whatever was before. */
  fetchPaymentMethods(reselect?: boolean): void
}

export interface PaymentFormProps extends PanelLook {
  ref?: Ref<PaymentFormHandle>
  /** Before bonuses. */
  price: number
  orderId?: string
  /** The caller is paying or checking a payment. */
  isLoading?: boolean
  /** Whether the methods are loaded at first and for each new price. */
  fetchOnInitial?: boolean
  /** False stops a submit; the caller shows why. */
  validate?(): boolean
  /** There is no method when the server offers none. */
  onSubmit(method: PaymentMethodRecord | undefined, extra: PaymentFormExtra): unknown
  /** Drawn first inside the panel. */
  paymentSectionComponent?: ReactNode
}

/** The app's one pay panel. It lets the specialist choose a method and hands it on: it never pays by itself. */
export function PaymentForm({
  ref,
  price,
  orderId,
  isLoading = false,
  fetchOnInitial = true,
  validate,
  onSubmit,
  paymentSectionComponent,
  ...look
}: PaymentFormProps) {
  const {paymentType, currency} = look
  const dispatch = useAppDispatch()
  const [question, setQuestion] = useState<SaveQuestion>()
  const {paymentMethods, bonus, status, load, ...offer} = usePaymentMethods(
    paymentType,
    price,
    orderId,
    fetchOnInitial,
  )
  const bonusPrice = bonus?.value ?? 0
  const moneyPrice = roundMoney(price - bonusPrice)
  // No card or bank can pay nothing, and the panel then shows no way to choose another method.
  const isFree = moneyPrice === 0 && paymentType !== PaymentType.BALANCE
  const selected = isFree ? getDefaultFromBalance(0, currency) : offer.selected

  // A price that has stayed the same starts no load, but the bonus may be another.
  useOfferReload(() => void load(true))

  useImperativeHandle(ref, () => ({fetchPaymentMethods: reselect => void load(!reselect)}), [load])

  // Money has moved elsewhere, and the screen beneath would go on saying that some is missing.
  const onMoneyMoved = useEffectEvent((before: number, balance: number) => {
    // What was to bring the money has done so. Late money comes to nobody who waits for it.
    const hasCome = balance > before && balance >= moneyPrice
    const isMethodDone = hasCome && goesThroughTopUp(selected, paymentType)
    if (isMethodDone) chooseMethod(undefined, paymentType, orderId)
    if (paymentType !== PaymentType.BALANCE) void load(!isMethodDone)
  })
  useEffect(() => {
    const atoms = getDefaultStore()
    const balanceNow = () => atoms.get(profileAtom)?.balance
    let known = balanceNow()
    return atoms.sub(profileAtom, () => {
      const [before, now] = [known, balanceNow()]
      known = now
      if (before !== undefined && before !== now) onMoneyMoved(before, now ?? 0)
    })
  }, [])

  const getPaymentInfo = (method?: PaymentMethodRecord): PaymentAnalyticsInfo => ({
    payment_method: method?.type ?? '',
    payment_available_methods: paymentMethods.map(({type}) => type),
    payment_type: PaymentType[paymentType]?.toLowerCase() ?? '',
    price: moneyPrice,
    currency,
    price_bonus: bonusPrice,
    order_id: orderId,
  })

  function submit(method: PaymentMethodRecord | undefined, extra: PaymentExtra) {
    if (validate?.() === false) return
    keyboard.dismiss()

    const unanswered = questionBefore(method, paymentType, extra)
    if (unanswered) return setQuestion(unanswered)

    PaymentFormAnalytics.paymentPayClick(getPaymentInfo(method))
    if (!goesThroughTopUp(method, paymentType)) return void onSubmit(method, {...extra, moneyPrice, orderId})
    chooseMethod(method, PaymentType.BALANCE)
    const debt = Math.max(0, -offer.balance)
    dispatch(setBalanceModalVisible(true, orderId, roundMoney(moneyPrice + debt)))
  }

  function answer(asked: SaveQuestion, shouldSave: boolean) {
    setQuestion(undefined)
    const method = paymentMethods.find(({type}) => type === SAVE_QUESTIONS[asked].methodType)
    // The bonus and the currency are handed on only where nothing was asked.
    if (method) submit(method, {[asked]: shouldSave})
  }

  return (
    <>
      <PaymentSection
        {...look}
        status={status}
        isCheckingPaymentStatus={isLoading}
        paymentMethods={paymentMethods}
        amount={moneyPrice}
        balance={offer.balance}
        bonus={bonus}
        basePriceColor={offer.basePriceColor}
        selectedPaymentMethod={selected}
        setSelectedPaymentMethod={method => chooseMethod(method, paymentType, orderId)}
        getPaymentInfo={getPaymentInfo}
        onReload={() => void load(true)}
        onSubmit={() => submit(selected, {moneyPrice, bonusPrice, currency})}
      >
        {paymentSectionComponent}
      </PaymentSection>
      <SavePaymentMethodModal
        question={question}
        onAnswer={answer}
        onBackDropPress={() => setQuestion(undefined)}
      />
    </>
  )
}
