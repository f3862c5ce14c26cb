import {chatMemory, createChatPersister, forgetChatMemory} from '~/libs/chat-widget-core'
import {files} from '~/platform/files'
import {keyValueStore} from '~/platform/keyValueStore'
import {readStored} from '~/platform/keyValueStore/readStored'

const keyOf = (name: string) => `chat-widget-rn-${name}`

/** Maps that a full phone didn't take. They last as long as the app runs, and go out whole with the next change. */
const unwritten = chatMemory<Record<string, unknown>>()

/** A failed read is passed on: taken for an empty map, it would be written back over the drafts of all chats. */
const read = async (name: string) => unwritten.get(name) ?? (await readStored(keyOf(name), {}))

async function write(name: string, map: Record<string, unknown>) {
  unwritten.set(name, map)
  await keyValueStore.setItem(keyOf(name), JSON.stringify(map))
  unwritten.delete(name)
}

/** Keeps the drafts and the failed messages of all chats across starts of the app. */
export const chatPersister = createChatPersister({read, write})

/**
 * Notes whose the stored chats and documents are, and removes them if they were somebody else's. A log-out calls it for
 * the account that leaves, and so removes nothing: a session also ends by itself, and whoever signs in again must find
 * the messages that never left.
 */
export async function handChatsOverTo(userId: string) {
  const owner = await keyValueStore.getItem(keyOf('owner'))
  if (owner === userId) return
  if (owner) {
    forgetChatMemory()
    await Promise.all([write('inputText', {}), write('failedMessages', {})])
  }
  await keyValueStore.setItem(keyOf('owner'), userId)
  // It may fail, and without the note the log-out would take the new owner's messages away.
  if (owner) await files.deleteDocuments()
}
