import {usePersistCallback} from '@vandro/hooks'
import {useEffect, useMemo} from 'react'
import {
  type ChatProps,
  createStubMessage,
  type EnrichedMessage,
  getChatState,
  useChatJoinSubscription,
  useChatQuery,
  useChatSubscription,
  useEnrichedMessages,
  useFirstUnreadMessageId,
  useMessageReactionsSubscription,
  useMessagesQuery,
  useMessagesSubscription,
  useNotifyIsTypingRtpEvent,
  useReadMessagesMutation,
  useWidgetFailedMessages,
} from '~/libs/chat-widget-core'
import {onPausesEnd} from '~/platform/patience'
import {useIsChatSeen} from '../list/useIsChatSeen'
import {useOptions} from '../options/options'
import {useAskingWithoutSocket} from './useAskingAgain'
import {useWidgetQueriesRefetch} from './useWidgetQueriesRefetch'

const SYSTEM_AUTHOR = {_id: '_system', extUserId: '_system', extUserType: 'BOT'} as const

function withClosingNotice(messages: EnrichedMessage[], text: string) {
  const dateCreated = messages.at(-1)?.dateCreated
  return [
    ...messages,
    createStubMessage({
      $key: 'chat-disabled-message',
      $type: 'system',
      author: SYSTEM_AUTHOR,
      text,
      dateCreated,
    }),
  ]
}

/** Loads a chat and its messages, keeps both current, and tells what there is to show. */
export function useLoadedChat(chatProps: ChatProps, isHostLoading: boolean) {
  const {behaviour, labels} = useOptions()
  const {initialScroll, highlightMessageId, unreadsPredicate} = behaviour
  const {mutate: markRead} = useReadMessagesMutation(chatProps)

  const chatQuery = useChatQuery(chatProps, {retry: 2})
  const messagesQuery = useMessagesQuery(
    chatProps,
    {initialScroll, highlightMessageId},
    {
      // These are never listed, so nothing else would mark them as read.
      onSuccess({pages}) {
        const hidden = pages.flatMap(page =>
          page.messages.filter(message => message.isHiddenDeleted && message.isUnread),
        )
        if (hidden.length > 0) markRead({shownMessagesIds: hidden.map(({_id}) => _id)})
      },
    },
  )
  const {data: failedMessages} = useWidgetFailedMessages(chatProps)
  const chat = chatQuery.data
  const pages = messagesQuery.data?.pages

  const isLoading =
    chatQuery.isLoading || (chatQuery.isFetching && !chat) || messagesQuery.isLoading || isHostLoading
  // A history that failed to load must not look like an empty chat.
  const isInvalid = !isLoading && (!chat || (messagesQuery.isError && !pages?.length))
  const isReadOnly = !isLoading && (isInvalid || chat?.writable === false)

  const enriched = useEnrichedMessages(pages, chat?.currentUser, behaviour, failedMessages)
  const notice = isReadOnly ? labels.chatDisabled : undefined
  const messages = useMemo(
    () => (notice ? withClosingNotice(enriched, notice) : enriched),
    [enriched, notice],
  )

  const isLive = !isInvalid
  useChatSubscription(chatProps, isLive)
  useChatJoinSubscription(chatProps, isLive)
  useMessagesSubscription(chatProps, isLive)
  useMessageReactionsSubscription(chatProps, isLive)
  useNotifyIsTypingRtpEvent(chatProps.chatId)
  useWidgetQueriesRefetch(chatProps)

  // What the last visit has left may lack the newest messages, and a live one may come before those that were missed.
  const hasHistory = !!chat && !!pages && !messagesQuery.isFetching
  useAskingWithoutSocket(hasHistory, messagesQuery.lookForNews)
  // What comes while nobody looks is missed too.
  const isReady = useIsChatSeen() && hasHistory
  // Without the notice, which is always the newest: nothing could be missed beneath it.
  const firstUnreadId = useFirstUnreadMessageId(enriched, chat?.messagesCount, isReady, unreadsPredicate)

  const retryLoading = usePersistCallback(() => {
    void chatQuery.refetch()
    void messagesQuery.refetch()
  })
  // Its host may have offered to try again too, and one press is for both.
  useEffect(() => (isInvalid ? onPausesEnd(retryLoading) : undefined), [isInvalid, retryLoading])

  return {
    state: getChatState({isLoading, isInvalid, hasContent: messages.length > 0}),
    currentUser: chat?.currentUser,
    isReadOnly,
    messages,
    firstUnreadId,
    retryLoading,
  }
}
