import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {getDefaultStore} from 'jotai'
import {
  type CreatePaymentAnswer,
  type CreatePaymentRequest,
  createPayment,
  PAYMENT_TIMEOUT,
  type PaymentMethodRecord,
  PaymentMethodTypes,
} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'

/** Not a screen's own state: a specialist who leaves and comes back must not pay for the same thing again. */
export const isPurchaseUnderWayAtom = accountAtom(false)

// The specialist may be on any screen when it comes.
const OUTCOME_UNKNOWN_TEXT = 'Платёж мог пройти. Прежде чем платить снова, проверьте, подключилась ли услуга.'

interface Purchase<Result> {
  paymentMethod: PaymentMethodRecord
  /** For any method but the balance. */
  requestParams: CreatePaymentRequest
  /** `checkTransaction`: the money has come by a payment page, or should have. */
  buy(checkTransaction: boolean): Promise<Result | null | undefined>
  onResult(result: Result): void
  /** The payment needed no page, and has bought the thing itself. */
  onPaidAtOnce(answer: CreatePaymentAnswer): void
  /** Nobody knows whether it was bought. The specialist has been told. */
  onFailure(): unknown
}

/**
 * Buys a subscription, from the balance or after a payment. It goes on when its screen is gone, and does nothing
 * while another purchase is under way.
 */
export const purchase =
  <Result>({
    paymentMethod,
    requestParams,
    buy,
    onResult,
    onPaidAtOnce,
    onFailure,
  }: Purchase<Result>): AppThunk<Promise<void>> =>
  async dispatch => {
    const atoms = getDefaultStore()
    if (atoms.get(isPurchaseUnderWayAtom)) return
    const isSameAccount = watchAccount()
    const setUnderWay = (isUnderWay: boolean) =>
      isSameAccount() && atoms.set(isPurchaseUnderWayAtom, isUnderWay)

    // Never repeated: it may be only the answer that was lost.
    async function buyOnce(checkTransaction: boolean) {
      if (!isSameAccount()) return
      let failureText = OUTCOME_UNKNOWN_TEXT
      const result = await buy(checkTransaction).catch(error => {
        chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to buy a subscription.`)
        const reason = getMessageFromError(error)
        if (reason) failureText = `Услуга не подключена. ${reason}`
      })
      if (!isSameAccount()) return
      setUnderWay(false)
      if (result) return onResult(result)
      showToast(failureText, {design: 'danger'})
      onFailure()
    }

    // A saved method may have paid although no answer came, and only the reloaded screen shows whether it has.
    async function shouldRepeat() {
      showToast(OUTCOME_UNKNOWN_TEXT)
      await onFailure()
      return false
    }

    setUnderWay(true)
    if (paymentMethod.type === PaymentMethodTypes.FROM_BALANCE) return buyOnce(false)
    await dispatch(
      createPayment({
        paymentMethod,
        requestParams,
        loadingSetter: setUnderWay,
        onRedirect: () => setUnderWay(true),
        onComplete: () => setTimeout(() => void buyOnce(true), PAYMENT_TIMEOUT),
        onSuccess: onPaidAtOnce,
        shouldRepeat,
      }),
    )
  }
