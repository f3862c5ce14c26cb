import {watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {ApiV2Error, getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {openUrl} from '@vandro/rke-navigation/openUrl'
import {alert} from '~/platform/alert'
import {links} from '~/platform/links'
import {BlockedPageError} from '~/platform/links/contract'
import {PaymentService} from './PaymentService'
import {PAYMENT_TIMEOUT, PaymentMethodTypes} from './paymentCodes'
import type {CreatePaymentAnswer, CreatePaymentRequest, PaymentMethodRecord} from './paymentRecords'
import {type RequestWalletSheet, requestApplePayPaymentSheet, requestGooglePayPaymentSheet} from './wallets'

export interface CreatePaymentParams {
  paymentMethod: PaymentMethodRecord
  requestParams: CreatePaymentRequest
  /** The specialist is back from the bank's page. Whether it was paid is for the caller to find out. */
  onComplete(): unknown
  /** It was paid without a page. */
  onSuccess(answer: CreatePaymentAnswer): unknown
  loadingSetter?(isLoading: boolean): unknown
  onRedirect?(isWebView: boolean): unknown
  /** Asked before a payment whose answer never came is made again: it may have gone through. */
  shouldRepeat?(): Promise<boolean>
}

const WALLET_SHEETS: Record<string, RequestWalletSheet> = {
  [PaymentMethodTypes.APPLE_PAY]: requestApplePayPaymentSheet,
  [PaymentMethodTypes.GOOGLE_PAY]: requestGooglePayPaymentSheet,
}

/** One attempt to pay; only the specialist starts another. Never fails, and doesn't wait for a bank's page. */
export const createPayment =
  (params: CreatePaymentParams): AppThunk<Promise<void>> =>
  async dispatch => {
    const isSameAccount = watchAccount()
    const tell = callerOf(isSameAccount)
    const setLoading = (isLoading: boolean) => tell(() => params.loadingSetter?.(isLoading))

    async function repeat(isOutcomeKnown: boolean) {
      const isNeeded =
        isOutcomeKnown || !params.shouldRepeat || (isSameAccount() && (await params.shouldRepeat()))
      if (isNeeded && isSameAccount()) await dispatch(createPayment(params))
    }

    let answer: CreatePaymentAnswer
    try {
      answer = await send(params, setLoading)
    } catch (error) {
      setLoading(false)
      chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to create payment.`)
      if (!isSameAccount() || isLoggedOutError(error)) return
      const message = getMessageFromError(error) || 'Не удалось завершить платёж'
      dispatch(showRetryAlert({message, onPressRetry: () => void repeat(error instanceof ApiV2Error)}))
      return
    }

    if (!isSameAccount()) return
    setLoading(false)
    if (answer.redirect) openBankPage(answer.redirect, answer, params, tell)
    else if (answer.alert) alert.show({title: answer.alert.title ?? '', message: answer.alert.message})
    else tell(() => params.onSuccess(answer))
  }

/** The money may have left by the time a callback fails, so that is only logged: a retry would pay twice. */
const callerOf = (isSameAccount: () => boolean) => (callback: () => unknown) => {
  const call = async () => isSameAccount() && callback()
  call().catch(error => chooseErrorLogLevel({error}, `${LogTags.Payments} A callback of a payment failed.`))
}

async function send(
  {paymentMethod, requestParams}: CreatePaymentParams,
  setLoading: (isLoading: boolean) => void,
) {
  let request = {...requestParams}

  const requestSheet = WALLET_SHEETS[paymentMethod.type]
  if (requestSheet) {
    const {moneyPrice, amount} = request
    setLoading(true)
    const converted = await PaymentService.convertAmount(
      moneyPrice ? {...amount, value: String(moneyPrice)} : amount,
    )
    if (!converted) throw new Error('The answer to convertAmount holds no data')
    setLoading(false)
    const sheet = await requestSheet(paymentMethod, converted.amount)
    request = {...(sheet.isSuccessful && sheet.response), ...request, ...converted}
  }

  setLoading(true)
  const answer = await PaymentService.createPayment(request)
  if (!answer) throw new Error('The answer to createPayment holds no data')
  return answer
}

function openBankPage(
  address: string,
  {isWebview, webviewTitle, postData}: CreatePaymentAnswer,
  {onRedirect, onComplete}: CreatePaymentParams,
  tell: ReturnType<typeof callerOf>,
) {
  const complete = () => tell(onComplete)

  function openInApp() {
    tell(() => onRedirect?.(true))
    tell(() => openUrl(address, webviewTitle ?? '', false, postData, complete, true))
  }

  if (isWebview) return openInApp()
  tell(() => onRedirect?.(false))
  const timer = setTimeout(complete, PAYMENT_TIMEOUT)
  // Not `openLink`: each bank's app has a scheme of its own, and a phone says "can't open" of all that the app doesn't list.
  links.open(address).catch(error => {
    if (!(error instanceof BlockedPageError)) return
    clearTimeout(timer)
    openInApp()
  })
}
