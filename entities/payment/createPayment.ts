import {type Attempt, watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {ErrorWithLogLevel, getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {openUrl} from '@vandro/rke-navigation/openUrl'
import {watchLeaving} from '@vandro/rke-navigation/useIsScreenCovered'
import {alert} from '~/platform/alert'
import {appState} from '~/platform/appState'
import {links} from '~/platform/links'
import {BlockedPageError} from '~/platform/links/contract'
import {moneyText} from './money'
import {PaymentService} from './PaymentService'
import {PAYMENT_TIMEOUT, PaymentMethodTypes} from './paymentCodes'
import type {CreatePaymentAnswer, CreatePaymentRequest, PaymentMethodRecord} from './paymentRecords'
import type {PaymentNews} from './paymentState'
import {isRefusal, lastPayment, looksFor, type PaymentTrace, sendPayment} from './sendPayment'
import {showMovedMoney} from './showMovedMoney'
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
  /** How to find out what became of it. */
  trace: PaymentTrace
  /** It buys nothing, and a success counts when the history shows it. */
  isTopUp?: boolean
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
  async dispatch => {
    const {trace, paymentMethod, requestParams, isTopUp} = params
    const account = watchAccount()
    const tell = callerOf(account)
    const hasLeft = watchLeaving()
    const setLoading = (isLoading: boolean) => tell(() => params.loadingSetter?.(isLoading))
    const earlier = lastPayment(trace.subject)

    let answer: CreatePaymentAnswer | undefined
    try {
      setLoading(true)
      answer = await sendPayment(
        {...trace, sum: sumOf(requestParams)},
        {
          send: () => send(params, setLoading),
          newsOf: given => newsOf(given, isTopUp),
          mayHavePaid: error => !isRefusal(error) && !PAID_ONLY_ON_PAGE.includes(paymentMethod.type),
        },
      )
    } catch (error) {
      chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to create payment.`)
      const latest = lastPayment(trace.subject)
      // Without a payment of its own it hasn't even left the phone.
      const payment = latest === earlier ? undefined : latest
      /** It has been found, or another attempt has taken its place. */
      const isOver = () => payment && (payment.state === 'paid' || payment !== lastPayment(trace.subject))
      // A phone can't close an alert that is no longer true.
      await looksFor(trace.subject)
      if (!account.isCurrent()) return
      setLoading(false)
      if (isOver()) return
      const refusal = getMessageFromError(error)
      const titleHere = refusal ? 'Платёж не прошёл' : undefined
      dispatch(
        showRetryAlert({
          error,
          title: hasLeft() ? titleElsewhere(requestParams) : titleHere,
          message: refusal || (payment?.state === 'doubt' ? IN_DOUBT_TEXT : 'Не удалось завершить платёж'),
          onPressRetry: () => void (isOver() || dispatch(createPayment(params))),
        }),
      )
      return
    }

    if (!account.isCurrent()) return
    setLoading(false)
    if (!answer) return
    const {redirect} = answer
    // A phone lets no app in the background open another one.
    if (redirect)
      appState.onceInFront(() => account.isCurrent() && openBankPage(redirect, answer, params, tell))
    else if (answer.alert) {
      // A card may have paid for what couldn't be bought then: its money is on the balance.
      void showMovedMoney()
      alert.show({title: answer.alert.title ?? '', message: answer.alert.message})
    } else tell(() => params.onSuccess(answer))
  }

const IN_DOUBT_TEXT =
  'Не удалось завершить платёж, но деньги могли списаться. Перед новой попыткой мы это проверим.'

const sumOf = ({moneyPrice, amount}: CreatePaymentRequest) => Number(moneyPrice ?? amount.value)

function newsOf({redirect, alert: refusal, success}: CreatePaymentAnswer, isTopUp = false): PaymentNews {
  if (redirect) return 'sentToBank'
  if (refusal || success === false) return 'refused'
  return isTopUp ? 'accepted' : 'bought'
}

/** On another screen nothing else tells what has failed, and what "Ещё раз" would pay. */
const titleElsewhere = (request: CreatePaymentRequest) => `Платёж на ${moneyText(sumOf(request))} не завершён`

function logCallbackFailure(error: unknown) {
  chooseErrorLogLevel({error}, `${LogTags.Payments} A callback of a payment failed.`)
  return false
}

/** The money may have left by the time a callback fails, so that is only logged: a retry would pay twice. */
const callerOf = (account: Attempt) => (callback: () => unknown) => {
  const call = async () => account.isCurrent() && callback()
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
    const converted = await PaymentService.convertAmount(
      moneyPrice ? {...amount, value: String(moneyPrice)} : amount,
    )
    if (!converted) throw new Error('The answer to convertAmount holds no data')
    setLoading(false)
    const sheet = await requestSheet(paymentMethod, converted.amount)
    if (!sheet.isSuccessful) throw new ErrorWithLogLevel(sheet.response)
    setLoading(true)
    request = {...sheet.response, ...request, ...converted}
  }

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
  const timer = setTimeout(() => appState.onceInFront(complete), PAYMENT_TIMEOUT)
  // Not `openLink`: each bank's app has a scheme of its own, and a phone says "can't open" of all that the app doesn't list.
  links.open(address).catch(error => {
    if (!(error instanceof BlockedPageError)) return
    clearTimeout(timer)
    openInApp()
  })
}
