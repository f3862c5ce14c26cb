import {watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {getIsRetryError} from '@vandro/ke-common/store/shutters'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {ApiV2Error, getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {openUrl} from '@vandro/rke-navigation/openUrl'
import {watchLeaving} from '@vandro/rke-navigation/useIsScreenCovered'
import {sleep} from '@vandro/utils'
import {alert} from '~/platform/alert'
import {appState} from '~/platform/appState'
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
  /**
   * The answer never came, and the money may have left. Finds out, shows a payment that has gone through, and gives
   * true only if it surely has not. Asked whether or not the specialist wants to try again.
   */
  shouldRepeat?(): Promise<boolean>
}

const WALLET_SHEETS: Record<string, RequestWalletSheet> = {
  [PaymentMethodTypes.APPLE_PAY]: requestApplePayPaymentSheet,
  [PaymentMethodTypes.GOOGLE_PAY]: requestGooglePayPaymentSheet,
}

/** Nothing leaves by these before the specialist has been on the bank's page. */
const PAID_ONLY_ON_PAGE: string[] = [
  PaymentMethodTypes.NEW_CARD,
  PaymentMethodTypes.NEW_CARD_CAN_SAVE,
  PaymentMethodTypes.SBP_CAN_SAVE,
]

/** One attempt to pay; only the specialist starts another. Never fails, and doesn't wait for a bank's page. */
export const createPayment =
  (params: CreatePaymentParams): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameAccount = watchAccount()
    const tell = callerOf(isSameAccount)
    const hasLeft = watchLeaving()
    const setLoading = (isLoading: boolean) => tell(() => params.loadingSetter?.(isLoading))

    function offerRetry(error: unknown) {
      const mayHavePaid =
        !(error instanceof ApiV2Error) && !PAID_ONLY_ON_PAGE.includes(params.paymentMethod.type)
      const shouldRepeat = mayHavePaid && params.shouldRepeat
      // The server may still be working on the request whose connection broke.
      const timeForServer = shouldRepeat && sleep(PAYMENT_TIMEOUT)

      async function isUnpaid() {
        if (!shouldRepeat) return true
        setLoading(true)
        await timeForServer
        const verdict = isSameAccount() && (await shouldRepeat().catch(logCallbackFailure))
        setLoading(false)
        return verdict
      }

      async function repeat() {
        if ((await isUnpaid()) && isSameAccount()) await dispatch(createPayment(params))
      }

      dispatch(
        showRetryAlert({
          error,
          title: hasLeft() ? titleElsewhere(params.requestParams) : undefined,
          message: getMessageFromError(error) || 'Не удалось завершить платёж',
          onPressRetry: () => void repeat(),
          // Otherwise the pay button would stand ready for what is already paid.
          onPressCancel: () => void isUnpaid(),
        }),
      )
      // The offer of the support chat has taken the alert's place.
      if (getIsRetryError(getState())) void isUnpaid()
    }

    let answer: CreatePaymentAnswer
    try {
      answer = await send(params, setLoading)
    } catch (error) {
      setLoading(false)
      chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to create payment.`)
      if (isSameAccount() && !isLoggedOutError(error)) offerRetry(error)
      return
    }

    if (!isSameAccount()) return
    setLoading(false)
    const {redirect} = answer
    // A phone lets no app in the background open another one.
    if (redirect) onceInFront(() => isSameAccount() && openBankPage(redirect, answer, params, tell))
    else if (answer.alert) alert.show({title: answer.alert.title ?? '', message: answer.alert.message})
    else tell(() => params.onSuccess(answer))
  }

/** On another screen nothing else tells what has failed, and what "Ещё раз" would pay. */
const titleElsewhere = ({moneyPrice, amount}: CreatePaymentRequest) =>
  `Платёж на ${Number(moneyPrice ?? amount.value).toLocaleString('ru-RU')} ₽ не завершён`

function logCallbackFailure(error: unknown) {
  chooseErrorLogLevel({error}, `${LogTags.Payments} A callback of a payment failed.`)
  return false
}

/** The money may have left by the time a callback fails, so that is only logged: a retry would pay twice. */
const callerOf = (isSameAccount: () => boolean) => (callback: () => unknown) => {
  const call = async () => isSameAccount() && callback()
  call().catch(logCallbackFailure)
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
  // Android stops the clock while the specialist is in the bank's app. An iPhone goes on, and would look for the money too early.
  const timer = setTimeout(() => onceInFront(complete), PAYMENT_TIMEOUT)
  // Not `openLink`: each bank's app has a scheme of its own, and a phone says "can't open" of all that the app doesn't list.
  links.open(address).catch(error => {
    if (!(error instanceof BlockedPageError)) return
    clearTimeout(timer)
    openInApp()
  })
}

function onceInFront(act: () => void) {
  const isAway = () => appState.current() === 'background' || appState.current() === 'inactive'
  if (!isAway()) return act()
  const unsubscribe = appState.subscribe(() => {
    if (isAway()) return
    unsubscribe()
    act()
  })
}
