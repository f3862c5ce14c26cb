import {noop} from '@vandro/utils'
import {useMemo} from 'react'
import {CHAT_EVENTS, type EnrichedMessage, eventReporter, useChatContext} from '~/libs/chat-widget-core'
import type {MarkupPresses} from '../html/MessageHtml'
import {openMessageLink} from '../options/messageLinks'

/** Only their markup is trusted to name pictures for the viewer. */
const STAFF = ['ADMIN', 'BOT']

/** What the links and pictures in a message's text do. */
export function useMessagePresses(message: EnrichedMessage) {
  const {onMessageAction, onMessageImage} = useChatContext()

  return useMemo((): MarkupPresses => {
    const {_id: messageId, actions, author} = message
    return {
      onMessageActionPress(actionId, event) {
        const action = actions?.find(({_id}) => _id === actionId)
        if (action) return void onMessageAction(action, messageId, event).catch(noop)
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
  }, [message, onMessageAction, onMessageImage])
}
