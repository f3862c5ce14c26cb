import {createContext, useContext} from 'react'
import {createTurns} from '~/platform/turns'
import {ruleOutCopy} from '../cache/messagesEntry'
import {isImageMessage} from '../records/messageKinds'
import {parseEach} from '../records/parseChats'
import {parseMessage} from '../records/parseMessages'
import type {ChatMessage} from '../records/records'

interface Stored {
  inputText: string
  failedMessages: ChatMessage[]
}

export type StorageName = keyof Stored

/** Each name holds one record, from chat ids to values. */
export interface ChatStorage {
  read(name: StorageName): Promise<Record<string, unknown>>
  write(name: StorageName, record: Record<string, unknown>): Promise<unknown>
}

/** An older version may have stored something else. One such entry would keep its chat from ever opening again. */
const PARSERS: {[Name in StorageName]: (stored: unknown) => Stored[Name] | undefined} = {
  inputText: stored => (typeof stored === 'string' ? stored : undefined),
  failedMessages: stored =>
    Array.isArray(stored) ? parseEach(stored, message => parseMessage(message, message?.$key)) : undefined,
}

/** Keeps the drafts and the failed messages of all chats on the device. */
export function createChatPersister({read, write}: ChatStorage) {
  // A change rewrites the whole record, so two at once would lose one.
  const inTurn = createTurns()

  const get = <Name extends StorageName>(name: Name, chatId: string) =>
    inTurn(async () => PARSERS[name]((await read(name))[chatId]), name)

  const update = <Name extends StorageName>(
    name: Name,
    chatId: string,
    change: (value?: Stored[Name]) => Stored[Name] | undefined,
  ) =>
    inTurn(async () => {
      const {[chatId]: stored, ...others} = await read(name)
      const after = change(PARSERS[name](stored))
      // Also what hasn't changed: it may not have been written, if the phone was full.
      if (after !== undefined) await write(name, {...others, [chatId]: after})
      else if (stored !== undefined) await write(name, others)
    }, name)

  return {
    inputText: {
      get: async (chatId: string) => (await get('inputText', chatId)) ?? '',
      set: (chatId: string, text?: string) => update('inputText', chatId, () => text || undefined),
    },
    failedMessages: {
      get: async (chatId: string) => (await get('failedMessages', chatId)) ?? [],
      /** Without its pictures, whose files don't outlive the app's run. */
      add(chatId: string, message: ChatMessage) {
        const stored = isImageMessage(message) ? {...message, images: []} : message
        return update('failedMessages', chatId, (list = []) => {
          const place = list.findIndex(({$key}) => $key === message.$key)
          return place < 0
            ? [...list, stored]
            : list.map((other, index) => (index === place ? stored : other))
        })
      },
      /** If the message has arrived, then as `sent`, which is no copy of those that stay. */
      remove: (chatId: string, key: string, sent?: ChatMessage) =>
        update('failedMessages', chatId, list => {
          const others = list?.filter(({$key}) => $key !== key)
          if (!others?.length) return undefined
          return sent ? others.map(other => ruleOutCopy(other, sent)) : others
        }),
      reset: (chatId: string, list?: ChatMessage[]) => update('failedMessages', chatId, () => list),
    },
  }
}

type WholePersister = ReturnType<typeof createChatPersister>

/** A host's own persister need not keep failed messages. */
export type ChatPersister = Pick<WholePersister, 'inputText'> & Partial<WholePersister>

export const ChatPersistContext = createContext<ChatPersister | undefined>(undefined)
ChatPersistContext.displayName = 'ChatPersistContext'

export const ChatPersistedStorageProvider = ChatPersistContext.Provider

export function useChatPersister() {
  const persister = useContext(ChatPersistContext)
  if (!persister) throw new Error('No ChatPersister set!')
  return persister
}
