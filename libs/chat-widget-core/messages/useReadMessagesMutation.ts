/*
 * Tells the server which messages have been shown and clears their isUnread flag in the cache from
 * onMutate, without waiting for the answer.
 */
import {mapMessages} from '../cache/messagesEntry'
import {queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import type {ChatProps} from '../records/records'
import {ChatWidgetMessageShownDocument} from './messages.text.generated'

/** A failure undoes nothing: the specialist has seen the messages all the same. */
export function useReadMessagesMutation(chat: ChatProps) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)

  const markShown = logged(
    'SHOWN_MESSAGES',
    ChatWidgetMessageShownDocument,
    async (variables: {shownMessagesIds: string[]}) => {
      const data = await dataOf(client.fetchGql(ChatWidgetMessageShownDocument, variables))
      // Thrown so that an unconfirmed answer counts as a failure; the flags in the cache stay
      // cleared even so.
      if (!data.messageShown?.published) throw new Error('Failed to mark message as read')
      return data
    },
  )

  return useChatMutation(queryKeys.mutation('read', chat), {
    mutationFn: markShown,
    onMutate({shownMessagesIds}) {
      const shown = new Set(shownMessagesIds)
      // Messages that aren't listed are returned as the same objects, and ids that the cache
      // doesn't hold have no effect.
      cache.update(entry =>
        mapMessages(entry, message => (shown.has(message._id) ? {...message, isUnread: false} : message)),
      )
    },
  })
}
