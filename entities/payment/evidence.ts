import {isTimeoutError, timeout} from '@vandro/ke-common/loading/timeout'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import isEqual from 'lodash/isEqual'
import memoize from 'lodash/memoize'
import omit from 'lodash/omit'
import {fetchProfile, profileAtom} from '~/entities/ke-profile-entity'
import {
  type BalanceTransactionPageFragment,
  useBalanceTransactionsQuery,
} from './balance/transactions.generated'
import {roundMoney} from './money'

type Operation = NonNullable<NonNullable<BalanceTransactionPageFragment['transactions']>[number]>

const TOP_UP_TYPES = ['Пополнение', 'REFILL']

/** How a payment shows in the history: by a top-up of this sum, or by as much taken from the balance. */
export type MoneyMove = {topUp: number} | {spent: number}

interface MoneyNote {
  move: MoneyMove
  operations?: Operation[]
  /** Where there is no history. */
  balance?: number
  /** The payment didn't wait for it. It may come yet, and may then hold the payment already. */
  isLate?: boolean
}

/** What the marketplace showed before a payment left. It is stored, and means the same after a restart of the app. */
export type Note =
  | MoneyNote
  /** What is to be paid for wasn't there, and will show by itself. */
  | 'absent'

/** How the marketplace shows that something is paid. */
export interface Evidence {
  /**
   * Called before the payment leaves. Without a note, later looks prove nothing. "there": nothing is left to pay for.
   * `onLate` is called when what the payment didn't wait for is in the note.
   */
  note(onLate?: () => unknown): Promise<Note | 'there' | undefined>
  /** Rejects when there is no answer. */
  isShown(note: Note): Promise<boolean>
}

/** For money that the history tells only by its sum. */
export const inHistory = (move: MoneyMove): Evidence => ({
  note: onLate => noteMoney(move, onLate),
  isShown: hasMoved,
})

export const NOTE_LIMIT_MS = 10_000

/** Whoever has no history at the moment must still be able to pay. A slow one is noted when it comes. */
function noteMoney(move: MoneyMove, onLate?: () => unknown) {
  const note: MoneyNote = {move}
  const noted = moneyNow().then(money => Object.assign(note, money))
  return timeout(NOTE_LIMIT_MS, noted).catch(error => {
    if (!isTimeoutError(error)) return undefined
    noted.then(onLate, noop)
    return Object.assign(note, {isLate: true})
  })
}

const moneyNow = async () =>
  getDefaultStore().get(profileAtom)?.isTransactionsListRkeAvailable
    ? {operations: await latestOperations().catch(latestOperations)}
    : {balance: await currentBalance()}

/**
 * Where there is a history, only an operation proves it: a refund would look like a top-up in the balance. Without one a
 * greater balance has to do, since a commission may have left less than the whole sum.
 */
async function hasMoved(note: Note) {
  if (note === 'absent') return false
  const {move} = note
  if (note.operations)
    return newIn(await latestOperations(), note.operations).some(operation => isOf(move, operation))
  // Any money raises it, and after a late note nobody knows whether one that was cancelled at the bank is over.
  if (note.balance === undefined || note.isLate) return false
  const balance = await currentBalance()
  return 'topUp' in move ? balance > note.balance : balance === roundMoney(note.balance - move.spent)
}

/** What is bought from the balance by itself names no order: a bid may cost as much. */
const isOf = (move: MoneyMove, {type, amount, orderId}: Operation) =>
  'topUp' in move
    ? TOP_UP_TYPES.includes(type ?? '') && amount?.money === move.topUp
    : !orderId && amount?.money === -move.spent

const PAGE = 20

async function latestOperations() {
  const {balanceTransactions} = await useBalanceTransactionsQuery.fetcher({
    prepId: getDefaultStore().get(profileAtom)?.id ?? '',
    filters: [{name: 'TRANSACTION_TYPE', value: 'ALL'}],
    offset: 0,
    limit: PAGE,
  })()
  return (balanceTransactions?.transactions ?? []).filter(operation => !!operation)
}

/** Not by their dates: what is "today" in one answer is "yesterday" in the next. */
const isSame = (one: Operation, other: Operation) => isEqual(omit(one, 'date'), omit(other, 'date'))

/**
 * Keeps as many of the known operations as it can, in their order: new ones may be entered among them, and the oldest
 * leave the page. Two alike are two.
 */
function newIn(now: Operation[], before: Operation[]) {
  const compareFrom = memoize(
    (place: number, earlierPlace: number): {known: number; found: Operation[]} => {
      const [operation, earlier] = [now[place], before[earlierPlace]]
      if (!operation) return {known: 0, found: []}
      // Below a full page that was known there are only older ones.
      if (!earlier) return {known: 0, found: before.length < PAGE ? now.slice(place) : []}
      if (isSame(operation, earlier)) {
        const rest = compareFrom(place + 1, earlierPlace + 1)
        return {known: rest.known + 1, found: rest.found}
      }
      const [asNew, asGone] = [compareFrom(place + 1, earlierPlace), compareFrom(place, earlierPlace + 1)]
      return asNew.known >= asGone.known ? {known: asNew.known, found: [operation, ...asNew.found]} : asGone
    },
    (...places) => String(places),
  )
  return compareFrom(0, 0).found
}

const currentBalance = async () => (await fetchProfile()).balance ?? 0
