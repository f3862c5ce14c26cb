import {useQueryClient} from '@tanstack/react-query'
import {usePersistCallback} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {useStore} from 'jotai'
import {useEffect, useMemo, useState} from 'react'
import {pageBefore} from '../cache/messagePages'
import {
  allMessages,
  appendMessages,
  claimMessage,
  isCopyOf,
  isDelivered,
  isUnclaimed,
  liesAfter,
} from '../cache/messagesEntry'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {CHAT_EVENTS} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import {requestPage} from '../messages/requestPage'
import {isImageMessage} from '../records/messageKinds'
import type {ChatMessage, ChatProps, SendMark} from '../records/records'
import {includeSupportFieldsAtom} from '../scope/optionsAtoms'
import {unsentPictures} from '../storage/unsentPictures'
import {useWidgetFailedMessages, useWidgetFailedMessagesUpdate} from '../storage/useWidgetStorage'
import {useSendMessageMutation} from './useSendMessageMutation'

/** A send whose answer was lost may have arrived. Its copy turns up later: from the socket, or in a page. */
const isLateCopyOf = (failed: ChatMessage, message: ChatMessage) =>
  Boolean(failed.$sentAfter) &&
  isUnclaimed(message) &&
  isImageMessage(failed) === isImageMessage(message) &&
  isCopyOf(failed, message)

/** Sends a failed message again, or drops it. One that proves to have arrived is dropped by itself. */
export function useFailedMessageActions(chat: ChatProps) {
  const client = useChatClient()
  const scope = useStore()
  const queries = useQueryClient().getQueryCache()
  const cache = useMessagesCache(chat)
  const {data: failedMessages} = useWidgetFailedMessages(chat)
  const {mutateAsync: updateFailed} = useWidgetFailedMessagesUpdate(chat)
  const {mutate: send} = useSendMessageMutation(chat)
  const [beingResent] = useState(() => new Set<string>())

  const cancel = usePersistCallback(async ({$key}: ChatMessage) => {
    await updateFailed(store => store?.remove(chat.chatId, $key))
    unsentPictures.delete($key)
  })

  const recogniseCopy = usePersistCallback((failed: ChatMessage) => {
    if (isDelivered(cache.read(), failed.$key)) return true
    const copy = allMessages(cache.read()).find(message => isLateCopyOf(failed, message))
    if (copy) cache.update(entry => claimMessage(entry, copy._id, failed.$key))
    return Boolean(copy)
  })

  useEffect(() => {
    const doubtful = new Set(failedMessages?.filter(message => message.$sentAfter))
    if (!doubtful.size) return
    let checked: unknown

    function dropDelivered() {
      if (cache.read() === checked) return
      checked = cache.read()
      for (const failed of doubtful) {
        // A removal that fails is tried again when the chat next opens.
        if (recogniseCopy(failed) && doubtful.delete(failed)) cancel(failed).catch(noop)
      }
    }
    dropDelivered()
    return queries.subscribe(dropDelivered)
  }, [failedMessages, cache, queries, recogniseCopy, cancel])

  /** The socket may be down, or dead without knowing it, so the server is asked. */
  async function fetchCopy(failed: ChatMessage, mark: SendMark) {
    const includeSupportFields = scope.get(includeSupportFieldsAtom)
    let before: string | undefined
    do {
      const page = await requestPage(client, {includeSupportFields, ...chat, pageParam: pageBefore(before)})
      const copy = page.messages.find(message => isLateCopyOf(failed, message) && !cache.find(message._id))
      if (copy) return cache.update(entry => appendMessages(entry, [copy]))
      const [oldest] = page.messages
      before =
        page.hasPrev && oldest && oldest._id !== before && liesAfter(oldest, mark) ? oldest._id : undefined
    } while (before)
  }

  async function sendAgain(failed: ChatMessage) {
    // Without an answer the doubt stays, and a message sent twice is better than one that can't be sent.
    if (failed.$sentAfter && !recogniseCopy(failed)) await fetchCopy(failed, failed.$sentAfter).catch(noop)
    if (recogniseCopy(failed)) return cancel(failed)

    const pictures = unsentPictures.get(failed.$key)
    if (isImageMessage(failed) && !pictures && !failed.text) {
      const msgData = {variables: {chatId: chat.chatId, $key: failed.$key}}
      return eventReporter.error(
        {type: CHAT_EVENTS.SEND_MESSAGE_ERROR, msgData},
        new Error('The pictures are gone'),
      )
    }
    await cancel(failed)
    send({...failed, images: undefined, ...pictures, chatId: chat.chatId})
  }

  const resend = usePersistCallback(async (failed: ChatMessage) => {
    // The failed row stays on screen for a moment, and can be pressed again.
    if (beingResent.has(failed.$key) || cache.find(failed._id)) return
    beingResent.add(failed.$key)
    await sendAgain(failed).finally(() => beingResent.delete(failed.$key))
  })

  return useMemo(() => ({resend, cancel}), [resend, cancel])
}
