import {
  appendProtocol,
  convertDateToInformativeString,
  type PictureSource,
  shallowEqualObjects,
} from '@vandro/utils'
import isEqual from 'lodash/isEqual'
import {getOrderStatusLabel} from '~/entities/ke-orders-entity'
import {
  type Avatars,
  isChatTypeClientChat,
  isChatTypeOrderSupportChat,
  isChatTypeSupportChat,
  MESSAGE_TYPES,
  type Messenger,
  type MessengerChat,
  type MessengerMessage,
  type MessengerOrder,
  type MessengersData,
  onlineStatusToBoolean,
  ROLE_ADMIN,
  ROLE_CLIENT,
  ROLE_SESSION,
} from '~/entities/messenger'

/** All that a card of the chats list shows. */
export interface MessengerCardItem {
  clientName: string
  isVerified?: boolean | null
  updateDate: string
  location: string
  subjects: string
  unreadMessagesCount: string
  message: string
  orderId: number
  online: boolean
  status: ReturnType<typeof getOrderStatusLabel>
  tml_payment_status?: {message?: string | null; color?: string | null} | null
  avatarImage?: PictureSource
  /** True when the specialist's own last message has been READ; null when the last one is somebody else's. */
  unreadStatus: boolean | null
}

type Listed = Pick<MessengersData, 'messengersList' | 'messengersMap' | 'messengersCountsMap'>

/**
 * A card that shows the same as before keeps its object, so that it isn't drawn again. So do unchanged cards as a whole:
 * the list takes new rows for a reason to ask for more, and a page that brings nothing new would be asked for without end.
 */
export function createCardItems(
  {messengersList, messengersMap, messengersCountsMap}: Listed,
  previous: MessengerCardItem[] = [],
) {
  const previousByOrder = new Map(previous.map(item => [item.orderId, item]))
  const items = messengersList.flatMap(key => {
    const messenger = messengersMap[key]
    if (!messenger?.order?.id) return []
    const item = cardItemOf(messenger, messenger.order, messengersCountsMap[key]?.total ?? 0)
    const before = previousByOrder.get(item.orderId)
    return before ? reusing(before, item) : item
  })
  return items.length === previous.length && items.every((item, place) => item === previous[place])
    ? previous
    : items
}

function reusing(before: MessengerCardItem, item: MessengerCardItem) {
  for (const field of ['status', 'avatarImage', 'tml_payment_status'] as const) {
    if (isEqual(before[field], item[field])) Object.assign(item, {[field]: before[field]})
  }
  return shallowEqualObjects(before, item) ? before : item
}

function cardItemOf(messenger: Messenger, order: MessengerOrder, unreadCount: number): MessengerCardItem {
  const {listView} = order
  const chats = Object.values(messenger.chatsMap)
  const clientChats = chats.filter(({type}) => isChatTypeClientChat(type))
  const lastClientChat = clientChats.at(-1)
  const avatar =
    lastClientChat && (pictureOf(lastClientChat.msngrEnrich?.avatars) || pictureOf(listView?.avatars))
  const latestChat = chatOfLatestMessage(chats)
  const latest = latestChat?.lastMessage

  return {
    clientName: order.name ?? '',
    // An order that only the socket has brought doesn't tell, and most clients have confirmed their number.
    isVerified: order.orderClient === undefined || order.orderClient?.isVerifiedPhone,
    updateDate: latest ? convertDateToInformativeString(latest.dateCreated) : '',
    location: [listView?.region, listView?.alloc].filter(Boolean).join(', '),
    // The list parts several subjects by a bare comma.
    subjects: String(listView?.subjects ?? ''),
    unreadMessagesCount: String(unreadCount),
    message: latest ? previewOf(latest) : '',
    orderId: Number.parseInt(String(order.id), 10),
    online: clientChats.some(chat => isClientOnline(chat, messenger, order)),
    status: getOrderStatusLabel(listView?.status),
    tml_payment_status: listView?.tml_payment_status,
    avatarImage: avatar ? {uri: appendProtocol(avatar)} : undefined,
    unreadStatus: latest ? wasOwnMessageRead(latest, latestChat) : null,
  }
}

const pictureOf = (avatars?: Avatars | null) =>
  avatars?.avatar75x100 || avatars?.avatar40x53 || avatars?.avatar35x45 || avatars?.default

/** A list's chats come without the client's own id, and a client without an account is known by the order's. */
function isClientOnline(chat: MessengerChat, {chatUsersStatusesMap}: Messenger, order: MessengerOrder) {
  const clients = Object.values(chat.users ?? {}).filter(
    ({extUserId, extUserType}) => extUserType === ROLE_CLIENT || extUserId === `session${order.id}`,
  )
  const ids = [chat.msngrEnrich?.userId, ...clients.map(({extUserId}) => extUserId)]
  return ids.some(id => !!id && onlineStatusToBoolean(chatUsersStatusesMap[id]?.status))
}

/** By the messages' ids, not by their dates. */
function chatOfLatestMessage(chats: MessengerChat[]) {
  const numberOf = (chat?: MessengerChat) => Number.parseInt(chat?.lastMessage?._id ?? '0', 10)
  let latest: MessengerChat | undefined
  for (const chat of chats) if (numberOf(chat) > numberOf(latest)) latest = chat
  return latest
}

function wasOwnMessageRead({author, whoRead}: MessengerMessage, {type, currentUser}: MessengerChat) {
  if (author?._id !== currentUser?._id) return null
  const wasReadBy = (...roles: string[]) =>
    Boolean(whoRead?.some(({userType}) => roles.includes(userType ?? '')))
  if (isChatTypeClientChat(type)) return wasReadBy(ROLE_CLIENT, ROLE_SESSION)
  return (isChatTypeOrderSupportChat(type) || isChatTypeSupportChat(type)) && wasReadBy(ROLE_ADMIN)
}

function previewOf(message: MessengerMessage) {
  const author = message.author?.userMsngrEnrich
  const body = bodyOf(message)
  if (author?.userType !== ROLE_ADMIN) return body
  return `${[author.userTypeName, author.name].filter(Boolean).join(' ')}: ${body}`
}

function bodyOf({isDeleted, __typename, caption, text}: MessengerMessage) {
  if (isDeleted) return 'Сообщение удалено'
  if (__typename === MESSAGE_TYPES.ImageMessage) return caption ? `Фото: ${caption}` : 'Фото'
  return (text ?? '').replace(/\s+/g, ' ').trim()
}
