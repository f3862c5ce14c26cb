import {lazyAccountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {ApiV2Error, ErrorWithLogLevel, getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {NETWORK_REQUEST_ERROR_TEXT} from '@vandro/network/networkErrors'
import {type PlainRequest, sendPlain} from '@vandro/network/plainRequest'
import {isRefusedLogin} from '@vandro/network/session/AuthenticationFetchError'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import once from 'lodash/once'
import {profileAtom, profileIdAtom} from '~/entities/ke-profile-entity'
import {alert} from '~/platform/alert'
import {appState} from '~/platform/appState'
import {askAnew} from '~/platform/http/underWay'
import {networkState} from '~/platform/networkState'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {type Evidence, inHistory, NOTE_LIMIT_MS} from './evidence'
import {moneyText} from './money'
import {reloadOffers} from './offerReloads'
import {PAYMENT_RETRY_LIMIT, PAYMENT_TIMEOUT} from './paymentCodes'
import {type PaymentNews, type PaymentState, PRESS, stateAfter} from './paymentState'
import {showMovedMoney} from './showMovedMoney'
import {
  type Confirmed,
  isToBeConfirmed,
  readPayments,
  type StoredPayment,
  storePayments,
  wordsOf,
} from './storedPayments'

/** How a payment is found and told of, whatever answers are lost. */
export interface PaymentTrace {
  /** What is paid for, such as "balance" or "order 17". */
  subject: string
  evidence: Evidence
  /** Called once, if a look finds the payment, perhaps long after its screen has gone. */
  onPaid(): unknown
  /** What the history will show without saying what it was for. */
  sum?: number
  /** Tells apart what the subject stands for, such as premium for one speciality and for another. */
  choice?: string
  /** Asked before it is paid again after a doubt. */
  question?: ReturnType<typeof questionOf>
  /** Brings the new balance, where that is measured. */
  showMoney?(): unknown
  /**
   * Asks the marketplace for what a bank's page has paid for. Whoever is back from the page sends it. Where the phone
   * has ended the app meanwhile, a start within a day does.
   */
  confirmation?: PlainRequest<Confirmed>
}

/** A request that moves money, or tells after a bank's page whether it has moved. */
export interface PaymentRequest<Answer> {
  send(): Promise<Answer>
  newsOf(answer: Answer): PaymentNews
  /** Whether a failure leaves it open. */
  mayHavePaid?(error: unknown): boolean
}

interface Payment extends StoredPayment {
  state: PaymentState
  /**
   * Of whoever pressed last. After a restart there is no `onPaid`, and no trace at all of what doesn't show as money in
   * the history.
   */
  trace:
    | (Pick<PaymentTrace, 'evidence' | 'showMoney' | 'confirmation'> & {onPaid?: PaymentTrace['onPaid']})
    | undefined
  /** Those that are under way. */
  looks?: Promise<void>
  /** Neither another payment for the same thing nor a log-out has come after it. */
  isLast(): boolean
}

/** By its sum the specialist finds it in the bank. */
const lastPaymentText = (sum?: number) => (sum ? `Прошлый платёж на ${moneyText(sum)}` : 'Прошлый платёж')

const questionOf = (sum?: number) => ({
  title: `${lastPaymentText(sum)} мог пройти`,
  message: 'Проверьте баланс и банк: если оплатить ещё раз, деньги могут списаться дважды.',
  button: 'Оплатить ещё раз',
})

export const CHECKING_TEXT = 'Проверяем платёж…'

/** How long a toast about money stays. */
export const TIME_TO_READ_MS = 6000

/** Before each look for a payment that has just been made. */
const PAUSES = Array<number>(PAYMENT_RETRY_LIMIT + 1).fill(PAYMENT_TIMEOUT)

/** Before each look at the balance for money that the bank has said nothing of. Most comes within minutes. */
const LATE_PAUSES = [15_000, 30_000, 60_000, 120_000]

/** Not a screen's own: screens come and go. */
const paymentsAtom = lazyAccountAtom(() => {
  const last = new Map<string, Payment>()
  return {
    /** The last for each thing. */
    last,
    /** What the specialist has pressed for, until it is answered. */
    pressed: new Set<string>(),
    /** Waits for the first call: screens look here also after a log-out, when nobody knows who will sign in. */
    restore: once(() => restoreInto(last)),
  }
})

const paymentsNow = () => getDefaultStore().get(paymentsAtom)

export const lastPayment = (subject: string): Readonly<Pick<Payment, 'state'>> | undefined =>
  paymentsNow().last.get(subject)

/**
 * The one road for a request that moves money. For each thing one goes at a time, and after a doubt only if the
 * specialist says so; otherwise it isn't sent, and gives nothing. Fails as `send` does.
 */
export async function sendPayment<Answer>(
  trace: PaymentTrace,
  request: PaymentRequest<Answer>,
): Promise<Answer | undefined> {
  const {subject, evidence, sum, choice} = trace
  const account = watchAccount()
  const {last, pressed, restore} = paymentsNow()
  if (pressed.has(subject)) return
  pressed.add(subject)
  try {
    await restore()
    const earlier = last.get(subject)
    const press = earlier ? PRESS[earlier.state] : 'pay'
    if (press === 'nothing') {
      // After a restart no screen says so.
      if (!earlier?.trace?.onPaid) showToast(CHECKING_TEXT, {design: 'update'})
      return
    }
    if (earlier && press === 'lookAndAsk' && !(await mayPayAgain(earlier, trace))) return
    // What surely hasn't left the phone leaves no doubt.
    if ((await networkState.read()).isConnected === false) throw new TypeError(NETWORK_REQUEST_ERROR_TEXT)
    askAnew()
    // It may show only after the question. One for something else keeps nobody from paying for this.
    const isAgain = earlier?.trace === trace
    const lastLook = isAgain && Promise.race([look(earlier, [0]), sleep(NOTE_LIMIT_MS)])
    const note = await evidence.note(hearLateNote)
    await lastLook
    if (!account.isCurrent() || (isAgain && earlier.state === 'paid')) return
    if (note === 'there') return void trace.onPaid()
    const payment = enter(last, {subject, state: 'leaving', note, sum, choice, trace})
    forgetAmbiguousNotes(payment)
    store()
    return await hearAnswer(payment, request)
  } finally {
    pressed.delete(subject)
  }
}

function enter(last: Map<string, Payment>, fields: Omit<Payment, 'isLast'>) {
  const account = watchAccount()
  const payment: Payment = {
    ...fields,
    isLast: () => account.isCurrent() && last.get(fields.subject) === payment,
  }
  last.set(fields.subject, payment)

  /** The network may be back, or the money have come. */
  function lookAgain() {
    if (!mayChange(payment)) for (const stop of stops) stop()
    else if (PRESS[payment.state] !== 'nothing') void look(payment, [0])
  }
  const stops = [
    getDefaultStore().sub(profileAtom, lookAgain),
    appState.subscribe(state => state === 'active' && lookAgain()),
  ]
  return payment
}

/** For the request that tells, after a bank's page, what became of its payment. It costs nothing more. */
export function confirmPayment<Answer>(subject: string, request: PaymentRequest<Answer>): Promise<Answer> {
  const payment = paymentsNow().last.get(subject)
  return payment ? hearAnswer(payment, request) : request.send()
}

/** Looks for as long as a bank usually needs, and gives what the payment is then. */
export async function lookForPayment(subject: string) {
  const payment = paymentsNow().last.get(subject)
  if (payment) await look(payment, PAUSES)
  return payment?.state
}

/** Ends when nobody looks for it any more. Before that nothing may be sent for it again. */
export const allLooksFor = async (subject: string) => paymentsNow().last.get(subject)?.looks

/** For whoever only tells of it: in a silent network all looks take over a minute. */
export const looksFor = (subject: string) => Promise.race([allLooksFor(subject), sleep(15_000)])

async function hearAnswer<Answer>(
  payment: Payment,
  {send, newsOf, mayHavePaid = isNoRefusal}: PaymentRequest<Answer>,
): Promise<Answer> {
  if (payment.confirmation) {
    payment.confirmation.hasLeft = true
    store()
  }
  try {
    const answer = await send()
    const news = newsOf(answer)
    hear(payment, news)
    if (news === 'refused') reloadOffers()
    if (payment.state === 'paid') void (payment.trace?.showMoney ?? showMovedMoney)()
    return answer
  } catch (error) {
    hear(payment, mayHavePaid(error) ? 'noAnswer' : 'refused')
    if (isRefusal(error)) reloadOffers()
    throw error
  } finally {
    if (payment.state !== 'atBank' && mayChange(payment)) void look(payment, PAUSES)
  }
}

/** The mobile API refuses some things with a status of its own, and says so by the second kind. */
export const isRefusal = (error: unknown) => error instanceof ApiV2Error || error instanceof ErrorWithLogLevel

const isNoRefusal = (error: unknown) => !(isRefusal(error) || isRefusedLogin(error))

function hear(payment: Payment, news: PaymentNews) {
  payment.state = stateAfter(payment.state, news)
  const request = payment.trace?.confirmation
  if (news === 'sentToBank' && request) payment.confirmation = {request, sentToBankAt: Date.now()}
  if (payment.isLast()) store()
}

const isOpen = ({state}: Payment) => PRESS[state] !== 'pay'

/** What shows by itself is told of also when the bank's money comes late. Other late money only shows in the balance. */
const mayChange = (payment: Payment) =>
  payment.isLast() && (isOpen(payment) || (payment.state === 'notArrived' && payment.note === 'absent'))

/** Whoever looks at the same time shares the looks. */
function look(payment: Payment, pauses: number[]) {
  payment.looks ??= lookAfterEach(pauses, payment).finally(() => {
    payment.looks = undefined
  })
  return payment.looks
}

async function lookAfterEach(pauses: number[], payment: Payment) {
  let news: PaymentNews = 'noAnswer'
  for (const pause of payment.trace ? pauses : []) {
    // Without a pause its request is the first to leave: a phone sends only a few at a time.
    if (pause) await sleep(pause)
    if (payment.note && mayChange(payment)) news = await lookOnce(payment)
    if (news === 'shown') break
  }
  // An answer may have come meanwhile, or somebody has logged out.
  if (!mayChange(payment)) return
  hear(payment, news)
  if (!mayChange(payment) && payment.state === 'notArrived') void showLateMoney(payment)
  // Not after a single look: each load of the balance begins one.
  else if (news === 'shown' || pauses === PAUSES) void showMovedMoney(news !== 'shown')
  if (news !== 'shown') return
  if (payment.trace?.onPaid) payment.trace.onPaid()
  else tellOfEarlier(payment)
}

/** A top-up that comes after all is told of by the balance alone, and no screen would ask for that by itself. */
async function showLateMoney(payment: Payment) {
  for (const pause of LATE_PAUSES) {
    await sleep(pause)
    if (!payment.isLast()) return
    await showMovedMoney(true)
  }
}

async function lookOnce({note, trace}: Payment): Promise<PaymentNews> {
  askAnew()
  try {
    if (note && (await trace?.evidence.isShown(note))) return 'shown'
    return note !== 'absent' && note?.isLate ? 'noAnswer' : 'notShown'
  } catch (error) {
    if (!isEndOfSession(error))
      chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to look for a payment.`)
    return 'noAnswer'
  }
}

/** What has been paid is told, and isn't paid again; otherwise only the specialist can say what to do. */
async function mayPayAgain(payment: Payment, trace: PaymentTrace) {
  const {note, sum, choice, trace: earlier} = payment
  const isSame = note === 'absent' || (sum === trace.sum && choice === trace.choice)
  if (isSame) payment.trace = trace
  // The question tells to check the balance. It waits no longer than for one lost answer, though more looks may go on.
  await Promise.race([Promise.all([look(payment, [0]), showMovedMoney(true)]), sleep(30_000)])
  // Or what was pressed for now would seem to be paid.
  if (!isSame && payment.state === 'paid' && earlier?.onPaid) tellOfEarlier(payment)
  const isInDoubt = () => payment.state === 'doubt' && payment.isLast()
  return isInDoubt() && (await ask(trace.question ?? questionOf(payment.sum))) && isInDoubt()
}

const ask = ({title, message, button}: ReturnType<typeof questionOf>) =>
  new Promise<boolean>(resolve =>
    alert.show({
      title,
      message,
      buttons: [
        {text: 'Подождать', style: 'cancel', onPress: () => resolve(false)},
        {text: button, onPress: () => resolve(true)},
      ],
    }),
  )

/** The history tells payments apart only by their sums, and one operation can't prove two of them. */
function forgetAmbiguousNotes(payment: Payment) {
  for (const other of paymentsNow().last.values()) {
    if (other === payment || !isOpen(other) || !payment.sum || other.sum !== payment.sum) continue
    for (const twin of [payment, other]) if (twin.note !== 'absent') twin.note = undefined
  }
}

/** It may prove by now what has been paid, and is to do so after a restart too. */
function hearLateNote() {
  store()
  void resumePayments()
}

const store = () => storePayments([...paymentsNow().last.values()].filter(isOpen))

async function restoreInto(last: Map<string, Payment>) {
  for (const stored of await readPayments()) {
    const {note, confirmation} = stored
    const trace = note && note !== 'absent' ? {evidence: inHistory(note.move)} : undefined
    const isDue = confirmation && isToBeConfirmed(confirmation)
    const state = isDue && !confirmation.hasLeft ? 'atBank' : 'doubt'
    const payment = enter(last, {...stored, state, trace})
    if (isDue) void confirmAfterRestart(payment, confirmation.request)
  }
}

async function confirmAfterRestart(payment: Payment, request: PlainRequest<Confirmed>) {
  const isInDoubt = payment.state === 'doubt'
  // The specialist may come straight from the bank's page, and the money some seconds later.
  await sleep(PAYMENT_TIMEOUT)
  if (!payment.isLast() || !isOpen(payment)) return
  let words = wordsOf(null)
  try {
    const answer = await hearAnswer(payment, {
      send: () => sendPlain(request),
      newsOf: given => (given?.success && !given.alert ? 'bought' : 'refused'),
    })
    words = wordsOf(answer)
  } catch (error) {
    chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to confirm a payment after a restart.`)
    words = {message: getMessageFromError(error) ?? ''}
  }
  if (!payment.isLast()) return
  if (payment.state === 'paid') tellOfEarlier(payment)
  else if (words.message && !isInDoubt) alert.show({title: words.title ?? '', message: words.message})
}

/** No screen waits for it, and one that was opened meanwhile may still sell what it has bought. */
function tellOfEarlier({sum}: Payment) {
  showToast(`${lastPaymentText(sum)} прошёл`, {design: 'update', duration: TIME_TO_READ_MS})
  reloadOffers()
}

/** What was being paid for when the app or the session ended may have gone through. */
export async function resumePayments() {
  if (!getDefaultStore().get(profileIdAtom)) return
  const {last, restore} = paymentsNow()
  await restore()
  for (const payment of last.values()) if (payment.state === 'doubt') void look(payment, [0])
}
