/*
 * Shows a loaded chat's messages and connects them with paging, read marks, scrolling and the
 * actions of a bubble. The list and its scroll container share one ref, while the ref from
 * `useAutoScroll` reaches the container's controls. Bubbles get the user, the highlight and the
 * action callbacks through a context. A highlight set there comes back to `useAutoScroll`, which
 * scrolls to that message.
 */
import {memo, useMemo, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  ChatContext,
  type ChatContextValue,
  type ChatProps,
  type ChatUser,
  type EnrichedMessage,
  type FocusState,
  getUnreadsBadge,
  useAddMessageReactionMutation,
  useCallSupportChatScenarioAction,
  useMessageActionHandler,
  useRemoveMessageReactionMutation,
} from '~/libs/chat-widget-core'
import type {MessageListView} from '../list/createScroller'
import {MessageList} from '../list/MessageList'
import {ScrollContainer} from '../list/ScrollContainer'
import {useHandlers} from '../options/handlers'
import {useOptions} from '../options/options'
import {useAutoScroll} from './useAutoScroll'
import {useMenuActions} from './useMenuActions'
import {usePaging} from './usePaging'
import {useSeenMessages} from './useSeenMessages'

interface Props {
  chatProps: ChatProps
  /** Oldest first. */
  messages: EnrichedMessage[]
  /**
   * Null means that there is no "unread" line, undefined that this isn't known yet.
   */
  firstUnreadId?: string | null
  currentUser: ChatUser
  isReadOnly: boolean
  onMessageFocus(focus: FocusState): void
}

/** The messages of a loaded chat, and all that a press on one of them does. */
export const ChatCanvas = memo(function ChatCanvas(props: Props) {
  const {chatProps, messages, firstUnreadId, currentUser} = props
  const {unreadsPredicate} = useOptions().behaviour
  // Has to come before `useAutoScroll`, which takes the highlighted id from it.
  const context = useChatContextValue(props)
  // Named by age, while the list names its edges by position: its end is the oldest side, so
  // reaching the end loads older messages and reaching the start loads newer ones.
  const {hasOlder, hasNewer, loadOlder, loadNewer, retryOlder} = usePaging(chatProps)
  const onMessagesSeen = useSeenMessages(chatProps, messages)
  const list = useRef<MessageListView>(null)
  const scroll = useAutoScroll({
    messages,
    firstUnreadId,
    hasNewer,
    currentUserId: currentUser._id,
    highlightedId: context.highlightMessageId,
  })
  // Counts the loaded messages only, by the host's own predicate.
  const unreadCount = useMemo(
    () => messages.filter(message => unreadsPredicate(message)).length,
    [messages, unreadsPredicate],
  )

  return (
    <View style={styles.canvas}>
      <ScrollContainer ref={scroll} sectionListRef={list} scrollButtonBadge={getUnreadsBadge(unreadCount)}>
        <ChatContext value={context}>
          <MessageList
            ref={list}
            messages={messages}
            firstUnreadId={firstUnreadId}
            hasPrevPage={hasOlder}
            onRetryPrevPage={retryOlder}
            onMessagesSeen={onMessagesSeen}
            onEndReached={loadOlder}
            onStartReached={loadNewer}
          />
        </ChatContext>
      </ScrollContainer>
    </View>
  )
})

/** Every bubble reads it, so it must not change with the messages. */
function useChatContextValue({chatProps, currentUser, isReadOnly, onMessageFocus}: Props) {
  // Kept here and not in a bubble, because both the bubbles and the scrolling need it.
  const [highlightMessageId, highlightMessage] = useState<string | null>()
  const {messageImageViewHandler: onMessageImage} = useHandlers()
  const onMessageAction = useMessageActionHandler(chatProps)
  const onMessageContextMenuAction = useMenuActions(chatProps, onMessageFocus)
  // `mutateAsync` gives the caller a promise to wait for. The reactions use `mutate`, which
  // returns nothing and doesn't reject.
  const {mutateAsync: callScenario} = useCallSupportChatScenarioAction(chatProps)
  const {mutate: addReaction} = useAddMessageReactionMutation(chatProps, currentUser)
  const {mutate: removeReaction} = useRemoveMessageReactionMutation(chatProps)
  // Taken out as a plain value, so that the memo below depends on it and not on the whole
  // `chatProps` object.
  const messengerId = chatProps.relValue

  // A new value redraws each bubble that reads the context, so whatever is added here needs a
  // stable identity. `highlightMessage` is missing from the dependencies because a state setter
  // doesn't change.
  return useMemo(
    (): ChatContextValue => ({
      currentUser,
      isReadOnly,
      isAdminMode: false,
      highlightMessageId,
      highlightMessage,
      onMessageAction,
      onMessageContextMenuAction,
      onMessageImage,
      onCallSupportChatScenarioAction: (messageId, actionId, targetId) =>
        callScenario({messengerId, messageId, actionId, targetId}),
      onMessageReactionAdd: (messageId, reactionType) => addReaction({messageId, reactionType}),
      onMessageReactionRemove: (messageId, reactionId) => removeReaction({messageId, reactionId}),
    }),
    [
      currentUser,
      isReadOnly,
      highlightMessageId,
      onMessageAction,
      onMessageContextMenuAction,
      onMessageImage,
      messengerId,
      callScenario,
      addReaction,
      removeReaction,
    ],
  )
}

const styles = StyleSheet.create({canvas: {flex: 1}})
