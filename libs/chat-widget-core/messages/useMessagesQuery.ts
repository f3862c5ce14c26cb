import {type UseQueryOptions, useQuery, useQueryClient} from '@tanstack/react-query'
import {usePersistCallback, useUpdateEffect} from '@vandro/hooks'
import type {MessagesPageParams} from '@vandro/network/schema.generated'
import {noop} from '@vandro/utils'
import {useStore} from 'jotai'
import isEqual from 'lodash/isEqual'
import {useCallback, useEffect} from 'react'
import {useQueryFailure} from '../cache/entries'
import {type InitialScroll, mergePage, type PageKind, pageForRows, pageRequest} from '../cache/messagePages'
import {
  createEmptyMessengerCache,
  createEmptyMessengerPage,
  hasLoadedPage,
  type MessengerCache,
} from '../cache/messagesEntry'
import {DEFAULT_QUERY_OPTIONS, queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {loadUnderNews, useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import type {ChatProps, MessengerPage} from '../records/records'
import {includeSupportFieldsAtom} from '../scope/optionsAtoms'
import {virtualDataAtom} from '../scope/virtualChat'
import {reportLoadFailure, requestPage} from './requestPage'

interface MessagesQueryOptions
  extends Pick<
    UseQueryOptions<MessengerCache, unknown>,
    'enabled' | 'retry' | 'retryDelay' | 'refetchOnMount'
  > {
  /** After every page that has arrived, whoever asked for it. */
  onSuccess?(entry: MessengerCache): void
  onError?(error: unknown): void
}

/** What the query function answers: its page is in the entry already, which may have changed again since. */
const MERGED = createEmptyMessengerCache('')
const keepMerged = (current: unknown, answer: unknown) => (answer === MERGED ? (current ?? answer) : answer)

/**
 * Chats that have been loaded since they came on screen. Their initial scroll has served: a refetch that went to the
 * first unread message again would take away what the specialist is reading.
 */
const beingRead = new WeakSet<object>()

/**
 * Loads a page into the entry as it stands when the answer comes. The cache's own paged query can't be used: it writes
 * back the pages of the time of the request, and a message that came meanwhile would be gone.
 */
function usePageLoader(chat: ChatProps, initialScroll: InitialScroll) {
  const client = useChatClient()
  const scope = useStore()
  const cache = useMessagesCache(chat)
  const queries = useQueryClient().getQueryCache()
  const {relType, relValue, chatId} = chat
  const findQuery = useCallback(
    () => queries.find({queryKey: queryKeys.messages({relType, relValue, chatId})}),
    [queries, relType, relValue, chatId],
  )

  useEffect(
    () => () => {
      const query = findQuery()
      // Its readers unsubscribe in this same commit.
      void Promise.resolve().then(() => query && !query.isActive() && beingRead.delete(query))
    },
    [findQuery],
  )

  async function fetchPage(pageParam: MessagesPageParams): Promise<MessengerPage> {
    const virtual = scope.get(virtualDataAtom)
    if (virtual) return {...createEmptyMessengerPage(virtual.chat, virtual.messages), loaded: {}}
    const includeSupportFields = scope.get(includeSupportFieldsAtom)
    return requestPage(client, {includeSupportFields, relType, relValue, chatId, pageParam})
  }

  async function loadPage(kind: PageKind): Promise<void> {
    const query = findQuery()
    const atRequest = cache.read()
    const start = query && beingRead.has(query) ? undefined : initialScroll
    const request = pageRequest(kind, atRequest, start)
    if (!request) return
    const page = await loadUnderNews(() => fetchPage(request.params))
    // The cache was emptied for another account.
    if (findQuery() !== query) return

    const wantedNow = pageRequest(kind, cache.read(), start)
    if (wantedNow?.edge !== request.edge || !isEqual(wantedNow?.params, request.params)) return loadPage(kind)
    cache.updateOrCreate(entry => mergePage(entry, {kind, params: request.params, page, atRequest}))
    if (query?.isActive()) beingRead.add(query)
  }

  /** Loads further pages until one brings a row to see. Without a new row the list would never ask for the next one. */
  return async function loadRows(kind: PageKind): Promise<void> {
    await loadPage(kind)
    const next = pageForRows(kind, cache.read())
    if (next) await loadRows(next)
  }
}

function useFurtherPage(
  chat: ChatProps,
  name: string,
  load: () => Promise<void>,
  options: MessagesQueryOptions,
) {
  const queryClient = useQueryClient()
  const mutationKey = queryKeys.mutation(name, chat)
  const {mutate, isPending, isError, reset} = useChatMutation<void, void>(mutationKey, {
    mutationFn: load,
    retry: options.retry,
    retryDelay: options.retryDelay,
    onError(error) {
      reportLoadFailure(chat, error)
      options.onError?.(error)
    },
  })
  const fetch = usePersistCallback(() => {
    if (!queryClient.isMutating({mutationKey})) mutate()
  })
  return {fetch, isPending, isError, reset}
}

/** The messages of a chat, in pages that grow both ways. A refetch loads the last page again. */
export function useMessagesQuery(chat: ChatProps, start: InitialScroll, given?: MessagesQueryOptions) {
  const options = {retry: 2, ...given}
  const {onSuccess, onError, ...queryOptions} = options
  const queryKey = queryKeys.messages(chat)
  const loadRows = usePageLoader(chat, start)

  useQueryFailure(queryKey, error => reportLoadFailure(chat, error), onError)
  const query = useQuery<MessengerCache, unknown>({
    ...DEFAULT_QUERY_OPTIONS,
    ...queryOptions,
    queryKey,
    queryFn: () => loadRows('last').then(() => MERGED),
    structuralSharing: keepMerged,
  })
  const older = useFurtherPage(chat, 'olderPage', () => loadRows('older'), options)
  const newer = useFurtherPage(chat, 'newerPage', () => loadRows('newer'), options)

  const {data: entry, isError, dataUpdatedAt} = query
  const isLoaded = hasLoadedPage(entry) && !pageForRows('last', entry)
  useUpdateEffect(() => {
    if (entry && isLoaded) onSuccess?.(entry)
  }, [entry?.pageParams])
  useUpdateEffect(() => {
    if (newer.isError) newer.reset()
    if (older.isError) older.reset()
  }, [dataUpdatedAt])

  return {
    /** Nothing after a failed first load, even if a live message has come: it would pass for the whole chat. */
    data: isError && !isLoaded ? undefined : entry,
    isLoading: !isLoaded && query.isFetching,
    isError,
    error: query.error,
    // The cache redraws a reader only for the fields that it has read.
    get isFetching() {
      return query.isFetching
    },
    dataUpdatedAt,
    refetch: query.refetch,
    /** Brings what is new, and says nothing of a failure: nobody has asked. */
    lookForNews: () => loadRows('last').catch(noop),
    // The two failures last until the page is asked for again, or a refetch has succeeded.
    hasPreviousPage: Boolean(pageRequest('older', entry)),
    isFetchingPreviousPage: older.isPending,
    isFetchPreviousPageError: older.isError,
    fetchPreviousPage: older.fetch,
    hasNextPage: Boolean(pageRequest('newer', entry)),
    isFetchingNextPage: newer.isPending,
    isFetchNextPageError: newer.isError,
    fetchNextPage: newer.fetch,
  }
}
