import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {LogTags, logger} from '@vandro/ke-logger'
import {memo, useMemo, useState} from 'react'
import type {RelType} from '~/entities/messenger'
import {
  Chat as ChatRoot,
  type ChatRootProps,
  ChatScopeBoundary,
  usePresetMessageText,
} from '~/libs/chat-widget'
import {permissions} from '~/platform/permissions'
import {PermissionError, type PermissionErrorState, PermissionPopup} from '~/shared/ui/uikit'
import {createChatHandlers} from './chatHandlers'
import {createChatOptions} from './chatOptions'
import {useChatListener} from './useChatListener'

interface Props extends Omit<ChatRootProps, 'options' | 'handlers' | 'listeners' | 'keyboardBehavior'> {
  relType: RelType
  /** Whether the specialist has made a bid on the order. */
  hasBid: boolean
  /** Leaves out the line that ends a closed chat. */
  hideReadOnlyMessage: boolean
  presetMessageText?: string
  onPhoneCallAttempt?(): void
}

/** The chat widget with the app's options, handlers and listeners. */
export const ChatWidget = memo(function ChatWidget(props: Props) {
  return (
    <ChatScopeBoundary>
      <ScopedChat {...props} />
    </ChatScopeBoundary>
  )
})

function ScopedChat({hasBid, hideReadOnlyMessage, presetMessageText, onPhoneCallAttempt, ...root}: Props) {
  const {relType, relValue} = root
  const dispatch = useAppDispatch()
  const [errorState, setErrorState] = useState<PermissionErrorState>(PermissionError.none)
  usePresetMessageText(root.chatId, presetMessageText)

  const options = useMemo(
    () => createChatOptions(relType, hideReadOnlyMessage),
    [relType, hideReadOnlyMessage],
  )
  const handlers = useMemo(
    () => createChatHandlers(dispatch, relValue, kind => setErrorState(PermissionError[kind])),
    [dispatch, relValue],
  )
  const listener = useChatListener({relType, relValue, hasBid, onPhoneCallAttempt})

  const resetErrorState = () => setErrorState(PermissionError.none)
  function openSettings() {
    permissions
      .openSettings('application')
      .catch(error => logger.error({error}, `${LogTags.Chat} Failed to open Permissions Settings`))
    resetErrorState()
  }

  return (
    <>
      <ChatRoot
        {...root}
        options={options}
        handlers={handlers}
        listeners={listener}
        keyboardBehavior="padding"
      />
      <PermissionPopup errorState={errorState} onAllow={openSettings} onDismiss={resetErrorState} />
    </>
  )
}
