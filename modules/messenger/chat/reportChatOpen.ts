import {MyOrdersAnalytics} from '@vandro/analytics/features/MyOrdersAnalytics'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {
  getOrderMessengersList,
  getOrderMessengersMap,
  isChatTypeClientChat,
  onlineStatusToBoolean,
  ROLE_CLIENT,
  ROLE_PROFILE,
} from '~/entities/messenger'

/** Describes the chat with the client, whichever of the order's chats was opened. */
export const reportChatOpen =
  (orderId: string, fromPage?: string): AppThunk =>
  (_dispatch, getState) => {
    const messenger = getOrderMessengersMap(getState())[orderId]
    if (!messenger?.order?.id) return
    const {order, chatsMap} = messenger
    const chat = Object.values(chatsMap).find(({type}) => isChatTypeClientChat(type))
    const client = Object.values(chat?.users ?? {}).find(({extUserType}) => extUserType === ROLE_CLIENT)
    const countOf = (author: string) =>
      chat?.messageCountByType?.find(({type}) => type === author)?.value ?? 0

    MyOrdersAnalytics.OrderChatOpen({
      order_id: String(order.id),
      unread_counter: chat?.unreadMessageCount ?? 0,
      chat_action_types: chat?.msngrEnrich?.actions?.map(({_id}) => _id) ?? [],
      client_online_status: onlineStatusToBoolean(client?.status),
      is_chat_with_zayavka: Boolean(order.lastRZayavkaDate),
      prep_messages_cnt: countOf(ROLE_PROFILE),
      client_messages_cnt: countOf(ROLE_CLIENT),
      from_page: fromPage,
      my_orders_tab_name: order.rkeFilterId ?? '',
      my_orders_index: getOrderMessengersList(getState()).indexOf(String(order.id)) + 1,
      search_query_text: '',
    })
  }
