import {createChatPersister, forgetChatMemory} from '~/libs/chat-widget-core'
import {keyValueStore} from '~/platform/keyValueStore'

const keyOf = (name: string) => `chat-widget-rn-${name}`

/** A failed read is passed on: taken for an empty map, it would be written back over the drafts of all chats. */
async function read(name: string) {
  const text = await keyValueStore.getItem(keyOf(name))
  try {
    const map = JSON.parse(text ?? '')
    return typeof map === 'object' && map !== null ? map : {}
  } catch {
    return {}
  }
}

async function write(name: string, map: unknown) {
  let text: string
  try {
    text = JSON.stringify(map)
  } catch {
    // What is stored stays as it is.
    return
  }
  await keyValueStore.setItem(keyOf(name), text)
}

/** Keeps the drafts and the failed messages of all chats across starts of the app. */
export const chatPersister = createChatPersister({read, write})

/**
 * At a sign-in: what somebody else has left on this phone goes. Not at a log-out, because a session also ends by itself,
 * and whoever signs in again must find the messages that never left.
 */
export async function handChatsOverTo(userId: string) {
  const owner = await keyValueStore.getItem(keyOf('owner'))
  if (owner && owner !== userId) {
    forgetChatMemory()
    await Promise.all([write('inputText', {}), write('failedMessages', {})])
  }
  await keyValueStore.setItem(keyOf('owner'), userId)
}
