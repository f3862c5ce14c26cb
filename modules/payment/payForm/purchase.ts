import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {ApiV2Error, getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {atom, getDefaultStore} from 'jotai'
import {
  type CreatePaymentAnswer,
  type CreatePaymentRequest,
  createPayment,
  inTime,
  lastPayment,
  PAYMENT_TIMEOUT,
  type PaymentMethodRecord,
  PaymentMethodTypes,
  type PaymentTrace,
  type PaymentType,
  sendPayment,
  showMovedMoney,
  TIME_TO_READ_MS,
  watchOperations,
} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'

/**
 * The subscription that is being paid for, or may have been paid. Not a screen's own state: a specialist who leaves and
 * comes back must not pay for the same thing again.
 */
export const purchaseUnderWayAtom = accountAtom<PaymentType | undefined>(undefined)
/** None is paid for while another is. */
export const isPurchaseUnderWayAtom = atom(get => get(purchaseUnderWayAtom) !== undefined)

/** A screen that was loaded before may offer the same thing once more. */
export const lastPurchaseTimesAtom = accountAtom<Partial<Record<PaymentType, number>>>({})

export const CHECKING_TEXT = 'Проверяем платёж…'
const UNKNOWN_TEXT =
  'Платёж мог пройти. Проверим его, как только появится связь, — до этого деньги снова не спишутся.'

const LATE_MONEY_TEXT = 'Прошлый платёж пришёл с опозданием: деньги на балансе, услугу можно оплатить с него.'

/** One for all subscriptions: none is paid for while another is. */
const SUBJECT = 'subscription'

interface Deal<Answer> {
  /** What is bought. */
  paymentType: PaymentType
  /** `checkTransaction`: the money has come by a payment page, or should have. */
  buy(checkTransaction: boolean): Promise<Answer | null | undefined>
  onResult(answer: Answer): unknown
  /** The specialist was told of the outcome, but the screen may be out of date. */
  reload(): unknown
  /** Called before the purchase; what it gives tells after a lost answer whether the thing was bought. */
  watch: PaymentTrace['watch']
  /** For an outcome of which the marketplace has sent no words. The specialist may be on any screen. */
  texts?: {bought: string; notBought: string}
}

interface Purchase<Answer> extends Omit<Deal<Answer>, 'watch'> {
  paymentMethod: PaymentMethodRecord
  /** For any method but the balance. */
  requestParams: CreatePaymentRequest
  /** The payment needed no page, and has bought the thing itself. */
  onPaidAtOnce(answer: CreatePaymentAnswer): void
}

type Success = {success?: boolean | null}

const TEXTS = {bought: 'Услуга подключена', notBought: 'Услуга не подключена.'}

/**
 * Buys a subscription, from the balance or after a payment. It goes on when its screen is gone, and does nothing
 * while another purchase is under way, or may have gone through.
 */
export const purchase =
  <Answer extends Success>({
    paymentMethod,
    requestParams,
    onPaidAtOnce,
    ...rest
  }: Purchase<Answer>): AppThunk<Promise<void>> =>
  async dispatch => {
    const price = requestParams.moneyPrice ?? Number(requestParams.amount.value)
    const watchPurchase = () => watchOperations({spent: price})
    if (paymentMethod.type === PaymentMethodTypes.FROM_BALANCE)
      return buyAtOnce({...rest, watch: watchPurchase})

    let isMoneyLate = false
    const deal = {
      ...rest,
      onResult(answer: Answer) {
        isMoneyLate = !answer.success
        rest.onResult(answer)
      },
      async watch() {
        const isBought = await watchPurchase()
        const hasMoneyCome = await watchOperations({topUp: price})
        return async () => (await isBought()) || (isMoneyLate && (await hasMoneyCome()))
      },
    }
    const trace = traceOf(deal)
    function onPaid() {
      if (!isMoneyLate) return trace.onPaid()
      // It was given up by then. Whether the money is to buy it after all is for the specialist to say.
      showToast(LATE_MONEY_TEXT, {duration: TIME_TO_READ_MS})
    }
    const underWay = beginPurchase(rest.paymentType)
    if (!underWay) return
    await dispatch(
      createPayment({
        paymentMethod,
        requestParams,
        trace: {...trace, onPaid},
        loadingSetter: isLoading => (isLoading ? underWay.goOn() : underWay.end()),
        onRedirect: underWay.goOn,
        onComplete: () =>
          setTimeout(() => underWay.isSameAccount() && buy(deal, underWay, 'afterPage'), PAYMENT_TIMEOUT),
        onSuccess(answer) {
          endPayment(rest.paymentType, {success: answer.success !== false})
          onPaidAtOnce(answer)
        },
      }),
    )
  }

/** For what needs no choice of a method, too: the marketplace takes the money by itself, or none. */
export const buyFromBalance = <Answer extends Success>({
  isBought,
  ...deal
}: Omit<Deal<Answer>, 'watch'> & {isBought(): Promise<boolean>}) =>
  buyAtOnce({...deal, watch: async () => isBought})

async function buyAtOnce<Answer extends Success>(deal: Deal<Answer>) {
  const underWay = beginPurchase(deal.paymentType)
  if (underWay) await buy(deal, underWay, 'fromBalance')
}

/** Nothing while another purchase is under way. */
function beginPurchase(paymentType: PaymentType) {
  const atoms = getDefaultStore()
  if (atoms.get(isPurchaseUnderWayAtom)) return
  const isSameAccount = watchAccount()
  const set = (underWay?: PaymentType) => isSameAccount() && atoms.set(purchaseUnderWayAtom, underWay)
  let steps = 0

  function goOn() {
    steps++
    set(paymentType)
  }
  goOn()

  return {
    isSameAccount,
    goOn,
    /** At once, unless an answer was lost: then when it is known what became of the payment. */
    async end() {
      const step = steps
      const payment = lastPayment(SUBJECT)
      if (payment?.isInDoubt()) await payment.settled()
      if (step === steps) set()
    },
  }
}

type UnderWay = NonNullable<ReturnType<typeof beginPurchase>>

async function buy<Answer extends Success>(
  deal: Deal<Answer>,
  underWay: UnderWay,
  step: 'fromBalance' | 'afterPage' | 'afterPageAgain',
): Promise<void> {
  const isFromBalance = step === 'fromBalance'
  const earlier = isFromBalance ? lastPayment(SUBJECT) : undefined
  const send = () => requireAnswer(deal.buy(!isFromBalance))
  try {
    const answer = await (isFromBalance
      ? sendPayment(traceOf(deal), send)
      : sendCheck(deal.paymentType, send))
    if (!answer) return
    const mayComeLater = !isFromBalance && !answer.success
    if (!mayComeLater) endPayment(deal.paymentType, answer)
    deal.onResult(answer)
    if (!mayComeLater) return
    void showMovedMoney()
    void lastPayment(SUBJECT)?.find()
  } catch (error) {
    chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to buy a subscription.`)
    if (isEndOfSession(error)) return
    const payment = lastPayment(SUBJECT)
    // Without a payment of its own it hasn't even left the phone.
    const isPaid = payment !== earlier && (await isFound(payment, underWay))
    if (isPaid || !underWay.isSameAccount()) return
    // The bank may have taken the money, and it was to buy this.
    if (step === 'afterPage' && !(error instanceof ApiV2Error))
      return await buy(deal, underWay, 'afterPageAgain')
    const reason = getMessageFromError(error)
    const {notBought} = deal.texts ?? TEXTS
    showToast(reason ? `${notBought} ${reason}` : notBought, {design: 'danger', duration: TIME_TO_READ_MS})
    if (!reason) deal.reload()
  } finally {
    void underWay.end()
  }
}

/** After a bank's page the request itself is the check, and costs nothing more. */
async function sendCheck<Answer>(paymentType: PaymentType, send: () => Promise<Answer>) {
  try {
    return await inTime(send())
  } catch (error) {
    if (error instanceof ApiV2Error) endPayment(paymentType, {success: false})
    else lastPayment(SUBJECT)?.hasLostAnswer()
    throw error
  }
}

async function requireAnswer<Answer>(request: Promise<Answer | null | undefined>) {
  const answer = await request
  if (!answer) throw new Error('The answer to a purchase holds no data')
  return answer
}

/** If it is, its trace tells the specialist. */
async function isFound(payment: ReturnType<typeof lastPayment>, {isSameAccount}: UnderWay) {
  let outcome = await payment?.find()
  if (outcome === 'unknown' && isSameAccount()) {
    showToast(UNKNOWN_TEXT, {design: 'danger', duration: TIME_TO_READ_MS})
    outcome = await payment?.settled()
  }
  return outcome === 'paid'
}

function traceOf({
  paymentType,
  watch,
  reload,
  texts = TEXTS,
}: Omit<Deal<never>, 'buy' | 'onResult'>): PaymentTrace {
  return {
    subject: SUBJECT,
    watch,
    onPaid() {
      noteBought(paymentType)
      showToast(texts.bought, {design: 'update'})
      reload()
    },
  }
}

function endPayment(paymentType: PaymentType, {success}: Success) {
  if (success) noteBought(paymentType)
  lastPayment(SUBJECT)?.end(success ? 'paid' : 'unpaid')
  // The app's balance may be out of date, and a bank's money may have stayed on it.
  if (!success) void showMovedMoney()
}

const noteBought = (paymentType: PaymentType) =>
  getDefaultStore().set(lastPurchaseTimesAtom, times => ({...times, [paymentType]: Date.now()}))
