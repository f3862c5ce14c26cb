import {type MutationKey, type UseMutationOptions, useMutation} from '@tanstack/react-query'

/** A failure is an error, or the list of errors that the gateway answered with. */
export type ChatMutationOptions<Data, Variables, Context = unknown> = Omit<
  UseMutationOptions<Data, unknown, Variables, Context>,
  'mutationKey'
>

/** Without a network a request of the chat fails and says so. It never waits for the network to come back. */
export const useChatMutation = <Data, Variables, Context = unknown>(
  mutationKey: MutationKey,
  options: ChatMutationOptions<Data, Variables, Context>,
) => useMutation({...options, mutationKey, networkMode: 'always'})
