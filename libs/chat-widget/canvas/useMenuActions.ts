/*
 * Turns the id of a chosen menu item into its effect on the message. Copying and the confirm
 * dialog are awaited here, while a reply or an edit is only passed on as a focus for the composer.
 * The choice is reported first and then carried out, and a failure on the way ends in an error
 * report and not in the caller.
 */
import {usePersistCallback} from '@vandro/hooks'
import {
  CHAT_EVENTS,
  type ChatProps,
  CONFIRM_DELETE_MESSAGE,
  type EnrichedMessage,
  eventReporter,
  type FocusState,
  useDeleteMessageMutation,
  useFailedMessageActions,
} from '~/libs/chat-widget-core'
import {clipboard} from '~/platform/clipboard'
import {showToast, Vibro} from '~/shared/ui/uikit'
import {useHandlers} from '../options/handlers'

/**
 * The sound and the toast wait for the clipboard, so a copy that fails confirms nothing and its
 * error goes on to the catch in the hook.
 */
async function copyMessageToClipboard(message: EnrichedMessage) {
  await clipboard.setText(message.$content.text)
  Vibro.play('singleSoft')
  showToast('Сообщение скопировано')
}

/** Carries out what was chosen in a message's long-press menu. */
export function useMenuActions(chatProps: ChatProps, onMessageFocus: (focus: FocusState) => void) {
  const {callConfirmDialog} = useHandlers()
  const {resend, cancel} = useFailedMessageActions(chatProps)
  const {mutate: deleteMessage} = useDeleteMessageMutation(chatProps)

  return usePersistCallback((menuItemId: string, message: EnrichedMessage) => {
    const about = {msgData: {messageId: message._id, menuItemId}, data: message}

    async function run() {
      switch (menuItemId) {
        case 'COPY':
          return copyMessageToClipboard(message)
        case 'EDIT':
        case 'REPLY':
          return onMessageFocus({message, mode: menuItemId})
        case 'DELETE':
          // The deletion isn't awaited: the catch below sees a failing dialog, but not a request
          // that fails later.
          if (await callConfirmDialog({message: CONFIRM_DELETE_MESSAGE}))
            deleteMessage({messageId: message._id})
          return
        case 'RETRY':
          return resend(message)
        case 'CANCEL':
          return cancel(message)
        default:
          eventReporter.error({type: CHAT_EVENTS.MESSAGE_CONTEXTMENU_NOT_PROCESSED, ...about})
      }
    }

    eventReporter.info({type: CHAT_EVENTS.MESSAGE_CONTEXTMENU_HANDLER, ...about})
    // Since run is async, an error thrown before its first await lands here too.
    run().catch(error =>
      eventReporter.error({type: CHAT_EVENTS.MESSAGE_CONTEXTMENU_HANDLER_ERROR, ...about}, error),
    )
  })
}
