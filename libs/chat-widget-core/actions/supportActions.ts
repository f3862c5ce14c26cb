/*
 * Two mutations for the support chat: one passes on a step of the bot's scenario, the other asks
 * the server for a ticket. Both send their request through the chat client, inside a wrapper that
 * logs it, under a mutation key made for the chat. The first also changes the message in the cache
 * before the server answers.
 */
import {queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {CHAT_EVENTS} from '../events/chatEvents'
import {logged, usualEvents, wrapFetchWithLog} from '../events/requestLogging'
import type {ChatProps} from '../records/records'
import type {ChatWidgetCallSupportChatScenarioActionMutationVariables as Step} from './actions.generated'
import {
  ChatWidgetCallSupportChatScenarioActionDocument as StepDocument,
  ChatWidgetCreateSupportTicketIfPossibleDocument as TicketDocument,
} from './actions.text.generated'

/** An answer to the support bot. Its buttons go at once, and come back only if the call fails. */
export function useCallSupportChatScenarioAction(chat: ChatProps) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)

  const callStep = logged('CALL_SUPPORT_CHAT_SCENARIO_ACTION', StepDocument, (step: Step) =>
    dataOf(client.fetchGql(StepDocument, step)),
  )

  return useChatMutation(queryKeys.mutation('callSupportChatScenarioAction', chat), {
    mutationFn: callStep,
    onMutate({messageId}) {
      // Read before the patch empties them. What is returned here is the mutation's context, which
      // `onError` gets as its third argument.
      const routes = cache.find(messageId)?.routes ?? []
      cache.patch(messageId, () => ({routes: []}))
      return routes
    },
    onError: (_error, {messageId}, routes = []) => cache.patch(messageId, () => ({routes})),
  })
}

/** Gives nothing for a chat that is not with support. */
export function useCreateSupportTicketIfPossible(chat: ChatProps) {
  const client = useChatClient()
  const withLog = wrapFetchWithLog<{messengerId: string}, boolean | undefined>(TicketDocument, {
    ...usualEvents('CREATE_SUPPORT_TICKET_IF_POSSIBLE'),
    success: {
      type: CHAT_EVENTS.CREATE_SUPPORT_TICKET_IF_POSSIBLE_SUCCESS,
      // Standing after the spread, this replaces the usual success event. It carries the variables
      // and leaves the result out.
      composeEvent: (_result, variables) => ({msgData: {variables}}),
    },
  })

  return useChatMutation(queryKeys.mutation('createSupportTicketIfPossible', chat), {
    mutationFn: withLog(async variables => {
      // Checked inside the logged function, so a chat of another type still resolves, though no
      // request leaves. `undefined` means that the server was not asked, `false` that it was and
      // gave no ticket.
      if (chat.relType !== 'INTERCOM') return undefined
      const data = await dataOf(client.fetchGql(TicketDocument, variables))
      return Boolean(data.createSupportTicketIfPossible)
    }),
  })
}
