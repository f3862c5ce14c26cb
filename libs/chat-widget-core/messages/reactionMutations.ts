/*
 * Adds and removes a user's reaction to a chat message, changing the messages cache in onMutate
 * and settling it once the server has answered. An addition puts in a stub, which onSuccess swaps
 * for the server's record and onError takes out; a removal keeps the removed record so that
 * onError can put it back. Both hooks hand their request to savesOf under the same key, built from
 * the message id. An answer without the server's confirming flag is thrown as an error, so it ends
 * like a failed request.
 */
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import type {AddMessageReactionInput, RemoveMessageReactionInput} from '@vandro/network/schema.generated'
import {queryKeys} from '../cache/queryKeys'
import {useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClient} from '../client/ChatClientProvider'
import {dataOf} from '../client/chatClient'
import {logged} from '../events/requestLogging'
import {parseMessagesReaction} from '../records/parseMessages'
import type {ChatProps, ChatUser, MessageReaction, ReactionType} from '../records/records'
import {createStubMessageReaction} from '../records/stubs'
import {
  ChatWidgetAddMessageReactionDocument,
  ChatWidgetRemoveMessageReactionDocument,
} from './messages.text.generated'

export const MAX_MESSAGE_REACTIONS_COUNT_PER_USER = 1

export function useAddMessageReactionMutation(chat: ChatProps, currentUser: ChatUser) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)
  const isOwn = (reaction: MessageReaction) => reaction.author._id === currentUser._id
  // Author and type together identify the stub, since it has no server id to be found by.
  const isAdded = (reaction: MessageReaction, type: ReactionType) =>
    isOwn(reaction) && reaction.reactionType === type

  async function add(variables: AddMessageReactionInput) {
    const data = await dataOf(client.fetchGql(ChatWidgetAddMessageReactionDocument, variables))
    if (!data.addMessageReaction?.published) throw new Error('Failed to send message reaction')
    return data
  }

  const request = logged('ADD_MESSAGE_REACTION', ChatWidgetAddMessageReactionDocument, add)

  return useChatMutation(queryKeys.mutation('addMessageReaction', chat), {
    mutationFn: (variables: AddMessageReactionInput) =>
      savesOf(`reactions ${variables.messageId}`).add(() => request(variables)),
    onMutate: ({messageId, reactionType}) =>
      cache.patch(messageId, ({reactions}) => {
        // A repeated click on the same type yields no patch, so the list can't hold the user's
        // reaction twice.
        if (reactions.some(reaction => isAdded(reaction, reactionType))) return undefined
        const own = reactions.filter(isOwn)
        // With the limit of 1, a user who has one reaction gets it as displaced and the stub takes
        // its place; with none, displaced stays undefined.
        const displaced = own.length >= MAX_MESSAGE_REACTIONS_COUNT_PER_USER ? own[0] : undefined
        const stub = createStubMessageReaction(currentUser, messageId, reactionType)
        return {reactions: [...reactions.filter(({id}) => id !== displaced?.id), stub]}
      }),
    onSuccess({addMessageReaction}, {messageId, reactionType}) {
      const confirmed = parseMessagesReaction(addMessageReaction?.reaction)
      // If the answer carries no reaction with a complete author, the stub stays on the message.
      if (!confirmed) return
      // Mapping keeps the reaction's place in the list, and adds nothing if the stub has gone
      // meanwhile.
      cache.patch(messageId, ({reactions}) => ({
        reactions: reactions.map(reaction => (isAdded(reaction, reactionType) ? confirmed : reaction)),
      }))
    },
    // One with an id is the server's: then only the answer was lost.
    // The displaced reaction comes back with the server's next word on the message.
    onError: (_error, {messageId, reactionType}) =>
      cache.patch(messageId, ({reactions}) => ({
        reactions: reactions.filter(reaction => reaction.id || !isAdded(reaction, reactionType)),
      })),
  })
}

export function useRemoveMessageReactionMutation(chat: ChatProps) {
  const client = useChatClient()
  const cache = useMessagesCache(chat)

  async function remove(variables: RemoveMessageReactionInput) {
    const data = await dataOf(client.fetchGql(ChatWidgetRemoveMessageReactionDocument, variables))
    if (!data.removeMessageReaction?.success) throw new Error('Failed to delete message reaction')
    return data
  }

  const request = logged('REMOVE_MESSAGE_REACTION', ChatWidgetRemoveMessageReactionDocument, remove)

  return useChatMutation(queryKeys.mutation('removeMessageReaction', chat), {
    mutationFn: (variables: RemoveMessageReactionInput) =>
      savesOf(`reactions ${variables.messageId}`).add(() => request(variables)),
    onMutate({messageId, reactionId}) {
      // Looked up before the patch, which takes it out of the list. It is undefined if the message
      // or the reaction isn't cached, and then neither this patch nor the one in onError changes
      // the reactions.
      const removed = cache.find(messageId)?.reactions.find(({id}) => id === reactionId)
      cache.patch(
        messageId,
        ({reactions}) => removed && {reactions: reactions.filter(({id}) => id !== reactionId)},
      )
      // Reaches onError as its third argument.
      return removed
    },
    // The list may have changed meanwhile, so only this one reaction goes back.
    onError: (_error, {messageId, reactionId}, removed) =>
      cache.patch(messageId, ({reactions}) =>
        removed && !reactions.some(({id}) => id === reactionId)
          ? {reactions: [...reactions, removed]}
          : undefined,
      ),
  })
}
