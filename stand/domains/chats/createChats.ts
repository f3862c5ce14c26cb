/*
 * Keeps messengers, chats and messages of all accounts in memory and tells listeners about
 * changes. A messenger belongs to one account and one subject (`relType` and `relValue`) and holds
 * at most one chat of each type, which `open` finds or creates. Methods change the shared objects
 * in place first and call `tell` afterwards, so a listener that looks at the chat sees the new
 * state. Samples run when an account's messengers are first looked up, so they have to be added
 * before that.
 */
import type {ContainerRelationTypeEnum, MessageReactionTypeEnum} from '@vandro/network/schema.generated'
import type {Account} from '../../contract'
import type {World} from '../../world'
import {createOrders} from '../board/createOrders'
import type {Chat, ChatChange, ChatState, Draft, Message, Messenger, Person, Picture} from './chat'
import {BOT, specialistOf} from './people'

/**
 * Type and partner are required; any state given here replaces the defaults that `open` sets.
 */
type Opening = Pick<Chat, 'type' | 'partner'> & Partial<ChatState>
/** Each kind of change by itself: `Omit` alone would leave only what all of them have. */
type Happening<Change = ChatChange> = Change extends ChatChange
  ? Omit<Change, 'account' | 'messenger' | 'chat'>
  : never

const ICEBREAKERS = [
  {label: 'Уточнить детали', text: 'Расскажите, пожалуйста, подробнее о задаче.'},
  {label: 'Предложить время', text: 'Когда вам будет удобно начать?'},
  {label: 'Созвониться', text: 'Удобно ли вам обсудить заказ по телефону?'},
]

/** Every chat and message of the marketplace. Whatever changes here is told to the listeners of `onChange`. */
export function createChats(world: World) {
  const messengers: Messenger[] = []
  // Chats and messages are indexed across all accounts, which is why `chatOf` and `messageOf`
  // compare the owner.
  const chats = new Map<string, Chat>()
  const messages = new Map<string, Message>()
  const listeners: ((change: ChatChange) => void)[] = []
  const samples: ((account: Account) => void)[] = []
  const seeded = new Set<string>()
  let isSeeding = false
  // One counter serves messengers, chats, messages, pictures, reactions and edits, so an id is
  // never shared between two kinds. The first one given is "500001".
  let lastId = 500_000
  const nextId = () => String(++lastId)

  // Listeners run synchronously, in the order they were added, before the changing method returns.
  function tell(chat: Chat, happening: Happening) {
    if (isSeeding) return
    const {messenger} = chat
    for (const listener of listeners) listener({account: messenger.account, messenger, chat, ...happening})
  }

  function messengersOf(account: Account): Messenger[] {
    if (!seeded.has(account.id)) {
      // Marked before the samples run: they open chats, which leads back into this function, and
      // without the mark that would recurse endlessly.
      seeded.add(account.id)
      // The flag silences `tell` only while the samples run synchronously. Whatever a sample wrote
      // after an await would be announced as news.
      isSeeding = true
      try {
        for (const seed of samples) seed(account)
      } finally {
        // Reset even when a sample throws, or no later change would be told to anyone.
        isSeeding = false
      }
    }
    return messengers.filter(messenger => messenger.account.id === account.id)
  }

  const messengerOf = (account: Account, relType: ContainerRelationTypeEnum, relValue: string) =>
    messengersOf(account).find(found => found.relType === relType && found.relValue === relValue)

  /** Gives the chat of that type where there is one already. */
  function open(
    account: Account,
    relType: ContainerRelationTypeEnum,
    relValue: string,
    opening: Opening,
  ): Chat {
    const messenger = messengerOf(account, relType, relValue) ?? {
      id: nextId(),
      account,
      relType,
      relValue,
      chats: [],
    }
    // A messenger that was just built isn't in the list yet; one that was found must not be added
    // twice.
    if (!messengers.includes(messenger)) messengers.push(messenger)
    const existing = messenger.chats.find(chat => chat.type === opening.type)
    // An existing chat comes back as it is: the partner and state in `opening` are ignored and no
    // event is sent.
    if (existing) return existing

    const chat: Chat = {
      id: nextId(),
      messenger,
      me: specialistOf(account),
      messages: [],
      status: 'ACTIVE',
      writable: true,
      isActive: true,
      isVisible: true,
      actions: [],
      icebreakers: [],
      ...opening,
    }
    // Registered in both places before the event, so that a listener can already find the chat by
    // its id or through its messenger.
    messenger.chats.push(chat)
    chats.set(chat.id, chat)
    tell(chat, {event: 'MSG_CHAT_JOINED'})
    return chat
  }

  const withIds = (pictures: Draft['pictures'] = []): Picture[] =>
    pictures.map(picture => ({id: nextId(), ...picture}))

  // All writers end up here, whoever the author is. A plain string is short for a draft with text
  // alone.
  function write(chat: Chat, author: Person, content: Draft | string): Message {
    // `isRead` is taken out of the draft because a message keeps readers instead: a read message
    // by the specialist lists the partner, one by anybody else lists the specialist.
    const {isRead, ...draft}: Draft = typeof content === 'string' ? {text: content} : content
    // The draft is spread first, so the fields below win over it. Time is raised where needed: a
    // draft dated 1500 under a message of 2000 gets 2000.
    const message: Message = {
      ...draft,
      id: nextId(),
      chat,
      author,
      // Never before the message above it: the app sorts by time.
      at: Math.max(draft.at ?? Date.now(), chat.messages.at(-1)?.at ?? 0),
      text: draft.text ?? '',
      pictures: withIds(draft.pictures),
      changes: [],
      isDeleted: false,
      isHiddenDeleted: false,
      readBy: isRead ? [author === chat.me ? chat.partner : chat.me] : [],
      reactions: [],
    }
    chat.messages.push(message)
    // Moves forward only, so writing an old message doesn't make its author seem to have left
    // earlier.
    author.lastOnlineTs = Math.max(author.lastOnlineTs ?? 0, message.at)
    messages.set(message.id, message)
    tell(chat, {event: 'MSG_CHAT_RECEIVED', message})
    return message
  }

  function update(chat: Chat, state: Partial<ChatState>) {
    Object.assign(chat, state)
    tell(chat, {event: 'status'})
  }

  return {
    onChange: (listener: (change: ChatChange) => void) => void listeners.push(listener),
    /** Runs for each account when its chats are first asked for. What it writes is history: nobody is told. */
    addSamples: (seed: (account: Account) => void) => void samples.push(seed),

    messengersOf,
    messengerOf,
    /** The chat with the client of an order. */
    orderChat: (account: Account, orderId: string) =>
      messengerOf(account, 'ORDER', orderId)?.chats.find(chat => chat.type === 'MSNGR_PREP_CLIENT'),
    /** Of all specialists who have one. */
    withClientOf: (orderId: string) =>
      [...chats.values()].filter(
        ({type, messenger: {relType, relValue}}) =>
          type === 'MSNGR_PREP_CLIENT' && relType === 'ORDER' && relValue === orderId,
      ),
    /** These two find only what belongs to the account. */
    chatOf(account: Account, id: string) {
      // Looks in the index only and doesn't run the samples, so a sample chat is found once the
      // account's messengers have been asked for.
      const chat = chats.get(id)
      return chat?.messenger.account.id === account.id ? chat : undefined
    },
    messageOf(account: Account, id: string) {
      const message = messages.get(id)
      return message?.chat.messenger.account.id === account.id ? message : undefined
    },

    open,
    openOrderChat(account: Account, orderId: string, opening: Partial<Opening> = {}) {
      const order = world.use(createOrders).byId(orderId)
      // An unknown order fails loudly here, before anything is noted or opened.
      if (!order) throw new Error(`No order ${orderId}`)
      world.use(createOrders).noteTalk(orderId)
      // The caller's `opening` is spread after these, so it can replace the partner, the type or
      // the icebreakers.
      const usual = {type: 'MSNGR_PREP_CLIENT', partner: order.client, icebreakers: ICEBREAKERS} as const
      return open(account, 'ORDER', orderId, {...usual, ...opening})
    },
    update,
    removeChat(chat: Chat) {
      // Told while the chat still hangs on its messenger. Its messages stay in the index, but
      // `writable: false` makes the message mutations refuse them.
      update(chat, {writable: false, isActive: false, isVisible: false})
      chat.messenger.chats = chat.messenger.chats.filter(other => other !== chat)
      chats.delete(chat.id)
    },

    write,
    specialistWrites: (chat: Chat, content: Draft | string) => write(chat, chat.me, content),
    clientWrites: (chat: Chat, content: Draft | string) => write(chat, chat.partner, content),
    botWrites: (chat: Chat, content: Draft | string) => write(chat, BOT, content),

    /** `kept`: the ids of the pictures that stay; all of them when left out. */
    edit(message: Message, text: string, {kept, added}: {kept?: string[]; added?: Draft['pictures']} = {}) {
      const editedAt = Date.now()
      // Stores the version that is being replaced. It can keep the old picture array itself,
      // because the next step builds a new one instead of changing it.
      message.changes.push({id: nextId(), at: editedAt, text: message.text, pictures: message.pictures})
      // With pictures a and b, `kept: ['a']` and one added picture leave a and the new one. An
      // empty `kept` drops all the old ones.
      const pictures = [...message.pictures.filter(({id}) => kept?.includes(id) ?? true), ...withIds(added)]
      Object.assign(message, {text, pictures, editedAt})
      tell(message.chat, {event: 'MSG_CHAT_CHANGED', message})
    },
    /** A change by the marketplace, which doesn't count as an edit. */
    revise(message: Message, parts: Pick<Draft, 'html' | 'actions' | 'buttons' | 'routes'>) {
      Object.assign(message, parts)
      tell(message.chat, {event: 'MSG_CHAT_CHANGED', message})
    },
    remove(message: Message, {isHidden = false} = {}) {
      // Only marks the message. It stays in the chat, so its place and time still count for the
      // messages after it.
      Object.assign(message, {isDeleted: true, isHiddenDeleted: isHidden})
      tell(message.chat, {event: 'MSG_CHAT_REMOVED', message})
    },

    /** A person has one reaction on a message: a new one replaces it. */
    react(message: Message, author: Person, type: MessageReactionTypeEnum) {
      // Even the same reaction given again gets a new id, and the former id no longer finds
      // anything to remove.
      const reaction = {id: nextId(), author, type, createdAt: Date.now()}
      message.reactions = [...message.reactions.filter(other => other.author !== author), reaction]
      tell(message.chat, {event: 'reactions', message})
      return reaction
    },
    unreact(message: Message, author: Person) {
      message.reactions = message.reactions.filter(reaction => reaction.author !== author)
      tell(message.chat, {event: 'reactions', message})
    },

    /** Gives the messages that the reader had not read before. */
    read(chat: Chat, reader: Person, shown: Message[] = chat.messages) {
      // The reader's own messages never count as news. Reading the same messages twice gives an
      // empty list the second time, and no event.
      const news = shown.filter(message => message.author !== reader && !message.readBy.includes(reader))
      for (const message of news) message.readBy = [...message.readBy, reader]
      if (news.length) tell(chat, {event: 'read', reader, messages: news})
      return news
    },
    // Nothing is stored: typing exists only as an event, so whoever starts it must also send the
    // end.
    type: (chat: Chat, person: Person, isWriting = true) => tell(chat, {event: 'typing', person, isWriting}),
  }
}

export type Chats = ReturnType<typeof createChats>
