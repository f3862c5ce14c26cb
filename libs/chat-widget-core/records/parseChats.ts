/*
 * Turns received chats and users into records whose required fields are present. Each parser
 * answers undefined when one of those is missing, and parseEach then leaves the record out of its
 * list.
 */
import {nonNullable} from '@vandro/utils'
import type {Maybe, Received, ReceivedChat} from './fragments.types'
import type {Chat, ChatInfo, ChatUser, ChatUserIdentity, MsngrChatAction} from './records'

/** A record whose identity is incomplete is dropped, and never passed on half-filled. */
export const parseEach = <Item, Parsed>(list: readonly Item[], parse: (item: Item) => Parsed | undefined) =>
  list.map(item => parse(item)).filter(nonNullable)

export function parseChatUserIdentity(user: Maybe<Received<ChatUserIdentity>>): ChatUserIdentity | undefined {
  const {_id, extUserId, extUserType} = user ?? {}
  // Empty strings count as missing too.
  return _id && extUserId && extUserType ? {_id, extUserId, extUserType} : undefined
}

export function parseChatUser(user: Maybe<Received<ChatUser>>): ChatUser | undefined {
  const identity = parseChatUserIdentity(user)
  // Only the identity is checked; the remaining fields pass through as they were received.
  return identity && {...user, ...identity}
}

export function parseChatInfo(chat: Maybe<Received<ChatInfo>>): ChatInfo | undefined {
  if (!chat?._id) return undefined
  // A missing count becomes null and not 0, so that an unknown number isn't taken for an empty
  // chat.
  const {_id, messagesCount = null, unreadMessageCount = null} = chat
  return {_id, messagesCount, unreadMessageCount}
}

function parseChatAction(action: Maybe<Received<MsngrChatAction>>): MsngrChatAction | undefined {
  if (!action?._id) return undefined
  // A pair without a name or a value is dropped on its own, and the action stays.
  const actionParams = action.actionParams?.flatMap(pair =>
    pair?.name && pair.value ? {name: pair.name, value: pair.value} : [],
  )
  return {...action, _id: action._id, actionParams}
}

export function parseChat(chat: Maybe<ReceivedChat>): Chat | undefined {
  const currentUser = parseChatUser(chat?.currentUser)
  if (!chat?._id || !chat.type || !currentUser) return undefined
  const {_id, type, msngrEnrich} = chat
  return {
    ...chat,
    _id,
    type,
    currentUser,
    // The schema promises an icebreaker's label and text.
    icebreakers: chat.icebreakers as Chat['icebreakers'],
    msngrEnrich: msngrEnrich
      ? {...msngrEnrich, actions: parseEach(msngrEnrich.actions ?? [], parseChatAction)}
      : undefined,
  }
}

/**
 * No list gives undefined, while an empty list stays empty, so callers can tell the two apart.
 */
export const parseMessengerChats = (chats: Maybe<Maybe<ReceivedChat>[]>) =>
  chats ? parseEach(chats, parseChat) : undefined
