import {atom, useAtomValue} from 'jotai'
import {
  createChatHandlersAtom,
  mergePublicHandlers,
  registerScopedAtom,
  setupCoreHandlers,
} from '~/libs/chat-widget-core'
import {alert} from '~/platform/alert'
import {defaultMessageActionHandler} from './messageLinks'
import type {ChatHandlers, HandlerSet, PhotoSource} from './types'

export const confirmAtOnce: HandlerSet['callConfirmDialog'] = async () => true

const DEFAULT_PLATFORM_SETUP_HANDLERS = {
  callConfirmDialog: confirmAtOnce,
  defaultMessageActionHandler,
  // For the developer of a host that has forgotten its own.
  permissionErrorHandler: (permission: PhotoSource) =>
    alert.show({title: 'Permission error', message: `missing permission: ${permission}`}),
}

export const mergePublicPlatformHandlers = (...parts: ChatHandlers[]): ChatHandlers =>
  mergePublicHandlers(...parts)

/** A record that is written is laid over the chat's handlers; a function gets them and gives the new ones. */
export const handlersAtom = createChatHandlersAtom<HandlerSet>()

export const initHandlersAtom = registerScopedAtom(
  atom(null, (_get, set, handlers: ChatHandlers | undefined) =>
    set(handlersAtom, setupCoreHandlers(DEFAULT_PLATFORM_SETUP_HANDLERS, handlers)),
  ),
)

export const useHandlers = () => useAtomValue(handlersAtom)
