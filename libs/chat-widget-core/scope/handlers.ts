/*
 * Keeps one chat's host handlers in a single scoped cell and builds the function that runs message
 * actions. setupCoreHandlers lays the caller's handlers over the platform's and wraps the
 * platform's default action handler between the caller's two hooks. Its result has the shape that
 * an atom from createChatHandlersAtom accepts and writes to the cell, from which the read-only
 * atoms take their values. Until a write, the cell holds defaults that throw when called.
 */
import {atom} from 'jotai'
import {CHAT_EVENTS} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import type {MessageAction} from '../records/records'
import type {ChatWidgetSendMessageMutationVariables} from '../sending/sending.types'
import {pureMergeWith} from '../shared/pureMergeWith'
import {notImplemented} from './options'
import {registerScopedAtom} from './scopedAtoms'

interface ConfirmQuestion {
  message: string
  title?: string
  /** The buttons, in the form that the platform's dialog takes. */
  actions?: unknown
}

/** Gives a true value when it has handled the action and a false one when the action is not for it. */
export type LocalActionHandler = (action: MessageAction, messageId: string, extra?: unknown) => unknown

/** What only the host can do. */
export interface CoreHandlers {
  callConfirmDialog(question: ConfirmQuestion): boolean | Promise<boolean>
  /** Never fails. */
  messageActionHandler(action: MessageAction, messageId: string, extra?: unknown): Promise<void>
  sendMessagePreHandler?(variables: ChatWidgetSendMessageMutationVariables): unknown
}

interface ActionHooks {
  messageActionPreHandler?: LocalActionHandler
  messageActionPostHandler?: LocalActionHandler
}

export const DEFAULT_HANDLERS: CoreHandlers = {
  callConfirmDialog: notImplemented('callConfirmDialog'),
  messageActionHandler: notImplemented('messageActionHandler'),
}

/**
 * The atoms that read this cell are registered too. An unregistered one would be looked up in the
 * app's store and miss what this chat has written.
 */
const handlersCell = registerScopedAtom(atom(DEFAULT_HANDLERS))
export const $coreHandlersAtom = registerScopedAtom(atom(get => get(handlersCell)))
export const sendMessagePreHandlerAtom = registerScopedAtom(
  atom(get => get(handlersCell).sendMessagePreHandler),
)

/** A view of the scope's handlers for a platform, which keeps its own among them. A record is laid over the set. */
export const createChatHandlersAtom = <Handlers extends CoreHandlers = CoreHandlers>() =>
  registerScopedAtom(
    atom(
      get => get(handlersCell) as Handlers,
      (get, set, change: Partial<Handlers> | ((current: Handlers) => Handlers)) => {
        const current = get(handlersCell) as Handlers
        // A function's result replaces the whole set, so it must return the handlers it wants to
        // keep. A record is spread one level deep, and a key given as undefined overwrites the
        // current handler.
        set(handlersCell, typeof change === 'function' ? change(current) : {...current, ...change})
      },
    ),
  )

export const mergePublicHandlers = <Handlers extends object>(...sets: (Handlers | undefined)[]) =>
  pureMergeWith<Handlers>({}, sets)

export function composeMessageActionHandler(
  defaultHandler: LocalActionHandler,
  preHandler?: LocalActionHandler,
  postHandler?: LocalActionHandler,
): CoreHandlers['messageActionHandler'] {
  async function isHandled(action: MessageAction, messageId: string, extra: unknown) {
    // Order matters: the first true value ends the loop, so a pre-handler that returns true keeps
    // the default and the post-handler from running. A missing hook gives undefined and is passed
    // over.
    for (const handler of [preHandler, defaultHandler, postHandler]) {
      if (await handler?.(action, messageId, extra)) return true
    }
    // Such an action has run on the server already.
    return action.type === 'api'
  }

  return async (action, messageId, extra) => {
    const msgData = {action, messageId}
    eventReporter.info({type: CHAT_EVENTS.MESSAGE_ACTION_HANDLER, msgData})
    try {
      if (await isHandled(action, messageId, extra)) {
        eventReporter.info({type: CHAT_EVENTS.MESSAGE_ACTION_HANDLER_SUCCESS, msgData})
      } else {
        const error = {message: 'MessageAction was not processed', type: 'Error'}
        eventReporter.error({type: CHAT_EVENTS.MESSAGE_ACTION_HANDLER_NOT_PROCESSED, msgData, error})
      }
    } catch (error) {
      // A handler that throws or rejects ends the chain, so later handlers aren't asked. The error
      // is reported here instead of reaching the caller.
      eventReporter.error({type: CHAT_EVENTS.MESSAGE_ACTION_HANDLER_ERROR, msgData}, error)
    }
  }
}

export function setupCoreHandlers<Platform extends {defaultMessageActionHandler: LocalActionHandler}>(
  {defaultMessageActionHandler, ...platform}: Platform,
  caller?: ActionHooks & Partial<Omit<NoInfer<Platform>, 'defaultMessageActionHandler'> & CoreHandlers>,
) {
  // The hooks are taken out here so that they don't end up in the merged record as handlers.
  const {messageActionPreHandler, messageActionPostHandler, ...callers}: ActionHooks = caller ?? {}
  const messageActionHandler = composeMessageActionHandler(
    defaultMessageActionHandler,
    messageActionPreHandler,
    messageActionPostHandler,
  )
  // Spread last, so the composed handler stands even over one in the caller's record.
  return {...pureMergeWith<typeof platform>(platform, [callers]), messageActionHandler}
}
