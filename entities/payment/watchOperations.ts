import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import isEqual from 'lodash/isEqual'
import {fetchProfile, profileAtom} from '~/entities/ke-profile-entity'
import {
  type BalanceTransactionPageFragment,
  useBalanceTransactionsQuery,
} from './balance/transactions.generated'

type Operation = NonNullable<NonNullable<BalanceTransactionPageFragment['transactions']>[number]>

const TOP_UP_TYPES = ['Пополнение', 'REFILL']

/** How a payment shows that it has gone through: by a top-up of this sum, or by as much taken from the balance. */
export type MoneyMove = {topUp: number} | {spent: number}

/**
 * Called before a payment leaves. What it gives tells later whether its money has moved since. The history names each
 * operation; the balance alone would hide a top-up behind a bid, or take a refund for it.
 */
export async function watchOperations(move: MoneyMove) {
  if (!getDefaultStore().get(profileAtom)?.isTransactionsListRkeAvailable) return watchBalance(move)
  // Whoever has no history at the moment must still be able to pay.
  const before = await latestOperations().catch(latestOperations).catch(noop)
  if (!before) return watchBalance(move)
  return async () => newerThan(before, await latestOperations()).some(operation => isOf(move, operation))
}

/** What is bought from the balance by itself names no order: a bid may cost as much. */
const isOf = (move: MoneyMove, {type, amount, orderId}: Operation) =>
  'topUp' in move
    ? TOP_UP_TYPES.includes(type ?? '') && amount?.money === move.topUp
    : !orderId && amount?.money === 0 - move.spent

async function latestOperations() {
  const {balanceTransactions} = await useBalanceTransactionsQuery.fetcher({
    prepId: getDefaultStore().get(profileAtom)?.id ?? '',
    filters: [{name: 'TRANSACTION_TYPE', value: 'ALL'}],
    offset: 0,
    limit: 20,
  })()
  return (balanceTransactions?.transactions ?? []).filter(operation => !!operation)
}

/** Both lists begin with the newest. */
export function newerThan<Item>(before: Item[], now: Item[]) {
  const count = now.findIndex((_, index) => isEqual(now.slice(index), before.slice(0, now.length - index)))
  return count < 0 ? now : now.slice(0, count)
}

/** Without a history only the balance is known. */
async function watchBalance(move: MoneyMove) {
  const balanceNow = async () => (await fetchProfile()).balance ?? 0
  const before = await balanceNow()
  return async () => ('topUp' in move ? (await balanceNow()) > before : (await balanceNow()) < before)
}
