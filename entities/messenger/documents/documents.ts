export {
  obmenKontDocument as GQL_OBMENKONT,
  rkeGetOrdersStatusDocument as GQL_QUERY_ORDER_LIST_VIEW_STATUSES,
} from './order.text.generated'
export {
  callChatActionDocument as GQL_CALL_CHAT_ACTION,
  getMeInfoDocument as GQL_ME_INFO,
  joinChatNkDocument as GQL_JOIN_NK,
  rkeMessengerChatMessagesDocument as GQL_MESSENGER_CHAT_MESSAGES,
  rkeMessengerChatsDocument as GQL_MESSENGER_CHATS_ORDER,
  rkeMessengerChatsIntercomDocument as GQL_MESSENGER_CHATS_INTERCOM,
  rkeQueryMessengersCountsDocument as GQL_QUERY_MESSENGERS_COUNTS,
  rkeQueryMyMessengersListDocument as GQL_QUERY_MESSENGERS_LIST,
} from './requests.text.generated'
export {
  messengerChatsDocument as GQL_MESSENGER_CHATS_STATUSES_SUBSCRIPTION,
  messengerChatsJoinDocument as GQL_MESSENGER_CHATS_JOIN_SUBSCRIPTION,
  messengersDocument as GQL_MESSENGERS_JOIN_SUBSCRIPTION,
  messengersOrdersDocument as GQL_MESSENGERS_ORDERS_SUBSCRIPTION,
  messengersStatusesDocument as GQL_MESSENGERS_STATUSES_SUBSCRIPTION,
  rkeSubscribeMessengersMessagesDocument as GQL_MESSENGERS_MESSAGES_SUBSCRIPTION,
} from './subscriptions.text.generated'
