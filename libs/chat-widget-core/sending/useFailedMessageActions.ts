import {useQueryClient} from '@tanstack/react-query'
import {usePersistCallback} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {useStore} from 'jotai'
import {useEffect, useMemo} from 'react'
import {pageBefore} from '../cache/messagePages'
import {allMessages, appendMessages, claimMessage, findDelivered, liesAfter} from '../cache/messagesEntry'
import {queryKeys} from '../cache/queryKeys'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {CHAT_EVENTS} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import {requestPage} from '../messages/requestPage'
import {isImageMessage} from '../records/messageKinds'
import type {ChatMessage, ChatProps, SendMark} from '../records/records'
import {includeSupportFieldsAtom} from '../scope/optionsAtoms'
import {unsentPictures} from '../storage/unsentPictures'
import {
  useWidgetFailedMessages,
  useWidgetFailedMessagesUpdate,
  type WidgetStorage,
} from '../storage/useWidgetStorage'
import {findLateCopy, mayBeLateCopyOf} from './lateCopies'
import {useSendMessageMutation} from './useSendMessageMutation'

/** The newest press on "send again" for each key. An older one that still waits for the server gives up. */
const presses = new Map<string, symbol>()

/** Sends a failed message again, or drops it. One that proves to have arrived is dropped by itself. */
export function useFailedMessageActions(chat: ChatProps) {
  const client = useChatClient()
  const scope = useStore()
  const queryClient = useQueryClient()
  const cache = useMessagesCache(chat)
  const {data: failedMessages} = useWidgetFailedMessages(chat)
  const {mutateAsync: updateFailed} = useWidgetFailedMessagesUpdate(chat)
  const {mutate: send} = useSendMessageMutation(chat)

  const cancel = usePersistCallback(async (failed: ChatMessage) => {
    const {$key} = failed
    presses.delete($key)
    // It may have arrived after all. Its copy is marked, or it would be taken for that of another failed photo.
    const copy = allMessages(cache.read()).find(message => mayBeLateCopyOf(failed, message))
    if (copy) cache.update(entry => claimMessage(entry, copy._id, $key))
    await updateFailed(store => store?.remove(chat.chatId, $key, copy))
    unsentPictures.delete($key)
  })

  function recogniseCopy(failed: ChatMessage) {
    const allFailed = queryClient.getQueryData<WidgetStorage>(queryKeys.storage(chat))?.failedMessages ?? []
    const copy = findDelivered(cache.read(), failed.$key) ?? findLateCopy(failed, allFailed, cache.read())
    if (copy) cache.update(entry => claimMessage(entry, copy._id, failed.$key))
    return copy
  }

  const dropIfDelivered = usePersistCallback((failed: ChatMessage) => {
    const copy = recogniseCopy(failed)
    if (!copy) return false
    presses.delete(failed.$key)
    unsentPictures.delete(failed.$key)
    // A removal that fails is tried again when the chat next opens.
    updateFailed(store => store?.remove(chat.chatId, failed.$key, copy)).catch(noop)
    return true
  })

  useEffect(() => {
    const doubtful = new Set(failedMessages?.filter(message => message.$sentAfter))
    if (!doubtful.size) return
    let checked: unknown

    function dropDelivered() {
      if (cache.read() === checked) return
      checked = cache.read()
      // One that is being sent again has its stub in the list, and waits for its own answer.
      for (const failed of doubtful)
        if (!cache.find(failed._id) && dropIfDelivered(failed)) doubtful.delete(failed)
    }
    dropDelivered()
    return queryClient.getQueryCache().subscribe(dropDelivered)
  }, [failedMessages, cache, queryClient, dropIfDelivered])

  /** The socket may be down, or dead without knowing it, so the server is asked. */
  async function fetchCopies(failed: ChatMessage, mark: SendMark) {
    const includeSupportFields = scope.get(includeSupportFieldsAtom)
    let before: string | undefined
    do {
      const page = await requestPage(client, {includeSupportFields, ...chat, pageParam: pageBefore(before)})
      const copies = page.messages.filter(
        message => mayBeLateCopyOf(failed, message) && !cache.find(message._id),
      )
      cache.update(entry => appendMessages(entry, copies))
      const [oldest] = page.messages
      before =
        page.hasPrev && oldest && oldest._id !== before && liesAfter(oldest, mark) ? oldest._id : undefined
    } while (before)
  }

  /** While the server can't be asked whether it has the message, sending it again might double it. */
  async function checkBeforeResend(failed: ChatMessage) {
    if (failed.$sentAfter && !recogniseCopy(failed)) await fetchCopies(failed, failed.$sentAfter)
    if (isImageMessage(failed) && !unsentPictures.has(failed.$key) && !failed.text && !recogniseCopy(failed))
      throw new Error('The pictures are gone')
  }

  const resend = usePersistCallback(async (failed: ChatMessage) => {
    const {$key} = failed
    // The menu of the failed row can outlive it, and be pressed again.
    if (cache.find(failed._id)) return
    const press = Symbol()
    presses.set($key, press)
    const obstacle = await checkBeforeResend(failed).catch((error: unknown) => ({error}))
    if (presses.get($key) !== press) return
    presses.delete($key)

    if (dropIfDelivered(failed)) return
    if (obstacle) {
      const msgData = {variables: {chatId: chat.chatId, $key}}
      return eventReporter.error({type: CHAT_EVENTS.SEND_MESSAGE_ERROR, msgData}, obstacle.error)
    }
    // The record goes whole: the server takes from it what it knows, such as the message that is answered.
    send({...failed, images: undefined, ...unsentPictures.get($key), chatId: chat.chatId})
  })

  return useMemo(() => ({resend, cancel}), [resend, cancel])
}
