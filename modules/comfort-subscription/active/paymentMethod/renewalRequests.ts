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

const SUBJECT = 'renewal method'

const NOT_SAVED_TEXT = 'Способ оплаты подписки не сохранён, повторите позже'

const purpose = () => getRequestParams(PaymentType.ZELKO_COMFORT_SUBSCRIPTION_PAYMENT_TYPE, 0)

export function useRenewalMethods() {
  const {data} = useQuery({
    queryKey: METHODS_KEY,
    queryFn: async () => (await PaymentService.fetchPaymentMethods(purpose()))?.paymentMethods ?? [],
  })
  return data ?? []
}

async function setPaymentType(renewal: RenewalToSave) {
  try {
    const answer = await savesOf('renewal').add(
      useSetKePrepComfortSubscriptionPaymentTypeMutation.fetcher({prepId: getPrepId(), ...renewal}),
    )
    return answer.setKePrepComfortSubscriptionPaymentType
  } finally {
    // After a failure too: it may be only the answer that was lost.
    void queryCache.invalidateQueries({queryKey: METHODS_KEY})
    void refetchComfortSubscription()
  }
}

/** Tells of the outcome on whatever screen the specialist is by then, and gives whether it is saved. */
export async function saveRenewal(renewal: RenewalToSave) {
  try {
    const result = await setPaymentType(renewal)
    if (!result?.success) showSavingFailure(result?.message || NOT_SAVED_TEXT)
    else if (result.successMessage) showToast(result.successMessage, {design: 'update'})
    return !!result?.success
  } catch (error) {
    logFailure(error, 'useSetKePrepComfortSubscriptionPaymentTypeMutation error')
    if (!isEndOfSession(error)) showSavingFailure(NOT_SAVED_TEXT)
    return false
  }
}

/** Binds a new card or bank account by a payment of one rouble, which the server returns to the balance. */
export async function submitNewPaymentMethod(paymentMethod: PaymentMethodRecord) {
  const account = watchAccount()
  const saveCard = paymentMethod.type === PaymentMethodTypes.NEW_CARD_CAN_SAVE

  async function takeBoundMethod() {
    // The server hears of the new method some seconds after the specialist. Without an id it takes the latest one.
    await sleep(PAYMENT_TIMEOUT)
    if (!account.isCurrent()) return
    await confirmPayment(SUBJECT, {
      send: () => saveRenewal({paymentType: saveCard ? 'BANK_CARD' : 'SBP'}),
      newsOf: isSaved => (isSaved ? 'bought' : 'refused'),
    })
  }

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
      trace: {subject: SUBJECT, evidence: inHistory({topUp: 1}), onPaid: noop},
      onComplete: () => void takeBoundMethod(),
      onSuccess: noop,
    }),
  )
}
