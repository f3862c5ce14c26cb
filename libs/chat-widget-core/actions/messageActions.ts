import type {CallMessageActionInput, MessageActionNotification} from '@vandro/network/schema.generated'
import {noop} from '@vandro/utils'
import {useStore} from 'jotai'
import {useCallback} from 'react'
import {queryKeys} from '../cache/queryKeys'
import {type ChatMutationOptions, useChatMutation} from '../cache/useChatMutation'
import {useMessagesCache} from '../cache/useMessagesCache'
import {useChatClientFetch} from '../client/ChatClientProvider'
import {CHAT_EVENTS} from '../events/chatEvents'
import {serializeError} from '../events/eventReporter'
import {usualEvents, wrapFetchWithLog} from '../events/requestLogging'
import {isPhoneAction} from '../records/messageKinds'
import {parseMessageAction} from '../records/parseMessages'
import type {ChatProps, MessageAction} from '../records/records'
import {$coreHandlersAtom} from '../scope/handlers'
import {$coreOptionsAtom} from '../scope/optionsAtoms'
import type {ChatWidgetCallMessageActionMutation} from './actions.generated'
import {ChatWidgetCallMessageActionDocument} from './actions.text.generated'

export interface MessageActionResult {
  /** Run the returned action at once. */
  execImmediate: boolean
  /** The pressed action's new state, or one that follows from it. */
  action?: MessageAction
  notificationMessage?: MessageActionNotification | null
}

interface Press extends Omit<CallMessageActionInput, 'chatId'> {
  /** For those who are told of a failure. */
  action?: MessageAction
}

function parseResult({
  callMessageAction: result,
}: Partial<ChatWidgetCallMessageActionMutation>): MessageActionResult {
  if (!result) throw new Error('Failed to call message action')
  const {execImmediate, action, notificationMessage} = result
  return {execImmediate: Boolean(execImmediate), action: parseMessageAction(action), notificationMessage}
}

const withLog = (action?: MessageAction) =>
  wrapFetchWithLog<CallMessageActionInput, MessageActionResult>(ChatWidgetCallMessageActionDocument, {
    ...usualEvents('CALL_MESSAGE_ACTION'),
    error: {
      type: CHAT_EVENTS.CALL_MESSAGE_ACTION_ERROR,
      composeEvent(failure, variables) {
        const error = serializeError(Array.isArray(failure) ? failure[0] : failure)
        return {msgData: {variables, action}, ...(error && {error})}
      },
    },
  })

export function useCallMessageActionMutation(
  chatId: string,
  options?: ChatMutationOptions<MessageActionResult, Press>,
) {
  const call = useChatClientFetch(ChatWidgetCallMessageActionDocument, parseResult)
  return useChatMutation<MessageActionResult, Press>(queryKeys.mutation_next('callMessageAction', chatId), {
    ...options,
    mutationFn: ({action, ...press}) => withLog(action)(call)({...press, chatId}),
  })
}

/** The same, and the action that comes back is written into its message. */
export function useChatCallMessageActionMutation(chat: ChatProps) {
  const cache = useMessagesCache(chat)
  return useCallMessageActionMutation(chat.chatId, {
    onSuccess({action}, {messageId}) {
      if (!action) return
      const listName = action.uiType === 'button' ? 'buttons' : 'actions'
      cache.patch(messageId, ({[listName]: list = []}) => ({
        [listName]: list.some(({_id}) => _id === action._id)
          ? list.map(other => (other._id === action._id ? action : other))
          : [...list, action],
      }))
    },
  })
}

/**
 * A press on a message's button or link. It fails only when the server's call does, and then nothing runs. A number is
 * dialled whatever becomes of that call: whoever stands before a client's locked door may have no internet.
 */
export function useMessageActionHandler(chat: ChatProps) {
  const scope = useStore()
  const {mutateAsync: callServer} = useChatCallMessageActionMutation(chat)

  return useCallback(
    async (action: MessageAction, messageId: string, event?: unknown) => {
      const {callConfirmDialog, messageActionHandler} = scope.get($coreHandlersAtom)
      if (action.confirm && !(await callConfirmDialog({message: action.confirm}))) return

      const isLocal = scope.get($coreOptionsAtom).behaviour.ignoreMessageActionPredicate?.(action)
      const answer = isLocal ? undefined : callServer({messageId, actionId: action._id, action})
      answer?.catch(noop)
      const result = isPhoneAction(action) ? undefined : await answer
      await messageActionHandler(action, messageId, event)
      // An action of any other type has just run on the phone.
      if (result?.action && result.execImmediate && action.type === 'api') {
        await messageActionHandler(result.action, messageId, event)
      }
    },
    [scope, callServer],
  )
}
