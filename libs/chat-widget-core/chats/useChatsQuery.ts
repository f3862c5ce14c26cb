/*
 * Loads the chats of a container into the query cache and gives them whole or through a selector.
 * A load passes through the logging wrapper and a request with one repeat, and runs inside
 * `loadUnderNews`. A virtual chat held in the surrounding jotai store is put before the loaded
 * ones. `useChatQuery` is built on the same query, so the chats of one container share one cache
 * entry, whichever of them is read.
 */
import {type UseQueryOptions, type UseQueryResult, useQuery} from '@tanstack/react-query'
import {sleep} from '@vandro/utils'
import {useStore} from 'jotai'
import {useCallback} from 'react'
import {type ChatsCache, loadUnderNews} from '../cache/chatsEntry'
import {useQueryFailure} from '../cache/entries'
import {DEFAULT_QUERY_OPTIONS, queryKeys} from '../cache/queryKeys'
import {useChatClient} from '../client/ChatClientProvider'
import {type ChatClient, dataOf} from '../client/chatClient'
import {CHAT_EVENTS} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import {httpLogData, wrapFetchWithLog} from '../events/requestLogging'
import {parseMessengerChats} from '../records/parseChats'
import type {Chat, ChatProps, ChatRelation} from '../records/records'
import {virtualDataAtom} from '../scope/virtualChat'
import {sentTimezoneOffset} from '../shared/dates'
import {ChatWidgetMessengerChatsDocument} from './chats.text.generated'

export type ChatsQueryOptions<Selected = unknown> = Partial<
  Omit<UseQueryOptions<ChatsCache, unknown, Selected>, 'queryKey' | 'queryFn'>
> & {onError?(error: unknown): void}

type Variables = ChatRelation & {timeZoneOffset: string}

const SECOND_TRY_AFTER_MS = 500

/**
 * An empty or missing list counts as a failure, so a successful load has at least one chat and an
 * empty answer also gets the second try.
 */
async function requestChats(client: ChatClient, variables: Variables): Promise<ChatsCache> {
  const data = await dataOf(client.fetchGql(ChatWidgetMessengerChatsDocument, variables))
  const chats = parseMessengerChats(data.messengerWithChats?.chats)
  if (!chats?.length) throw new Error('No chats returned')
  return {chats}
}

const loadChats = (client: ChatClient) =>
  wrapFetchWithLog<Variables, ChatsCache>(ChatWidgetMessengerChatsDocument, {
    start: {type: CHAT_EVENTS.CHATS_LOADING, composeEvent: variables => ({msgData: {variables}})},
    success: {
      type: CHAT_EVENTS.CHATS_LOADING_SUCCESS,
      composeEvent: (data, variables) => ({
        msgData: {variables, chatIds: data.chats.map(({_id}) => _id)},
        data,
      }),
    },
  })(variables =>
    requestChats(client, variables).catch(async () => {
      // The default options turn the library's own retries off, so this is the one repeat unless a
      // caller sets `retry`. It happens inside the wrapped function: both tries make one logged
      // load, and only the second failure gets out.
      await sleep(SECOND_TRY_AFTER_MS)
      return requestChats(client, variables)
    }),
  )

/** All chats of one container. `meta` adds variables to the request. */
export function useMessengerChatsQuery<Selected = ChatsCache>(
  address: ChatRelation,
  {onError, ...options}: ChatsQueryOptions<Selected> = {},
) {
  const client = useChatClient()
  const scope = useStore()
  const {relType, relValue} = address
  const queryKey = queryKeys.chats(address)

  function reportFailure(error: unknown) {
    const msgData = {variables: {...address, timeZoneOffset: sentTimezoneOffset()}}
    const logData = httpLogData(ChatWidgetMessengerChatsDocument, address)
    eventReporter.error({...logData, type: CHAT_EVENTS.CHATS_LOADING_ERROR, msgData}, error)
  }
  useQueryFailure(queryKey, reportFailure, onError)

  // A caller's options win over the defaults, but the key and the loader come last and can't be
  // replaced.
  return useQuery<ChatsCache, unknown, Selected>({
    ...DEFAULT_QUERY_OPTIONS,
    ...options,
    queryKey,
    async queryFn({meta}) {
      // The address follows `meta`, so extra variables can't send the request to another container
      // than the one in the key.
      const variables = {...meta, relType, relValue, timeZoneOffset: sentTimezoneOffset()}
      const load = () => loadUnderNews(address, async () => (await loadChats(client)(variables)).chats)
      const virtual = scope.get(virtualDataAtom)?.chat
      // Without a virtual chat a failed load fails the query. With one, the failure is swallowed
      // below and the list holds the virtual chat alone. For example, 'local' gives NaN and sends
      // no request, while '12' does send one.
      if (!virtual) return {chats: await load()}
      // A container without a number is known to the phone alone. The virtual chat is shown even if the others don't load.
      const real = Number.isNaN(Number(relValue)) ? [] : await load().catch(() => [])
      // The virtual chat stands first, so a search by id finds it before a loaded chat with the
      // same id.
      return {chats: [virtual, ...real]}
    },
  })
}

/** The chat of the address, or what `select` takes from it. */
export function useChatQuery<Selected = Chat | undefined>(
  address: ChatProps,
  options?: ChatsQueryOptions,
  select?: (chat: Chat | undefined) => Selected,
): UseQueryResult<Selected, unknown> {
  const {chatId} = address
  // A stable selector saves react-query from running it again at every render. That holds only if
  // the caller's `select` is stable too.
  const selectChat = useCallback(
    ({chats}: ChatsCache) => {
      const chat = chats.find(({_id}) => _id === chatId)
      return select ? select(chat) : (chat as Selected)
    },
    [chatId, select],
  )
  // The selector comes after the options and replaces any `select` inside them. A caller's own
  // selection has to be the third argument.
  return useMessengerChatsQuery(address, {...options, select: selectChat})
}
