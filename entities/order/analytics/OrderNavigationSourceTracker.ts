/*
 * Keeps, per order id, a count of open cards and the data that tells how the order was found.
 * Openings and closings must pair up, since the entry lives until its count runs out. Events read
 * the data through the single instance exported at the end.
 */
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'

/** Where the specialist has found an order. */
export interface OrderNavigationData {
  from_page?: string
  msg_type?: string
  board_search_id?: string
  board_search_dt?: number
  board_type?: string
  board_with_filter?: number
  board_order_index?: number
  board_item_index?: number
}

/** An order's card may be open several times over; all the order's events tell one story of how it was found. */
class OrderNavigationSourceTrackerClass {
  private readonly entries = new Map<string, {count: number; data: OrderNavigationData}>()

  trackOrderOpened(orderId: string, data: OrderNavigationData) {
    const entry = this.entries.get(orderId)
    // A later opening replaces the data whole if it has a `from_page`; otherwise it only adds to
    // the count. The first opening's data is stored either way.
    this.entries.set(orderId, {
      count: (entry?.count ?? 0) + 1,
      data: entry && !data.from_page ? entry.data : data,
    })
  }

  trackOrderClosed(orderId: string) {
    const entry = this.entries.get(orderId)
    if (!entry) {
      logger.error(
        {tags: [DomainEnum.KE_ORDER], msgData: {entries: Object.fromEntries(this.entries)}},
        `${LogTags.Order} During an onOrderClosed call no entry was found for the given orderId`,
      )
    } else if (entry.count > 1) this.entries.set(orderId, {...entry, count: entry.count - 1})
    else this.entries.delete(orderId)
  }

  /**
   * Leaves the count and the other fields alone, and does nothing for an order without an entry.
   */
  forceRollbackFromPage(orderId: string, fromPage: string | undefined) {
    const entry = this.entries.get(orderId)
    if (entry) this.entries.set(orderId, {...entry, data: {...entry.data, from_page: fromPage}})
  }

  getNavigationSource(orderId: string) {
    return this.entries.get(orderId)?.data
  }
}

export const OrderNavigationSourceTracker = new OrderNavigationSourceTrackerClass()
