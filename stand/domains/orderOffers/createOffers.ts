/*
 * Keeps the offers that specialists send to clients, in one list per account, and reads price and
 * starting day out of their text fields. An offer begins as "sent"; the code in dealings.ts moves
 * it on to "held" and "done" by writing to the very object that this store handed out. The sample
 * account starts with three offers, others with none.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY} from '../../dates'
import {dealOrderIdOf} from '../messenger/sampleDeals'

export interface Offer {
  id: string
  /** None where the order is no longer kept. */
  orderId?: string
  /**
   * Names the work for the sample offer that has no orderId.
   */
  subject?: string
  stage: keyof typeof STAGES
  details: Record<string, string>
}

export const STAGES = {
  sent: {
    title: 'Ждём ответа клиента',
    about: 'Начинайте работу, когда клиент примет условия и внесёт оплату.',
    color: 'WARNING_TEXT',
    icon: 'CLOCK',
  },
  held: {
    title: 'Клиент внёс оплату',
    about: 'Деньги придут, когда клиент примет работу.',
    color: 'ACCENT_BLUE',
    icon: 'SNOWFLAKE',
  },
  done: {
    title: 'Работа принята',
    about: 'Деньги можно вывести на карту или по СБП.',
    color: 'SUCCESS_TEXT',
    icon: 'PLUS',
  },
}

/**
 * Whitespace is removed before parsing, no-break spaces included, so "5 400" gives 5400. A missing
 * or unreadable price gives 0.
 */
export const priceOf = ({details}: Pick<Offer, 'details'>) =>
  Number.parseFloat(details.PRICE?.replace(/\s/g, '') ?? '') || 0

/** The day on which the work begins, where the offer names one. */
export const startOf = ({details: {START_DATE: day}}: Offer) =>
  day && new Date(day).toLocaleDateString('ru-RU', {day: 'numeric', month: 'long', timeZone: 'UTC'})

/**
 * A calendar day in UTC, such as "2030-05-04". startOf formats in UTC too, so the day can't shift
 * with the local time zone.
 */
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString().slice(0, 10)

const marinasOffers = (): Offer[] => [
  {
    id: '7003',
    orderId: dealOrderIdOf('plain'),
    stage: 'sent',
    details: {
      START_DATE: inDays(3),
      START_TIME: '11:00',
      PRICE: '5400',
      DESCRIPTION: 'Три занятия по полтора часа, разбор домашних работ в чате',
    },
  },
  {
    id: '7002',
    orderId: dealOrderIdOf('safeDeal'),
    stage: 'held',
    details: {START_DATE: inDays(5), PRICE: '9000', DESCRIPTION: 'Шесть занятий'},
  },
  {
    id: '7001',
    subject: 'Подготовка к олимпиаде',
    stage: 'done',
    details: {START_DATE: inDays(-20), PRICE: '4800'},
  },
]

/** The offers of each account, the newest first. */
export function createOffers() {
  const byAccount = new Map<string, Offer[]>()
  // Raised before use and shared by all accounts: the first new offer is "7101", clear of the
  // sample IDs.
  let lastId = 7100

  function of(accountId: string) {
    const offers =
      byAccount.get(accountId) ?? (accountId === SAMPLE_ACCOUNTS.marina.id ? marinasOffers() : [])
    // Stored on first reading, so that later calls return the same objects and a changed stage
    // isn't lost.
    byAccount.set(accountId, offers)
    return offers
  }
  const onOrder = (accountId: string, orderId: string) =>
    of(accountId).find(offer => offer.orderId === orderId)

  return {
    of,
    onOrder,
    /** A second offer on an order takes the place of the first. */
    send(accountId: string, orderId: string, details: Offer['details']) {
      // A replacement keeps the ID of the earlier offer but starts again at "sent", with the new
      // details alone.
      const offer: Offer = {
        id: onOrder(accountId, orderId)?.id ?? String(++lastId),
        orderId,
        stage: 'sent',
        details,
      }
      // The filter takes out the earlier offer on this order, so onOrder has one to find. Offers
      // without an orderId stay.
      byAccount.set(accountId, [offer, ...of(accountId).filter(other => other.orderId !== orderId)])
      return offer
    },
  }
}
