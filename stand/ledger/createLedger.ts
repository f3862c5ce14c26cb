import {createOrders} from '../domains/board/createOrders'
import {ageOfBid, hasSampleBid, sampleDealsOf} from '../domains/messenger/sampleDeals'
import type {World} from '../world'
import {type Entry, kopecks, type NewEntry} from './entry'
import {type SampleBid, sampleEntries} from './sampleEntries'

/** All money of each account. Nothing else keeps a balance: it is the sum of the entries. */
export function createLedger(world: World) {
  const entriesByAccount = new Map<string, Entry[]>()
  let lastId = 0

  const numbered = (entry: NewEntry): Entry => ({id: ++lastId, at: Date.now(), bonus: 0, ...entry})

  const bidsOf = (accountId: string): SampleBid[] =>
    sampleDealsOf(accountId)
      .filter(({orderId}) => hasSampleBid(accountId, orderId))
      .map(deal => ({
        orderId: deal.orderId,
        subject: world.use(createOrders).byId(deal.orderId)?.title,
        at: Date.now() - ageOfBid(deal),
        isDone: deal.kind === 'done',
      }))

  function entries(accountId: string) {
    const known = entriesByAccount.get(accountId) ?? sampleEntries(accountId, bidsOf(accountId)).map(numbered)
    entriesByAccount.set(accountId, known)
    return known
  }

  function add(accountId: string, entry: NewEntry) {
    const known = entries(accountId)
    const added = numbered(entry)
    known.push(added)
    return added
  }

  const balance = (accountId: string) =>
    entries(accountId).reduce((sum, {money}) => sum + kopecks(money), 0) / 100

  return {
    /** The oldest first. */
    entries: (accountId: string): readonly Entry[] => entries(accountId),
    /** Without the sample history. */
    newEntries: (accountId: string) => entries(accountId).filter(({isSample}) => !isSample),
    balance,
    /** Writes any entry, also one that makes a debt. */
    add,

    /** Brings the balance to a sum by a correction, as support would. */
    setBalance: (accountId: string, sum: number) =>
      add(accountId, {kind: 'correction', money: (kopecks(sum) - kopecks(balance(accountId))) / 100}),
  }
}
