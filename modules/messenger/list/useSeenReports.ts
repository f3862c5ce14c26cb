import {MyOrdersAnalytics} from '@vandro/analytics/features/MyOrdersAnalytics'
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {usePersistCallback} from '@vandro/hooks'
import {useEffect, useRef} from 'react'
import {
  isChatTypeClientChat,
  type Messenger,
  type MessengerFilter,
  type MessengersData,
  ROLE_CLIENT,
  ROLE_PROFILE,
} from '~/entities/messenger'
import {FROM_CHATS} from './banners/MessengersListBanner'
import {isMessengerBanner, type MessengerBanner} from './banners/useListBanner'
import type {MessengerCardItem} from './card/cardItems'

export type Row = MessengerBanner | MessengerCardItem

export const isBannerRow = (row: Row): row is MessengerBanner => isMessengerBanner(row)

export const keyOfRow = (row: Row) => (isBannerRow(row) ? 'banner' : String(row.orderId))

/**
 * Reports the opened tab, and each row when it comes into view: once, until the filter or its counts change. Gives what
 * the list calls with the rows in view.
 */
export function useSeenReports(
  filter: MessengerFilter | undefined,
  messengersMap: MessengersData['messengersMap'],
) {
  const reportedFilterId = useRef<string>(undefined)
  const reportedKeys = useRef(new Set<string>())
  const keysInView = useRef<string[]>([])

  useEffect(() => {
    reportedKeys.current.clear()
    if (!filter || filter.id === reportedFilterId.current) return
    reportedFilterId.current = filter.id
    keysInView.current = []
    MyOrdersAnalytics.MyOrdersChatTabOpen({my_orders_tab_name: filter.id, unread_counter: filter.badge})
  }, [filter])

  return usePersistCallback(({viewableItems}: {viewableItems: {item?: Row}[]}) => {
    // The list's own "changed" goes by places, and so misses a card that has moved into a visible place.
    const rows = viewableItems.flatMap(({item}) => item ?? [])
    for (const row of rows) {
      const key = keyOfRow(row)
      if (keysInView.current.includes(key) || reportedKeys.current.has(key)) continue
      reportedKeys.current.add(key)
      // Of either type: the reports count every banner of this list as one of premium.
      if (isBannerRow(row)) PremiumSubscriptionAnalytics.premiumEntryPointShow(FROM_CHATS)
      else reportCard(row, messengersMap[key], reportedFilterId.current)
    }
    keysInView.current = rows.map(keyOfRow)
  })
}

function reportCard({orderId, unreadMessagesCount}: MessengerCardItem, messenger?: Messenger, filterId = '') {
  const last = Object.values(messenger?.chatsMap ?? {}).find(({type}) =>
    isChatTypeClientChat(type),
  )?.lastMessage
  const authorType = last?.author?.userMsngrEnrich?.userType ?? ''
  const readMark = last?.whoRead?.some(({userType}) => userType === ROLE_CLIENT) ? 'read' : 'unread'
  MyOrdersAnalytics.OrderAppear({
    order_id: String(orderId),
    my_orders_tab_name: filterId,
    unread_counter: Number(unreadMessagesCount),
    last_message_author_type: authorType,
    has_last_prep_message_read: authorType === ROLE_PROFILE ? readMark : '',
  })
}
