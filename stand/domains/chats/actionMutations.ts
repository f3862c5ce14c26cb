/*
 * Carries out presses in chats. Each mutation looks up its target through the caller's account,
 * and the three that press an action throw when the chat, message or action is not found. What a
 * press does is left to the `run` of the action itself.
 */
import type * as Schema from '@vandro/network/schema.generated'
import {GraphQLError} from 'graphql'
import type {Domain} from '../../contract'
import type {World} from '../../world'
import type {Messenger} from './chat'
import {createChats} from './createChats'
import {actionView, chatView} from './views'

/** Presses on what the marketplace has put into a chat. Each action brings its own `run`. */
export function actionMutations(world: World): Domain['mutation'] {
  const chats = world.use(createChats)
  // Holds messengers by identity, and starts empty whenever `actionMutations` is called.
  const withTicket = new Set<Messenger>()

  return {
    callChatAction({input}: Schema.MutationCallChatActionArgs, {account}) {
      const chat = chats.chatOf(account, input.chatId)
      const action = chat?.actions.find(({_id}) => _id === input.action)
      if (!chat || !action) throw new GraphQLError('No such action')
      action.run?.(chat)
      return {chat: chatView(chat)}
    },

    callMessageAction({input}: Schema.MutationCallMessageActionArgs, {account}) {
      const message = chats.messageOf(account, input.messageId)
      const {buttons = [], actions = []} = message ?? {}
      // Buttons are searched first, so a button wins over an action with the same id.
      const pressed = [...buttons, ...actions].find(({_id}) => _id === input.actionId)
      if (!message || !pressed) throw new GraphQLError('No such action')

      const {action, ...outcome} = pressed.run?.(message) ?? {}
      if (!action) return outcome
      // Compares the id of the action that `run` gave, not of the one pressed: pressing "a" can
      // replace button "b". An id that no button has leaves the message's buttons alone.
      const isButton = buttons.some(({_id}) => _id === action._id)
      if (isButton) message.buttons = buttons.map(button => (button._id === action._id ? action : button))
      return {...outcome, action: actionView(action, isButton ? 'button' : undefined)}
    },

    callSupportChatScenarioAction(args: Schema.MutationCallSupportChatScenarioActionArgs, {account}) {
      const message = chats.messageOf(account, args.messageId)
      const {routes = [], buttons = []} = message ?? {}
      const route = [...routes, ...buttons].find(({_id}) => _id === args.actionId)
      if (!message || !route) throw new GraphQLError('No such step')

      // The steps are cleared before `run`, so that new ones which it may offer are not wiped.
      chats.revise(message, {routes: []})
      if (route.run) route.run(message, args.targetId)
      else chats.botWrites(message.chat, 'Передали ваш вопрос оператору, он ответит в этом чате.')
      return true
    },

    createSupportTicketIfPossible(
      {messengerId}: Schema.MutationCreateSupportTicketIfPossibleArgs,
      {account},
    ) {
      const messenger = chats.messengerOf(account, 'INTERCOM', messengerId)
      // Only the first call for a messenger returns true; a repeated call and an unknown messenger
      // both give false.
      if (!messenger || withTicket.has(messenger)) return false
      withTicket.add(messenger)
      return true
    },
  }
}
