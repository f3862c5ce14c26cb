/**
 * What a payment is. Only an answer, an operation or the specialist changes it: how much time has passed proves nothing
 * about money.
 */
export type PaymentState =
  /** Pressed, and not answered yet. */
  | 'leaving'
  | 'atBank'
  | 'unpaid'
  | 'paid'
  /** The specialist is back from the bank, knows what happened there, and the marketplace has had no money from it. */
  | 'notArrived'
  /** It may have gone through. */
  | 'doubt'

/** What can be learnt of a payment. */
export type PaymentNews =
  /** The marketplace says no, or nothing has left the phone. */
  | 'refused'
  /** The bank's page comes first. */
  | 'sentToBank'
  /** What was to be paid for is there. */
  | 'bought'
  /** The marketplace says that a top-up went through. It counts when the history shows it. */
  | 'accepted'
  | 'noAnswer'
  /** The marketplace shows it: among the operations, or by what it has paid for. */
  | 'shown'
  | 'notShown'

const NEXT: Record<PaymentState, Partial<Record<PaymentNews, PaymentState>>> = {
  leaving: {refused: 'unpaid', sentToBank: 'atBank', bought: 'paid', accepted: 'doubt', noAnswer: 'doubt'},
  atBank: {refused: 'notArrived', notShown: 'notArrived', bought: 'paid', shown: 'paid', noAnswer: 'doubt'},
  // What isn't shown yet may still be on its way, and a second request is refused when the first has used up the money.
  doubt: {bought: 'paid', shown: 'paid'},
  notArrived: {shown: 'paid'},
  unpaid: {},
  paid: {},
}

export const stateAfter = (state: PaymentState, news: PaymentNews) => NEXT[state][news] ?? state

/** What another press for the same thing does. */
export const PRESS: Record<PaymentState, 'nothing' | 'pay' | 'lookAndAsk'> = {
  leaving: 'nothing',
  atBank: 'nothing',
  unpaid: 'pay',
  paid: 'pay',
  notArrived: 'pay',
  doubt: 'lookAndAsk',
}
