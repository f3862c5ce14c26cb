import {$$_startPerf, $$_stopPerf, PerfKeysBidForm as Keys, measure} from '@vandro/analytics/performance'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {sentBid} from '@vandro/ke-common/store/appActions'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {ApiV2Error, getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {isRefusedLogin} from '@vandro/network/session/AuthenticationFetchError'
import {type FromHere, rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {sentBidAtom} from '~/entities/ke-orders-entity'
import {orderBusyModalAtom} from '~/entities/ke-profile-entity'
import {inTime, sendPayment, TIME_TO_READ_MS} from '~/entities/payment'
import {alert} from '~/platform/alert'
import {showToast} from '~/shared/ui/uikit'
import {loadOrder, reloadOrderView} from '../details/getOrder'
import {ORDER_BUSY_ERROR_ID, orderIsBidding} from '../details/orderDetailsActions'
import type {BidData, ClaimAnswer} from './mobileMethods'
import {orderApi} from './orderApi'
import {lastBid, traceOfBid} from './traceOfBid'

const BID_FAILED = 'Произошла ошибка отправки отклика'
const NOT_KNOWN_TEXT =
  'Нет связи. Отклик мог уйти: проверим, когда она вернётся, чтобы он не ушёл и не оплатился дважды.'
const tags = [DomainEnum.KE_ORDER_BID]

/** What it opens next, it opens by `fromForm`: the specialist may have turned to something else meanwhile. */
export type OnBidSent = (fromForm: FromHere, showBidCounter?: boolean) => void

/** An ordinary bid, paid from the balance if at all. Never fails. */
export const sendBid =
  (bid: BidData, onComplete?: OnBidSent, fromForm = rkeNavigation.fromHere()): AppThunk<Promise<void>> =>
  dispatch =>
    claim(dispatch, bid, {
      request: () => measure(Keys.SendBidRequest, () => orderApi.sendBidToOrder(bid)),
      onAnswer(answer) {
        runEach([() => reportBid(bid)])
        if (answer?.alert) alert.show({title: answer.alert.title ?? '', message: answer.alert.message})
        else if (answer?.success !== true) showDanger(BID_FAILED)
        if (answer?.alert || answer?.success !== true) return false
        runEach([
          ...stepsAfterBid(dispatch, bid),
          () => bid.checkTransaction || fromForm.back(),
          () => onComplete?.(fromForm, Boolean(answer.showBidCounter)),
        ])
        return true
      },
      onFailure(error) {
        if (error instanceof ApiV2Error && Number(error.id) === ORDER_BUSY_ERROR_ID) showOrderBusy(error)
        else showFailure('sendBid', error, bid)
      },
    })

/** A bid that is paid per contact. Never fails. */
export const sendBidPpk =
  (
    bid: BidData,
    onSuccess?: OnBidSent,
    shouldLeaveForm = true,
    onError?: () => void,
  ): AppThunk<Promise<void>> =>
  dispatch => {
    const fromForm = rkeNavigation.fromHere()
    return claim(dispatch, bid, {
      request: () => measure(Keys.SendBidPpkRequest, () => orderApi.sendBidPpkToOrder(bid)),
      onAnswer() {
        runEach([
          ...stepsAfterBid(dispatch, bid),
          () => shouldLeaveForm && fromForm.back(),
          () => onSuccess?.(fromForm),
        ])
        return true
      },
      onFailure: error => runEach([() => showFailure('sendBidPpk', error, bid), () => onError?.()]),
    })
  }

interface Claim<Answer> {
  request(): Promise<Answer>
  /** Gives whether the bid is placed. */
  onAnswer(answer: Answer | ClaimAnswer): boolean
  /** The bid has surely not been placed. */
  onFailure(error: unknown): void
}

function claim<Answer>(dispatch: AppDispatch, bid: BidData, {request, onAnswer, onFailure}: Claim<Answer>) {
  const orderId = String(bid.order_id)
  const isSameAccount = watchAccount()
  let hasLeft = false

  async function send() {
    hasLeft = true
    return {answer: await request()}
  }

  async function place() {
    const trace = traceOfBid(orderId, () => onAnswer({success: true}))
    // The bid after a bank's page is itself the check of that payment, and costs nothing more.
    const sent = await (bid.checkTransaction ? inTime(send()) : sendPayment(dispatch(trace), send))
    if (!sent || !isSameAccount() || onAnswer(sent.answer)) return
    // The bank's money may be on its way.
    if (bid.checkTransaction) void lastBid(orderId)?.find()
    else lastBid(orderId)?.end('unpaid')
  }

  async function fail(error: unknown) {
    const mayBePlaced = hasLeft && !(error instanceof ApiV2Error || isRefusedLogin(error))
    const outcome = mayBePlaced ? await lastBid(orderId)?.find() : 'unpaid'
    if (!isSameAccount() || outcome === 'paid') return
    if (outcome === 'unknown') showDanger(NOT_KNOWN_TEXT)
    else onFailure(error)
  }

  return measure(Keys.SendBidCompleteLoad, async () => {
    if (!(await hasSession(dispatch))) return
    dispatch(orderIsBidding(orderId, true))
    await place().catch(fail)
    if (isSameAccount()) dispatch(orderIsBidding(orderId, false))
  })
}

export const reportBid = (bid: BidData) => DefaultAnalytics.bidSent(String(bid.order_id), bid.facebook)

/** What follows every bid that the server has placed. Nothing waits for the reloads; that of the profile comes with the end of the payment. */
export function stepsAfterBid(
  dispatch: AppDispatch,
  bid: BidData,
  marks: 'SendBid' | 'SendBidWithPayment' = 'SendBid',
) {
  const orderId = String(bid.order_id)
  const marked = (key: string, start: () => unknown) => () => {
    $$_startPerf(key)
    start()
    $$_stopPerf(key)
  }
  return [
    () => dispatch(sentBid(bid)),
    () => getDefaultStore().set(sentBidAtom, bid),
    marked(Keys[`${marks}ReloadOrder`], () => dispatch(loadOrder(orderId))),
    marked(Keys[`${marks}ReloadOrderStatus`], () => reloadOrderView(orderId)),
    marked(Keys[`${marks}ReloadProfile`], () => lastBid(orderId)?.end('paid')),
  ]
}

/** A step that throws is logged, and keeps none of the others from running. */
export function runEach(steps: (() => unknown)[]) {
  for (const step of steps) {
    try {
      step()
    } catch (error) {
      chooseErrorLogLevel({error, tags}, `${LogTags.BidForm} Failed to run a step after a bid.`)
    }
  }
}

function showOrderBusy(error: ApiV2Error) {
  const [title, subtitle] = (getMessageFromError(error) ?? '').split(/\r\n|[\r\n]/).map(line => line.trim())
  getDefaultStore().set(orderBusyModalAtom, {isVisible: true, title, subtitle})
}

export function showFailure(thunk: string, error: unknown, {nk_comment: _private, ...bid}: BidData) {
  const text = getMessageFromError(error)
  showDanger(text || BID_FAILED)
  if (!text) chooseErrorLogLevel({error, bid, tags}, `${LogTags.BidForm} Failed to send bid in '${thunk}'.`)
}

const showDanger = (text: string) => showToast(text, {design: 'danger', duration: TIME_TO_READ_MS})
