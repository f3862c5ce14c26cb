import {atom, useAtomValue, useSetAtom} from 'jotai'
import type {Chat, ChatFiles, ChatMessage} from '../records/records'
import type {ChatWidgetSendMessageMutation} from '../sending/sending.types'
import {registerScopedAtom} from './scopedAtoms'

/** A chat that the host keeps on the phone. The server hears nothing of it. */
export interface VirtualChatData {
  chat: Chat
  messages?: ChatMessage[]
}

export interface VirtualChatHandlers {
  onSendMessage?(text?: string, files?: ChatFiles): Promise<ChatWidgetSendMessageMutation | undefined>
}

export const virtualDataAtom = registerScopedAtom(atom<VirtualChatData | null>(null))
export const isVirtualChatAtom = registerScopedAtom(atom(get => get(virtualDataAtom) !== null))
const handlersAtom = registerScopedAtom(atom<VirtualChatHandlers | undefined>(undefined))

/** Without a handler a message stays on the screen as one that is being sent. */
const neverSettles: NonNullable<VirtualChatHandlers['onSendMessage']> = () => new Promise(() => {})

export const onVirtualChatSendMessageAtom = registerScopedAtom(
  atom(get => get(handlersAtom)?.onSendMessage ?? neverSettles),
)

const setVirtualChatAtom = registerScopedAtom(
  atom(null, (_get, set, data: VirtualChatData | null, handlers?: VirtualChatHandlers) => {
    set(virtualDataAtom, data)
    set(handlersAtom, handlers)
  }),
)

// No screen reaches this: all chats of the app are the server's.
export const useVirtualChat = () => ({
  isVirtualChat: useAtomValue(isVirtualChatAtom),
  setVirtualChat: useSetAtom(setVirtualChatAtom),
})
