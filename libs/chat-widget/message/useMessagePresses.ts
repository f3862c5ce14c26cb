import {useWriteOnce} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {useMemo} from 'react'
import {
  CHAT_EVENTS,
  type EnrichedMessage,
  eventReporter,
  type MessageAction,
  useChatContext,
} from '~/libs/chat-widget-core'
import type {MarkupPresses} from '../html/MessageHtml'
import {openMessageLink} from '../options/messageLinks'

/** Only their markup is trusted to name pictures for the viewer. */
const STAFF = ['ADMIN', 'BOT']

/** What the links and pictures in a message's text do. */
export function useMessagePresses(message: EnrichedMessage) {
  const {onMessageAction, onMessageImage} = useChatContext()
  // Nothing shows that a link's action is under way, so that it is easily pressed again.
  const [callAction] = useWriteOnce((action: MessageAction, event: unknown) =>
    onMessageAction(action, message._id, event).catch(noop),
  )

  return useMemo((): MarkupPresses => {
    const {_id: messageId, actions, author} = message
    return {
      onMessageActionPress(actionId, event) {
        const action = actions?.find(({_id}) => _id === actionId)
        if (action) return callAction(action, event)
        eventReporter.error({
          type: CHAT_EVENTS.MESSAGE_ACTION_UNMATCHED,
          msgData: {messageId, actionId, actions},
          error: {type: 'Error', message: `actionId "${actionId}" from attr has no match in message.actions`},
        })
      },
      onMessageLinkPress(href) {
        if (!href) return
        const msgData = {messageId, href}
        eventReporter.info({type: CHAT_EVENTS.MESSAGE_LINK_HANDLER, msgData})
        openMessageLink(href).catch(error =>
          eventReporter.error({type: CHAT_EVENTS.MESSAGE_LINK_HANDLER_ERROR, msgData}, error),
        )
      },
      onMessageImagePress(url, event) {
        if (STAFF.includes(author.extUserType)) onMessageImage?.({url}, message, event)
      },
    }
  }, [message, callAction, onMessageImage])
}
