/*
 * Draws one chat with the settings of its host. The props are split three ways: the chat's ids
 * become one object for `Chat`, the settings go to `Providers`, and the rest is passed on as
 * layout. `Providers` writes options and handlers into atoms and wraps the chat in its insets,
 * storage and HTML engine. The popup for questions is drawn only while the host has no confirm
 * dialog of its own.
 */
import {useHydrateAtoms} from 'jotai/utils'
import {memo, type PropsWithChildren, useMemo} from 'react'
import {
  type ChatEventListener,
  ChatPersistedStorageProvider,
  type ChatProps,
  useEventListener,
  useSyncAtomEffect,
} from '~/libs/chat-widget-core'
import {ConfirmPopup} from './ConfirmPopup'
import {chatPersister} from './chatPersister'
import {MessageHtmlRenderEngineProvider} from './html/MessageHtmlRenderEngineProvider'
import {initHandlersAtom} from './options/handlers'
import {setOptionsAtom} from './options/options'
import type {ChatHandlers, PartialChatOptions} from './options/types'
import {ChatSafeAreaContextProvider, type SafeInsetProps} from './primitives/ChatSafeAreaContext'
import {Chat, type ChatLayoutProps} from './screen/Chat'

/** Each is applied anew whenever it is another object. */
interface Settings extends SafeInsetProps {
  options?: PartialChatOptions
  handlers?: ChatHandlers
  listeners?: ChatEventListener | ChatEventListener[]
}

export interface ChatRootProps extends Settings, ChatLayoutProps, Omit<ChatProps, 'relType'> {
  relType?: ChatProps['relType']
}

/** One chat. Its host puts it into a `ChatScopeBoundary`, so that its options and handlers are its own. */
export const ChatRoot = memo(function ChatRoot(props: ChatRootProps) {
  const {
    relType = 'ORDER',
    relValue,
    chatId,
    options,
    handlers,
    listeners,
    safeInsetTop,
    safeInsetBottom,
    ...layout
  } = props
  // A render with the same ids hands on the same object, so hooks that depend on it don't run
  // again.
  const chatProps = useMemo(() => ({relType, relValue, chatId}), [relType, relValue, chatId])
  // The key mounts `Chat` anew when an id changes, for instance from `ORDER-5-7` to `ORDER-5-8`,
  // so no local state passes from one chat to the next.
  return (
    <Providers
      options={options}
      handlers={handlers}
      listeners={listeners}
      safeInsetTop={safeInsetTop}
      safeInsetBottom={safeInsetBottom}
    >
      <Chat key={`${relType}-${relValue}-${chatId}`} chatProps={chatProps} {...layout} />
      {!handlers?.callConfirmDialog && <ConfirmPopup insetsBottom={safeInsetBottom} />}
    </Providers>
  )
})

function Providers({options, handlers, listeners, children, ...insets}: PropsWithChildren<Settings>) {
  useEventListener(listeners)
  // Written during the first render, so that the children already read the host's options in
  // theirs. Hydration is done once per atom and store, which is why later objects need the two
  // calls below.
  useHydrateAtoms([
    [setOptionsAtom, options],
    [initHandlersAtom, handlers],
  ])
  useSyncAtomEffect(setOptionsAtom, options)
  useSyncAtomEffect(initHandlersAtom, handlers)

  return (
    <ChatSafeAreaContextProvider {...insets}>
      <ChatPersistedStorageProvider value={chatPersister}>
        <MessageHtmlRenderEngineProvider>{children}</MessageHtmlRenderEngineProvider>
      </ChatPersistedStorageProvider>
    </ChatSafeAreaContextProvider>
  )
}
