/*
 * Puts the chat's screen together: the messages or the state that stands in for them, the host's
 * bottom slot, and the composer, all inside the keyboard wrapper from the options. Loading is left
 * to one hook, whose state decides which of these are drawn. The focused message is held here
 * because the canvas sets it and the composer uses it. An error boundary around it all reports a
 * failed render and shows the error state.
 */
import {memo} from 'react'
import {
  CHAT_EVENTS,
  type ChatProps,
  eventReporter,
  useFocusMessage,
  withErrorBoundary,
} from '~/libs/chat-widget-core'
import {os} from '~/platform/os'
import {ChatCanvas} from '../canvas/ChatCanvas'
import {type BottomSlot, BottomSlotContainer} from '../composer/BottomSlotContainer'
import {ChatSender} from '../composer/ChatSender'
import {useOptions} from '../options/options'
import {describeRenderError} from '../primitives/describeRenderError'
import {ChatState} from '../states/ChatState'
import {useLoadedChat} from './useLoadedChat'

export interface ChatLayoutProps {
  bottomSlot?: BottomSlot
  /** Keeps the whole chat in its loading state. */
  isBottomSlotLoading?: boolean
  /**
   * 'auto' means padding on iOS and height on Android.
   */
  keyboardBehavior?: 'auto' | 'padding' | 'height'
  keyboardVerticalOffset?: number
}

interface Props extends ChatLayoutProps {
  chatProps: ChatProps
}

/**
 * The memo compares props shallowly, so a host that builds a new chatProps object on each render
 * gets a new render of the chat each time.
 */
export const Chat = memo(
  withErrorBoundary(ChatScreen, {
    // Without resetError the stock error view has no button to try again, unlike a failure to
    // load.
    FallbackComponent: () => <ChatState state="error" />,
    onError: (error, {componentStack}, {chatProps}) =>
      eventReporter.fatal({
        type: CHAT_EVENTS.CHAT_RENDER_ERROR,
        msgData: {...chatProps, componentStack: componentStack ?? ''},
        error: describeRenderError(error),
      }),
  }),
)

function ChatScreen({
  chatProps,
  bottomSlot,
  isBottomSlotLoading = false,
  keyboardBehavior = 'auto',
  keyboardVerticalOffset = 0,
}: Props) {
  const {KeyboardWrapper} = useOptions().swap
  const {focusMessage, focusMode, onMessageFocus, setFocus, cancelFocus} = useFocusMessage(chatProps.chatId)
  const {state, currentUser, isReadOnly, messages, firstUnreadId, retryLoading} = useLoadedChat(
    chatProps,
    isBottomSlotLoading,
  )

  // This has to come after the hooks, whose order must not change between renders. It replaces the
  // whole screen, the bottom slot and the composer included.
  if (state === 'error') return <ChatState state="error" resetError={retryLoading} />
  const behavior =
    keyboardBehavior === 'auto' ? os.select({ios: 'padding', android: 'height'} as const) : keyboardBehavior

  // An empty chat keeps a working composer, so that a first message can be written. While loading
  // the composer is there but disabled, and in a read-only chat it's absent.
  return (
    <KeyboardWrapper behavior={behavior} keyboardVerticalOffset={keyboardVerticalOffset}>
      {state !== 'loaded' && <ChatState state={state} />}
      {state === 'loaded' && currentUser && (
        <ChatCanvas
          chatProps={chatProps}
          messages={messages}
          firstUnreadId={firstUnreadId}
          currentUser={currentUser}
          isReadOnly={isReadOnly}
          onMessageFocus={onMessageFocus}
        />
      )}
      <BottomSlotContainer>{bottomSlot}</BottomSlotContainer>
      {!isReadOnly && (
        <ChatSender
          chatProps={chatProps}
          currentUser={currentUser}
          disabled={state === 'loading'}
          focusMessage={focusMessage}
          focusMode={focusMode}
          setFocus={setFocus}
          cancelFocus={cancelFocus}
        />
      )}
    </KeyboardWrapper>
  )
}
