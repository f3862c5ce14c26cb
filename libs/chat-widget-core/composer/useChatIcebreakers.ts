// No screen reaches this.
import {useCallback, useRef} from 'react'
import {type ChatsQueryOptions, useChatQuery} from '../chats/useChatsQuery'
import {CHAT_EVENTS} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import type {Chat, ChatProps, Icebreaker} from '../records/records'
import {useInputControlQueue} from './inputControls'

const selectIcebreakers = (chat?: Chat) => chat?.icebreakers ?? []

export const useChatIcebreakersQuery = (chat: ChatProps, options?: ChatsQueryOptions) =>
  useChatQuery(chat, options, selectIcebreakers)

/** Ready-made opening phrases. A further choice replaces the phrase before it, but keeps what the specialist typed. */
export function useChatIcebreakers(chat: ChatProps) {
  const {data: icebreakers, isFetching, isFetched} = useChatIcebreakersQuery(chat)
  const enqueue = useInputControlQueue(chat.chatId)
  // What the last choice put into the composer, and the part of it that the specialist typed
  // himself. It is a ref because a change to it needs no new render.
  const last = useRef({composedText: '', ownText: ''})

  const onSelectIcebreaker = useCallback(
    (icebreaker: Icebreaker, index: number) =>
      enqueue(({setText, focusInput}) => {
        // The updater writes the ref and reports an event, so it must run once per choice; a
        // second run would report the same choice twice.
        setText(text => {
          const current = text.trim()
          // With "Hi" typed, choosing "A" gives "Hi A", and then "B" gives "Hi B". Had the text
          // been edited to "Hi A now", it would count as typed in full and become "Hi A now B".
          const isUntouched = current !== '' && current === last.current.composedText
          const ownText = isUntouched ? last.current.ownText : current
          const composedText = [ownText || icebreaker.greeting, icebreaker.text].filter(Boolean).join(' ')
          last.current = {composedText, ownText}
          eventReporter.info({type: CHAT_EVENTS.ICEBREAKER_SET, msgData: {icebreaker, index, composedText}})
          return composedText
        })
        focusInput()
      }),
    [enqueue],
  )

  return {icebreakers, isFetching, isFetched, onSelectIcebreaker}
}
