/*
 * Reads a chat's draft text and failed messages from the persister as one cached query, and writes
 * them back through mutations. Two selecting hooks each give one half of that query's result. Both
 * updates run through one mutation helper, which invalidates the query once a write has settled,
 * so that the readers load again. On each read the stored messages are joined with two stores in
 * memory: sends that have not failed are left out, and pictures that couldn't be persisted are put
 * back.
 */
import {type UseQueryOptions, useQuery, useQueryClient} from '@tanstack/react-query'
import {DEFAULT_QUERY_OPTIONS, queryKeys} from '../cache/queryKeys'
import {type ChatMutationOptions, useChatMutation} from '../cache/useChatMutation'
import type {ChatMessage, ChatProps} from '../records/records'
import {type ChatPersister, useChatPersister} from './chatPersister'
import {unsentPictures} from './unsentPictures'

export interface WidgetStorage {
  draftText: string
  failedMessages?: ChatMessage[]
}

type StorageOptions<Selected> = Partial<
  Omit<UseQueryOptions<WidgetStorage, unknown, Selected>, 'queryKey' | 'queryFn'>
>

/**
 * A message is stored as failed from the moment it is sent, in case the app is ended before the answer. These are the
 * keys of this run's sends that have not failed, and so are not shown as such.
 */
export const unfailedSends = new Set<string>()

function withItsPictures(message: ChatMessage) {
  // The message is copied, so the persister's own object stays unchanged. Without an entry it is
  // returned as it came.
  const pictures = unsentPictures.get(message.$key)
  return pictures ? {...message, images: pictures.images} : message
}

export function useWidgetStorage<Selected = WidgetStorage>(
  chat: ChatProps,
  options?: StorageOptions<Selected>,
) {
  const {inputText, failedMessages} = useChatPersister()
  // The order matters: the caller's options override the defaults, but the key, the query function
  // and the refetch settings that follow win over both.
  return useQuery<WidgetStorage, unknown, Selected>({
    ...DEFAULT_QUERY_OPTIONS,
    ...options,
    queryKey: queryKeys.storage(chat),
    // With a and b stored and a still in `unfailedSends`, only b is given. The set is looked up
    // only during a read, so a later change to it shows after the next one. Without a store for
    // failed messages the list stays undefined.
    async queryFn() {
      const [draftText, failed] = await Promise.all([
        inputText.get(chat.chatId),
        failedMessages?.get(chat.chatId),
      ])
      return {
        draftText,
        failedMessages: failed?.filter(({$key}) => !unfailedSends.has($key)).map(withItsPictures),
      }
    },
    staleTime: 0,
    refetchOnMount: true,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  })
}

/**
 * Selectors that keep their identity let the query reuse a selected value while the data is the
 * same.
 */
const selectDraft = (storage: WidgetStorage) => storage.draftText
const selectFailed = (storage: WidgetStorage) => storage.failedMessages

export const useWidgetSenderState = (chat: ChatProps, options?: StorageOptions<string>) =>
  useWidgetStorage(chat, {...options, select: selectDraft})

export const useWidgetFailedMessages = (
  chat: ChatProps,
  options?: StorageOptions<ChatMessage[] | undefined>,
) => useWidgetStorage(chat, {...options, select: selectFailed})

function useStorageUpdate<Change>(
  chat: ChatProps,
  write: (persister: ChatPersister, change: Change) => unknown,
  options?: ChatMutationOptions<unknown, Change>,
) {
  const persister = useChatPersister()
  const queryClient = useQueryClient()
  return useChatMutation<unknown, Change>(queryKeys.mutation('storage', chat), {
    ...options,
    mutationFn: async change => write(persister, change),
    // It replaces the caller's `onSettled`, so it has to call that itself. It runs after a failed
    // write too, and the mutation doesn't wait for the new read.
    onSettled(...outcome) {
      void queryClient.invalidateQueries({queryKey: queryKeys.storage(chat)})
      return options?.onSettled?.(...outcome)
    },
  })
}

/**
 * An undefined text writes nothing, while an empty one is stored.
 */
export const useWidgetDraftTextUpdate = (
  chat: ChatProps,
  options?: ChatMutationOptions<unknown, string | undefined>,
) =>
  useStorageUpdate(
    chat,
    ({inputText}, text) => text !== undefined && inputText.set(chat.chatId, text),
    options,
  )

/**
 * Gets the store itself and not a list, and has to cope with a persister that has none.
 */
type FailedMessagesChange = (store: ChatPersister['failedMessages']) => unknown

export const useWidgetFailedMessagesUpdate = (
  chat: ChatProps,
  options?: ChatMutationOptions<unknown, FailedMessagesChange>,
) => useStorageUpdate(chat, ({failedMessages}, change) => change(failedMessages), options)
