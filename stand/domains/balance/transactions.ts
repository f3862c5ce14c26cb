/*
 * Turns money operations into the lines of a transaction list, a page at a time. Each kind gets
 * its label and its filter group from one table. Filtering has to come before paging, as hasMore
 * is counted from the list that pageOf is given.
 */
import type {Entry} from '../../ledger/entry'

/**
 * A kind without a group, such as a subscription, shows up only under "ALL". The codes must be the
 * same as in GROUPS.
 */
const KINDS: Record<Entry['kind'], {type: string; group?: string}> = {
  topUp: {type: 'Пополнение', group: 'REFILL'},
  bid: {type: 'Отклик', group: 'LG'},
  refund: {type: 'Возврат', group: 'LG'},
  commission: {type: 'Комиссия', group: 'TML'},
  subscription: {type: 'Подписка'},
  correction: {type: 'Корректировка цены'},
}

export const GROUPS = [
  {group: 'ALL', title: 'Все'},
  {group: 'LG', title: 'Отклики'},
  {group: 'REFILL', title: 'Пополнения'},
  {group: 'TML', title: 'Комиссии'},
]

const dayAndTime = new Intl.DateTimeFormat('ru-RU', {
  day: 'numeric',
  month: 'long',
  hour: '2-digit',
  minute: '2-digit',
})

/**
 * Less than a whole ledger entry, so that refused commissions, for which no money moved, can be
 * listed in the same way.
 */
export type Operation = Pick<Entry, 'kind' | 'money' | 'bonus' | 'at' | 'source' | 'subject' | 'orderId'>

export const isInGroup = ({kind}: Operation, group: string) => group === 'ALL' || KINDS[kind].group === group

export interface Page {
  offset?: number
  limit?: number
}

/**
 * Of 45 operations, offset 20 and limit 20 give those at 20 to 39 with hasMore true, as 40 < 45.
 * Offset 40 gives the last five and false.
 */
export const pageOf = (operations: Operation[], {offset = 0, limit = 20}: Page) => ({
  hasMore: offset + limit < operations.length,
  transactions: operations
    .slice(offset, offset + limit)
    .map(({kind, money, bonus, at, source, subject, orderId}) => ({
      amount: {money, bonus},
      date: dayAndTime.format(at),
      source,
      subject: subject ?? source,
      orderId,
      type: KINDS[kind].type,
    })),
})
