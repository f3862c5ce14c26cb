import {useQuery} from '@tanstack/react-query'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {appLink} from '@vandro/ke-common/release/appLink'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {noop, sleep} from '@vandro/utils'
import {
  refetchComfortSubscription,
  useSetKePrepComfortSubscriptionPaymentTypeMutation,
} from '~/entities/ke-profile-entity'
import {
  confirmPayment,
  createPayment,
  getRequestParams,
  inHistory,
  PAYMENT_TIMEOUT,
  type PaymentMethodRecord,
  PaymentMethodTypes,
  PaymentService,
  PaymentType,
} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'
import {getPrepId, logFailure, showSavingFailure} from '../../comfortActions'
import type {RenewalToSave} from './renewalMethods'

const METHODS_KEY = ['paymentMethods']

/** The choice of what pays the renewals. The rouble that binds a new method is a payment, with a subject of its own. */
const renewalSaves = () => savesOf('renewal')

const BINDING = 'renewal method'

const NOT_SAVED_TEXT = 'Способ оплаты подписки не сохранён, повторите позже'

const purpose = () => getRequestParams(PaymentType.ZELKO_COMFORT_SUBSCRIPTION_PAYMENT_TYPE, 0)

export const useRenewalMethods = () =>
  useQuery({
    queryKey: METHODS_KEY,
    queryFn: async () => (await PaymentService.fetchPaymentMethods(purpose()))?.paymentMethods ?? [],
  })

async function setPaymentType(renewal: RenewalToSave) {
  try {
    const answer = await renewalSaves().add(
      useSetKePrepComfortSubscriptionPaymentTypeMutation.fetcher({prepId: getPrepId(), ...renewal}),
    )
    return answer.setKePrepComfortSubscriptionPaymentType
  } finally {
    // After a failure too: it may be only the answer that was lost.
    void queryCache.invalidateQueries({queryKey: METHODS_KEY})
    void refetchComfortSubscription()
  }
}

/** Tells of the outcome on whatever screen the specialist is by then. */
async function tellOutcome(saving: ReturnType<typeof setPaymentType>) {
  try {
    const result = await saving
    if (!result?.success) showSavingFailure(result?.message || NOT_SAVED_TEXT)
    else if (result.successMessage) showToast(result.successMessage, {design: 'update'})
  } catch (error) {
    logFailure(error, 'useSetKePrepComfortSubscriptionPaymentTypeMutation error')
    if (!isEndOfSession(error)) showSavingFailure(NOT_SAVED_TEXT)
  }
}

export const saveRenewal = (renewal: RenewalToSave) => tellOutcome(setPaymentType(renewal))

/** Binds a new card or bank account by a payment of one rouble, which the server returns to the balance. */
export async function submitNewPaymentMethod(paymentMethod: PaymentMethodRecord) {
  const account = watchAccount()
  const saveCard = paymentMethod.type === PaymentMethodTypes.NEW_CARD_CAN_SAVE
  const paymentType = saveCard ? 'BANK_CARD' : 'SBP'
  let choice = renewalSaves().join()

  /** Without an id the server takes the latest method. */
  function takeBoundMethod() {
    const saving = setPaymentType({paymentType})
    choice = renewalSaves().join()
    return saving
  }

  async function confirm() {
    // The server hears of the new method some seconds after the specialist.
    await sleep(PAYMENT_TIMEOUT)
    if (!account.isCurrent()) return
    await tellOutcome(
      confirmPayment(BINDING, {
        send: takeBoundMethod,
        newsOf: result => (result?.success ? 'bought' : 'refused'),
      }),
    )
  }

  /** The answer was lost, and perhaps the choice with it. The specialist may have chosen something else since. */
  const onPaid = () => choice.isCurrent() && tellOutcome(takeBoundMethod())

  const requestParams = {
    payInfo: paymentMethod.payInfo,
    amount: {value: '1', currency: 'RUB'},
    moneyPrice: 1,
    saveCard,
    saveSBP: paymentMethod.type === PaymentMethodTypes.SBP_CAN_SAVE,
    returnUrl: appLink('zelko_comfort_subscription'),
    ...purpose(),
  }
  const {dispatch} = await getAppStore()
  await dispatch(
    createPayment({
      paymentMethod,
      requestParams,
      trace: {subject: BINDING, evidence: inHistory({topUp: 1}), onPaid, choice: paymentType},
      onComplete: confirm,
      onSuccess: noop,
    }),
  )
}
