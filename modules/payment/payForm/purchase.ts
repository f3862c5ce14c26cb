import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {type PlainRequest, sendPlain} from '@vandro/network/plainRequest'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {atom, getDefaultStore} from 'jotai'
import pick from 'lodash/pick'
import {outdateBoard} from '~/entities/ke-orders-entity'
import {profileAtom} from '~/entities/ke-profile-entity'
import {
  allLooksFor,
  type CreatePaymentAnswer,
  type CreatePaymentRequest,
  confirmPayment,
  createPayment,
  type Evidence,
  inHistory,
  lastPayment,
  looksFor,
  PAYMENT_TIMEOUT,
  type PaymentMethodRecord,
  PaymentMethodTypes,
  type PaymentRequest,
  type PaymentState,
  type PaymentTrace,
  PaymentType,
  sendPayment,
  showMovedMoney,
  TIME_TO_READ_MS,
} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'

/**
 * The subscription that is being paid for. Not a screen's own state: a specialist who leaves and comes back must not pay
 * for the same thing again.
 */
export const purchaseUnderWayAtom = accountAtom<PaymentType | undefined>(undefined)
/** None is paid for while another is. */
export const isPurchaseUnderWayAtom = atom(get => get(purchaseUnderWayAtom) !== undefined)

/** A screen that was loaded before may offer the same thing once more. */
export const lastPurchaseTimesAtom = accountAtom<Partial<Record<PaymentType, number>>>({})

const IN_DOUBT_TEXT = 'Платёж мог пройти, но ответ не дошёл. Перед новой попыткой мы это проверим.'

interface Service {
  paymentType: PaymentType
  /** The specialist was told of the outcome, but the screen may be out of date. */
  reload(): unknown
  /** For an outcome of which the marketplace has sent no words. The specialist may be on any screen. */
  texts?: {bought: string; notBought: string}
}

interface Deal<Answer> extends Service {
  /** For what shows by itself: it may cost nothing, or its specialist have no history. */
  isBought?(): Promise<boolean>
  /** `checkTransaction`: the money has come by a payment page, or should have. */
  requestFor(checkTransaction: boolean): PlainRequest<Answer | null | undefined>
  onResult(answer: Answer): unknown
}

interface Purchase<Answer> extends Deal<Answer> {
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
 * while another purchase is under way.
 */
export const purchase =
  <Answer extends Success>({
    paymentMethod,
    requestParams,
    onPaidAtOnce,
    ...deal
  }: Purchase<Answer>): AppThunk<Promise<void>> =>
  async dispatch => {
    const price = requestParams.moneyPrice ?? Number(requestParams.amount.value)
    const trace = {...traceOf(deal, price), choice: choiceIn(requestParams)}
    if (paymentMethod.type === PaymentMethodTypes.FROM_BALANCE) return buyAtOnce(deal, trace)

    const underWay = beginPurchase(deal.paymentType)
    if (!underWay) return
    await dispatch(
      createPayment({
        paymentMethod,
        requestParams,
        trace: {...trace, confirmation: deal.requestFor(true)},
        loadingSetter: isLoading => (isLoading ? underWay.goOn() : underWay.end()),
        onRedirect: underWay.goOn,
        onComplete: () =>
          setTimeout(() => underWay.account.isCurrent() && buyAfterPage(deal, underWay), PAYMENT_TIMEOUT),
        onSuccess(answer) {
          if (answer.success !== false) noteBought(deal)
          onPaidAtOnce(answer)
        },
      }),
    )
  }

/** Buys what needs no choice of a method: the marketplace takes the money from the balance, or none. */
export const buyFromBalance = <Answer extends Success>({
  price,
  ...deal
}: Deal<Answer> & {
  /** By this sum the history tells of it after a lost answer. */
  price?: number
}) => buyAtOnce(deal, traceOf(deal, price))

async function buyAtOnce<Answer extends Success>(deal: Deal<Answer>, trace: PaymentTrace) {
  const underWay = beginPurchase(deal.paymentType)
  if (!underWay) return
  const earlier = lastPayment(trace.subject)
  try {
    const answer = await sendPayment(trace, requestOf(deal, false))
    if (answer) takeResult(deal, answer)
  } catch (error) {
    await looksFor(trace.subject)
    const latest = lastPayment(trace.subject)
    // Without a payment of its own it hasn't even left the phone.
    if (underWay.account.isCurrent())
      tellOfFailure(deal, error, latest === earlier ? 'unpaid' : latest?.state)
  } finally {
    void underWay.end()
  }
}

/** The purchase itself tells whether the bank's money has come. */
async function buyAfterPage<Answer extends Success>(
  deal: Deal<Answer>,
  underWay: UnderWay,
  isSecond = false,
) {
  const subject = subjectOf(deal)
  try {
    const answer = await confirmPayment(subject, requestOf(deal, true))
    // The first request may have bought it with the bank's money.
    if (isSecond && !answer.success)
      tellOfFailure(deal, new Error('Refused after a doubt'), lastPayment(subject)?.state)
    else takeResult(deal, answer)
  } catch (error) {
    await (isSecond ? looksFor : allLooksFor)(subject)
    if (!underWay.account.isCurrent()) return
    const state = lastPayment(subject)?.state
    // The bank may have taken the money, and it was to buy this.
    if (state === 'doubt' && !isSecond) return await buyAfterPage(deal, underWay, true)
    tellOfFailure(deal, error, state)
  } finally {
    void underWay.end()
  }
}

/** Nothing while another purchase is under way. */
function beginPurchase(paymentType: PaymentType) {
  const atoms = getDefaultStore()
  if (atoms.get(isPurchaseUnderWayAtom)) return
  const account = watchAccount()
  const set = (underWay?: PaymentType) => account.isCurrent() && atoms.set(purchaseUnderWayAtom, underWay)
  // An end that has waited counts only if the purchase hasn't gone on meanwhile.
  let steps = 0

  function goOn() {
    steps++
    set(paymentType)
  }
  goOn()

  return {
    account,
    goOn,
    /** At once, unless an answer was lost: then when the payment has been looked for. */
    async end() {
      const step = steps
      await looksFor(subjectOf({paymentType}))
      if (step === steps) set()
    },
  }
}

type UnderWay = NonNullable<ReturnType<typeof beginPurchase>>

const requestOf = <Answer extends Success>(
  {requestFor}: Deal<Answer>,
  checkTransaction: boolean,
): PaymentRequest<Answer> => ({
  async send() {
    const answer = await sendPlain(requestFor(checkTransaction))
    if (!answer) throw new Error('The answer to a purchase holds no data')
    return answer
  },
  newsOf: ({success}) => (success ? 'bought' : 'refused'),
})

function takeResult<Answer extends Success>(deal: Deal<Answer>, answer: Answer) {
  if (answer.success) noteBought(deal)
  // The app's balance may be out of date, and a bank's money may have stayed on it.
  else void showMovedMoney()
  deal.onResult(answer)
}

/** `state`: what its payment is by now. */
function tellOfFailure(deal: Service, error: unknown, state: PaymentState | undefined) {
  chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to buy a subscription.`)
  if (isEndOfSession(error) || state === 'paid') return
  const reason = getMessageFromError(error)
  const {notBought} = deal.texts ?? TEXTS
  const text = state === 'doubt' ? IN_DOUBT_TEXT : reason ? `${notBought} ${reason}` : notBought
  showToast(text, {design: 'danger', duration: TIME_TO_READ_MS})
  // A refusal with a reason has changed nothing.
  if (!reason) deal.reload()
}

const subjectOf = ({paymentType}: Pick<Service, 'paymentType'>) => PaymentType[paymentType]

/** What tells one subscription of a kind from another, whatever its price and method. */
const CHOICE = [
  'selectedServicesIds',
  'tariff',
  'specIds',
  'duration',
  'zelkoComfortSubscriptionTariffCode',
  'zelkoComfortSubscriptionPeriodCode',
] as const satisfies (keyof CreatePaymentRequest)[]

const choiceIn = (request: CreatePaymentRequest) => JSON.stringify(pick(request, CHOICE))

function evidenceOf<Answer>({isBought}: Deal<Answer>, price?: number): Evidence {
  if (!price) return {note: async () => 'absent', isShown: isBought ?? (async () => false)}
  const money = inHistory({spent: price})
  const hasHistory = getDefaultStore().get(profileAtom)?.isTransactionsListRkeAvailable
  // What a card has paid for leaves the balance as it was.
  return hasHistory || !isBought ? money : {...money, isShown: isBought}
}

const traceOf = <Answer>(deal: Deal<Answer>, sum?: number): PaymentTrace => ({
  subject: subjectOf(deal),
  evidence: evidenceOf(deal, sum),
  sum,
  onPaid() {
    noteBought(deal)
    showToast((deal.texts ?? TEXTS).bought, {design: 'update'})
    deal.reload()
  },
})

/** These bring other orders. */
const ACCESSES = [PaymentType.PREMIUM_SUBSCRIPTION, PaymentType.ZELKO_COMFORT_SUBSCRIPTION]

function noteBought({paymentType}: Service) {
  getDefaultStore().set(lastPurchaseTimesAtom, times => ({...times, [paymentType]: Date.now()}))
  if (ACCESSES.includes(paymentType)) outdateBoard()
}
