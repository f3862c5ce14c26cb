/*
 * Hands one chat client to the components below and tracks whether its socket is open. The
 * provider puts the client into a jotai atom, from which hooks and other atoms read it. The socket
 * state is built on that same atom, so a client has to be there before it is first mounted.
 */
import type {GqlDocument} from '@vandro/network/gql/gqlTypes'
import {atom, useAtomValue} from 'jotai'
import {RESET, useHydrateAtoms} from 'jotai/utils'
import {type ReactNode, useCallback} from 'react'
import {useSyncAtomEffect} from '../shared/useSyncAtomEffect'
import {type ChatClient, dataOf} from './chatClient'

const clientCell = atom<ChatClient | undefined>(undefined)

/** Not scoped: all chats share one client and one socket. */
export const chatClientAtom = atom(
  get => {
    const client = get(clientCell)
    if (!client) throw new Error('ChatClient was not initialized/hydrated!')
    return client
  },
  (_get, set, client: ChatClient) => set(clientCell, client),
)

export function ChatClientProvider({client, children}: {client: ChatClient; children?: ReactNode}) {
  // Hydration fills the cell during the first render, before the children read it and would throw.
  // It does so once per store, so a later client is left to the effect below.
  useHydrateAtoms([[clientCell, client]])
  useSyncAtomEffect(chatClientAtom, client)
  return children
}

export const useChatClient = () => useAtomValue(chatClientAtom)

export function useChatClientFetch<Data, Variables extends object, Result>(
  document: GqlDocument<Data, Variables>,
  select: (data: Partial<Data>) => Result,
) {
  const client = useChatClient()
  // The returned function changes with the client, document or `select`. An inline `select`
  // therefore gives a new function at every render.
  return useCallback(
    async (variables: Variables) => select(await dataOf(client.fetchGql(document, variables))),
    [client, document, select],
  )
}

const socketState = atom({isOpen: false, removers: [] as (() => void)[]})

/** Whether the socket is open. It listens only while somebody reads it. No screen reaches it. */
export const rtpStateAtom = atom(
  get => get(socketState).isOpen,
  (get, set, signal?: typeof RESET) => {
    const client = get(chatClientAtom)
    // The old handlers go first, so a repeated RESET doesn't leave two sets listening. A write
    // without a signal only removes them.
    for (const remove of get(socketState).removers) remove()
    const mark = (isOpen: boolean) => () => set(socketState, state => ({...state, isOpen}))
    const removers = signal === RESET ? [client.onSockOpen(mark(true)), client.onSockClose(mark(false))] : []
    // The socket may have opened before anyone listened, so its present state is read here and not
    // awaited as an event.
    set(socketState, {isOpen: client.isOpened(), removers})
  },
)
rtpStateAtom.onMount = write => {
  write(RESET)
  return () => write()
}
