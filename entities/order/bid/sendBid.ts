/*
 * Sends a bid and brings it to one outcome: placed, refused, or in doubt when the answer was lost.
 * Both thunks hand claim() a request and their reactions to it, and claim() runs the request as a
 * payment, so that a lost bid can be looked for by its order. A failure goes through fail(), which
 * waits for those looks before it says anything. What follows a placed bid is a list of steps for
 * runEach, which the bid paid by other means uses too. After each wait the account is checked, so
 * that nothing is shown to whoever signs in next.
 */
import {$$_startPerf, $$_stopPerf, PerfKeysBidForm as Keys, measure} from '@vandro/analytics/performance'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {sentBid} from '@vandro/ke-common/store/appActions'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {ApiV2Error, getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {type FromHere, rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {sentBidAtom} from '~/entities/ke-orders-entity'
import {orderBusyModalAtom} from '~/entities/ke-profile-entity'
import {
  allLooksFor,
  confirmPayment,
  isRefusal,
  looksFor,
  type PaymentRequest,
  sendPayment,
  showMovedMoney,
  TIME_TO_READ_MS,
} from '~/entities/payment'
import {alert} from '~/platform/alert'
import {showToast} from '~/shared/ui/uikit'
import {loadOrder, reloadOrderView} from '../details/getOrder'
import {ORDER_BUSY_ERROR_ID, orderIsBidding} from '../details/orderDetailsActions'
import type {BidData, ClaimAnswer} from './mobileMethods'
import {orderApi} from './orderApi'
import {lastBid, subjectOf, traceOfBid} from './traceOfBid'

const BID_FAILED = 'Произошла ошибка отправки отклика'
/**
 * The promised check is made when the next bid for the order is sent: its trace finds the earlier
 * one or asks the specialist first.
 */
const IN_DOUBT_TEXT = 'Отклик мог уйти, но ответ не дошёл. Прежде чем отправить его ещё раз, мы это проверим.'
const tags = [DomainEnum.KE_ORDER_BID]

/** What it opens next, it opens by `fromForm`: the specialist may have turned to something else meanwhile. */
export type OnBidSent = (fromForm: FromHere, showBidCounter?: boolean) => void

/** An ordinary bid, paid from the balance if at all. Never fails. */
export const sendBid =
  (bid: BidData, onComplete?: OnBidSent, fromForm = rkeNavigation.fromHere()): AppThunk<Promise<void>> =>
  dispatch =>
    claim(dispatch, bid, {
      request: () => measure(Keys.SendBidRequest, () => orderApi.sendBidToOrder(bid)),
      isPlaced: answer => !answer?.alert && answer?.success === true,
      // Also called with a bare {success: true} when the bid was found by a look and not by its
      // answer. The alert is tested before success, because an answer may hold both. A bid with
      // checkTransaction doesn't go back, as its caller closes the form.
      onAnswer(answer) {
        // Reported whatever the answer says.
        runEach([() => reportBid(bid)])
        if (answer?.alert) alert.show({title: answer.alert.title ?? '', message: answer.alert.message})
        else if (answer?.success !== true) showDanger(BID_FAILED)
        else
          runEach([
            ...stepsAfterBid(dispatch, bid),
            () => bid.checkTransaction || fromForm.back(),
            () => onComplete?.(fromForm, Boolean(answer.showBidCounter)),
          ])
      },
      onFailure(error) {
        // The id is compared as a number, so '5' and 5 are alike, and a missing one becomes NaN,
        // which equals nothing.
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
    // Taken before the first wait, while the form is still the current screen.
    const fromForm = rkeNavigation.fromHere()
    return claim(dispatch, bid, {
      request: () => measure(Keys.SendBidPpkRequest, () => orderApi.sendBidPpkToOrder(bid)),
      // The answer is not looked into: a request that doesn't reject has placed the bid.
      isPlaced: () => true,
      onAnswer: () =>
        runEach([
          ...stepsAfterBid(dispatch, bid),
          () => shouldLeaveForm && fromForm.back(),
          () => onSuccess?.(fromForm),
        ]),
      onFailure: error => runEach([() => showFailure('sendBidPpk', error, bid), () => onError?.()]),
    })
  }

interface Claim<Answer> {
  request(): Promise<Answer>
  isPlaced(answer: Answer): boolean
  onAnswer(answer: Answer | ClaimAnswer): void
  /** The bid has surely not been placed. */
  onFailure(error: unknown): void
}

/**
 * Keeps the order marked as bidding from the first request until the outcome is known, including
 * the looks for a lost bid.
 */
function claim<Answer>(
  dispatch: AppDispatch,
  bid: BidData,
  {request, isPlaced, onAnswer, onFailure}: Claim<Answer>,
) {
  const orderId = String(bid.order_id)
  const account = watchAccount()
  let hasLeft = false

  const payment: PaymentRequest<{answer: Answer}> = {
    async send() {
      // Set before the request and never cleared, since even a request that fails may have reached
      // the server.
      hasLeft = true
      // The wrapper keeps an empty answer apart from no sending at all: {answer: null} is truthy,
      // so onAnswer still runs and shows the failure.
      return {answer: await request()}
    },
    newsOf: ({answer}) => (isPlaced(answer) ? 'bought' : 'refused'),
  }

  async function place() {
    const trace = traceOfBid(orderId, {
      onPaid: () => onAnswer({success: true}),
      showMoney: showMoneyAfter('SendBid'),
    })
    // With checkTransaction the money is already on its way under a trace made earlier, so the bid
    // confirms that payment and starts no new one.
    const sent = await (bid.checkTransaction
      ? confirmPayment(subjectOf(orderId), payment)
      : sendPayment(dispatch(trace), payment))
    if (sent && account.isCurrent()) onAnswer(sent.answer)
  }

  // Once the looks are over, 'paid' ends in silence, since onPaid has already told of it. An
  // example with checkTransaction: the first answer is lost and the state is 'doubt', so place()
  // runs again; if that is refused, isSecond is true and onFailure shows the reason. A second lost
  // answer gets the text on doubt, so there are at most two requests.
  async function fail(error: unknown, isSecond = false): Promise<void> {
    const mayGoAgain = bid.checkTransaction && !isSecond
    await (mayGoAgain ? allLooksFor : looksFor)(subjectOf(orderId))
    // What hasn't left says nothing of an earlier bid.
    const state = hasLeft ? lastBid(orderId)?.state : 'unpaid'
    if (!account.isCurrent() || state === 'paid') return
    // A refusal of the second says why nothing was placed, and where the money is.
    if (state !== 'doubt' || (isSecond && isRefusal(error))) return onFailure(error)
    // The bank may have taken the money, and only this request places the bid that it was for.
    if (mayGoAgain) return place().catch(failure => fail(failure, true))
    showDanger(IN_DOUBT_TEXT)
  }

  return measure(Keys.SendBidCompleteLoad, async () => {
    if (!(await hasSession(dispatch))) return
    dispatch(orderIsBidding(orderId, true))
    await place().catch(error => fail(error))
    // After a change of account the flag would land in the state of someone else.
    if (account.isCurrent()) dispatch(orderIsBidding(orderId, false))
  })
}

export const reportBid = (bid: BidData) => DefaultAnalytics.bidSent(String(bid.order_id), bid.facebook)

type Marks = 'SendBid' | 'SendBidWithPayment'

/**
 * Gives back a step without running it, so the marks are set only when runEach gets there.
 */
const marked = (key: string, start: () => unknown) => () => {
  $$_startPerf(key)
  start()
  $$_stopPerf(key)
}

export const showMoneyAfter = (marks: Marks) => marked(Keys[`${marks}ReloadProfile`], showMovedMoney)

/**
 * What follows every bid that the server has placed. Nothing waits for the reloads; that of the profile comes with the
 * end of the payment.
 */
export function stepsAfterBid(dispatch: AppDispatch, bid: BidData, marks: Marks = 'SendBid') {
  const orderId = String(bid.order_id)
  return [
    () => dispatch(sentBid(bid)),
    () => getDefaultStore().set(sentBidAtom, bid),
    marked(Keys[`${marks}ReloadOrder`], () => dispatch(loadOrder(orderId))),
    marked(Keys[`${marks}ReloadOrderStatus`], () => reloadOrderView(orderId)),
  ]
}

/** A step that throws is logged, and keeps none of the others from running. */
export function runEach(steps: (() => unknown)[]) {
  for (const step of steps) {
    try {
      // The step isn't awaited, so only what it throws at once is caught here.
      step()
    } catch (error) {
      chooseErrorLogLevel({error, tags}, `${LogTags.BidForm} Failed to run a step after a bid.`)
    }
  }
}

function showOrderBusy(error: ApiV2Error) {
  // \r\n comes first in the pattern so that it counts as one break; otherwise an empty line would
  // become the subtitle. Without a message the title is empty and the subtitle undefined.
  const [title, subtitle] = (getMessageFromError(error) ?? '').split(/\r\n|[\r\n]/).map(line => line.trim())
  getDefaultStore().set(orderBusyModalAtom, {isVisible: true, title, subtitle})
}

/**
 * nk_comment is taken out so that it doesn't get into the log with the rest of the bid. An error
 * with a text of its own is shown and not logged.
 */
export function showFailure(thunk: string, error: unknown, {nk_comment: _private, ...bid}: BidData) {
  const text = getMessageFromError(error)
  showDanger(text || BID_FAILED)
  if (!text) chooseErrorLogLevel({error, bid, tags}, `${LogTags.BidForm} Failed to send bid in '${thunk}'.`)
}

const showDanger = (text: string) => showToast(text, {design: 'danger', duration: TIME_TO_READ_MS})
