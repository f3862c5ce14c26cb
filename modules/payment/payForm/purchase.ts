import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {getDefaultStore} from 'jotai'
import {
  type CreatePaymentAnswer,
  type CreatePaymentRequest,
  createPayment,
  lastPayment,
  PAYMENT_TIMEOUT,
  type PaymentMethodRecord,
  PaymentMethodTypes,
  sendPayment,
  TIME_TO_READ_MS,
  watchOperations,
} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'

/** Not a screen's own state: a specialist who leaves and comes back must not pay for the same thing again. */
export const isPurchaseUnderWayAtom = accountAtom(false)

// The specialist may be on any screen when it comes.
const PAID_TEXT = 'Услуга подключена'
const UNKNOWN_TEXT =
  'Платёж мог пройти. Проверим его, как только появится связь, — до этого деньги снова не спишутся.'
const UNPAID_TEXT = 'Услуга не подключена.'

interface Purchase<Result> {
  paymentMethod: PaymentMethodRecord
  /** For any method but the balance. */
  requestParams: CreatePaymentRequest
  /** `checkTransaction`: the money has come by a payment page, or should have. */
  buy(checkTransaction: boolean): Promise<Result | null | undefined>
  onResult(result: Result): void
  /** The payment needed no page, and has bought the thing itself. */
  onPaidAtOnce(answer: CreatePaymentAnswer): void
  /** Nobody has told what came of it, but the specialist was. The screen may be out of date. */
  onNoAnswer(): unknown
}

/**
 * Buys a subscription, from the balance or after a payment. It goes on when its screen is gone, and does nothing
 * while another purchase is under way, or may have gone through.
 */
export const purchase =
  <Result>({
    paymentMethod,
    requestParams,
    buy,
    onResult,
    onPaidAtOnce,
    onNoAnswer,
  }: Purchase<Result>): AppThunk<Promise<void>> =>
  async dispatch => {
    const atoms = getDefaultStore()
    if (atoms.get(isPurchaseUnderWayAtom)) return
    const isSameAccount = watchAccount()
    const setUnderWay = (isUnderWay: boolean) =>
      isSameAccount() && atoms.set(isPurchaseUnderWayAtom, isUnderWay)

    const trace = {
      subject: 'subscription',
      watch: () => watchOperations({spent: requestParams.moneyPrice ?? Number(requestParams.amount.value)}),
      onPaid() {
        showToast(PAID_TEXT, {design: 'update'})
        onNoAnswer()
      },
    }

    async function buyOnce(checkTransaction: boolean) {
      const send = () => buy(checkTransaction)
      try {
        // After a bank's page the request itself is the check, and costs nothing more.
        const result = await (checkTransaction ? send() : sendPayment(trace, send))
        if (!isSameAccount()) return
        setUnderWay(false)
        if (!result) return
        lastPayment(trace.subject)?.end('paid')
        onResult(result)
      } catch (error) {
        if (!isSameAccount()) return
        chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to buy a subscription.`)
        const reason = getMessageFromError(error)
        if (reason) showToast(`${UNPAID_TEXT} ${reason}`, {design: 'danger'})
        else await tellOutcome()
        setUnderWay(false)
      }
    }

    async function tellOutcome() {
      const outcome = await lastPayment(trace.subject)?.find()
      if (outcome === 'paid') return
      showToast(outcome === 'unknown' ? UNKNOWN_TEXT : UNPAID_TEXT, {
        design: 'danger',
        duration: TIME_TO_READ_MS,
      })
      onNoAnswer()
    }

    setUnderWay(true)
    if (paymentMethod.type === PaymentMethodTypes.FROM_BALANCE) return buyOnce(false)
    await dispatch(
      createPayment({
        paymentMethod,
        requestParams,
        trace,
        loadingSetter: setUnderWay,
        onRedirect: () => setUnderWay(true),
        onComplete: () => setTimeout(() => void buyOnce(true), PAYMENT_TIMEOUT),
        onSuccess(answer) {
          lastPayment(trace.subject)?.end('paid')
          onPaidAtOnce(answer)
        },
      }),
    )
  }
