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

export const isVirtualChatAtom = registerScopedAtom(atom(false))
const _virtualDataAtom = registerScopedAtom(atom<VirtualChatData | null>(null))
const _virtualHandlersAtom = registerScopedAtom(atom<VirtualChatHandlers | undefined>(undefined))

export const virtualDataAtom = registerScopedAtom(
  atom(get => (get(isVirtualChatAtom) ? get(_virtualDataAtom) : null)),
)

const neverSettles: NonNullable<VirtualChatHandlers['onSendMessage']> = () => new Promise(() => {})

export const onVirtualChatSendMessageAtom = registerScopedAtom(
  atom(get => get(_virtualHandlersAtom)?.onSendMessage ?? neverSettles),
)

const setVirtualChatAtom = registerScopedAtom(
  atom(null, (_get, set, data: VirtualChatData | null, handlers?: VirtualChatHandlers) => {
    set(isVirtualChatAtom, Boolean(data))
    set(_virtualDataAtom, data)
    set(_virtualHandlersAtom, data ? handlers : undefined)
  }),
)

export const useVirtualChat = () => ({
  isVirtualChat: useAtomValue(isVirtualChatAtom),
  setVirtualChat: useSetAtom(setVirtualChatAtom),
})
