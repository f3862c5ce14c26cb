import {lazyAccountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {timeout} from '@vandro/ke-common/loading/timeout'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {isRefusedLogin} from '@vandro/network/session/AuthenticationFetchError'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {appState} from '~/platform/appState'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {PAYMENT_RETRY_LIMIT, PAYMENT_TIMEOUT} from './paymentCodes'
import {noteRefusal} from './refusals'
import {showMovedMoney} from './showMovedMoney'

/**
 * What has become of a payment. "unknown" is never taken for "unpaid": the marketplace is asked until it answers, and
 * before that the same thing can't be paid again.
 */
export type PaymentOutcome = 'paid' | 'unpaid' | 'unknown'

/** How a payment can be found once it has left the phone, whatever answers are lost. */
export interface PaymentTrace {
  /** What is paid for, such as "balance" or "order 17". */
  subject: string
  /**
   * Called before the payment leaves. What it gives tells later whether the marketplace shows the payment; nothing, if
   * that shows already what is to be paid for. Both reject when there is no answer.
   */
  watch(): Promise<(() => Promise<boolean>) | undefined>
  /** Called once, if a look finds the payment, perhaps long after its screen has gone. */
  onPaid(): unknown
}

export type SentPayment = ReturnType<typeof followPayment>

const UNKNOWN_TEXT = 'Прошлый платёж мог пройти. Мы ещё проверяем его, чтобы деньги не списались дважды.'
export const TIME_TO_READ_MS = 6000
const ANSWER_LIMIT_MS = 60_000
/** How long an accepted payment may take to show. */
const ACCEPTED_LIMIT_MS = 300_000

// Both belong to the account: screens come and go.
/** The last payment for each thing. */
const lastPaymentsAtom = lazyAccountAtom(() => new Map<string, SentPayment>())
/** What is being paid for at the moment. */
const leavingAtom = lazyAccountAtom(() => new Set<string>())

export const lastPayment = (subject: string) => getDefaultStore().get(lastPaymentsAtom).get(subject)

/** A phone waits for an answer without end, and what is being paid for can't be paid meanwhile. */
export const inTime = <Answer>(request: Promise<Answer>) => timeout(ANSWER_LIMIT_MS, request)

/**
 * The one road for a request that moves money. For each thing one goes at a time, and none before an earlier one has
 * been found, or has surely moved nothing; then it isn't sent, and gives nothing. Fails as `send` does.
 */
export async function sendPayment<Answer>(
  trace: PaymentTrace,
  send: () => Promise<Answer>,
  mayHavePaid = (error: unknown) => !(error instanceof ApiV2Error || isRefusedLogin(error)),
): Promise<Answer | undefined> {
  const leaving = getDefaultStore().get(leavingAtom)
  if (leaving.has(trace.subject)) return
  leaving.add(trace.subject)
  try {
    const earlier = lastPayment(trace.subject)
    if (earlier && !earlier.known() && !(await isSurelyUnpaid(earlier))) return
    const isPaid = await inTime(trace.watch())
    if (!isPaid) return void trace.onPaid()
    const payment = followPayment(trace, isPaid)
    try {
      return await inTime(send())
    } catch (error) {
      if (mayHavePaid(error)) payment.hasLostAnswer()
      else payment.end('unpaid')
      throw error
    }
  } finally {
    leaving.delete(trace.subject)
  }
}

/** For whoever would pay again after a failure. */
export async function isSurelyUnpaid(payment: SentPayment | undefined) {
  const isSameAccount = watchAccount()
  const outcome = (await payment?.find()) ?? 'unpaid'
  if (outcome === 'unknown' && isSameAccount()) showToast(UNKNOWN_TEXT, {duration: TIME_TO_READ_MS})
  return outcome === 'unpaid'
}

function followPayment({subject, onPaid}: PaymentTrace, isPaid: () => Promise<boolean>) {
  const payments = getDefaultStore().get(lastPaymentsAtom)
  const isSameAccount = watchAccount()
  let mayBeFoundFrom = 0
  let goesOnUntil: number | undefined
  let isInDoubtUntil = 0
  let known: 'paid' | 'unpaid' | undefined
  let look: Promise<PaymentOutcome> | undefined
  let isInDoubt = false
  let waitsForOccasion = false
  let tellOwner = onPaid

  /** For as long as a bank usually needs, counted from the first look. Later one look is enough. */
  async function lookForAWhile(): Promise<PaymentOutcome> {
    await sleep(Math.max(0, mayBeFoundFrom - Date.now()))
    goesOnUntil ??= Date.now() + (PAYMENT_RETRY_LIMIT + 1) * PAYMENT_TIMEOUT
    while (isSameAccount() && !known) {
      const isFound = await inTime(isPaid()).catch(logFailedLook)
      if (!isSameAccount() || known) break
      if (isFound) {
        payment.end('paid')
        tellOwner()
      } else if (Date.now() >= goesOnUntil) {
        lookAtNextOccasion()
        isInDoubt = isFound === undefined || Date.now() < isInDoubtUntil
        return isInDoubt ? 'unknown' : 'unpaid'
      } else await sleep(PAYMENT_TIMEOUT)
    }
    return known ?? 'unknown'
  }

  /** The network may be back by then, or the bank's money has come later than usual. */
  function lookAtNextOccasion() {
    if (waitsForOccasion) return
    waitsForOccasion = true
    function lookAgain() {
      waitsForOccasion = false
      for (const stop of stops) stop()
      if (isSameAccount() && payments.get(subject) === payment) void payment.find()
    }
    const stops = [
      getDefaultStore().sub(profileAtom, lookAgain),
      appState.subscribe(state => state === 'active' && lookAgain()),
    ]
  }

  const payment = {
    /** What was told or found. For "paid" and "unpaid" no look is needed. */
    known: () => known,
    /** For another attempt at the same thing, when the first may have lost its screen. */
    tell(newOwner: PaymentTrace['onPaid']) {
      tellOwner = newOwner
    },
    /** Callers at the same time share a look. */
    async find(): Promise<PaymentOutcome> {
      if (known) return known
      look ??= lookForAWhile().finally(() => {
        look = undefined
      })
      return look
    },
    /** The marketplace has told. */
    end(outcome: 'paid' | 'unpaid') {
      if (known === outcome) return
      known = outcome
      if (outcome === 'paid') void showMovedMoney()
      else noteRefusal()
    },
    /** Its answer was lost, and the marketplace hasn't told yet what became of it. */
    isInDoubt: () => isInDoubt && !known,
    /** Looks until the marketplace tells: for long, if the network is gone. */
    async settled() {
      let outcome = await payment.find()
      while (outcome === 'unknown' && isSameAccount()) {
        await sleep(PAYMENT_TIMEOUT)
        outcome = await payment.find()
      }
      return outcome
    },
    /** The marketplace has said that it is paid. It may show that later, and until then a card isn't to be charged again. */
    accept() {
      isInDoubtUntil = Date.now() + ACCEPTED_LIMIT_MS
    },
    /** The marketplace may still be at work on it. It is looked for also when nobody tries again. */
    hasLostAnswer() {
      isInDoubt = true
      mayBeFoundFrom = Date.now() + PAYMENT_TIMEOUT
      void payment.find()
    },
  }
  payments.set(subject, payment)
  return payment
}

function logFailedLook(error: unknown) {
  if (!isEndOfSession(error))
    chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to look for a payment.`)
}
