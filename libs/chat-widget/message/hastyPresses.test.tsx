/*
 * Presses a route button and a link in a message's markup twice in a row and expects one call,
 * then expects another press to get through once that call has failed.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import type {ReactNode} from 'react'
import {ChatContext, type ChatContextValue} from '~/libs/chat-widget-core'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {MessageHtmlRenderEngineProvider} from '../html/MessageHtmlRenderEngineProvider'
import {fakeMessage} from '../testing/fakeMessage'
import {MessageText} from './MessageText'
import {RouteButtons} from './RouteButtons'
import {useMessagePresses} from './useMessagePresses'

const message = fakeMessage('1', {
  actions: [{_id: 'agree', type: 'api'}],
  routes: [{_id: 'operator', type: 'route', label: 'Позвать оператора'}],
})

function Link() {
  const presses = useMessagePresses(message)
  // The id has to match the action in message, or the press is reported as an error and calls
  // nothing.
  const content = {html: '<a data-action-id="agree">Согласиться</a>', text: ''}
  return (
    <MessageHtmlRenderEngineProvider>
      <MessageText content={content} isDeleted={false} style={undefined} {...presses} />
    </MessageHtmlRenderEngineProvider>
  )
}

test.each<[string, ReactNode]>([
  ['Позвать оператора', <RouteButtons key="routes" message={message} />],
  ['Согласиться', <Link key="link" />],
])(
  'two quick presses on "%s" call the server once, and it can be called again after a failure',
  async (label, element) => {
    // One mock serves both context functions, so the same counts hold for the button and the link.
    const call = jest.fn().mockRejectedValue(new Error('offline'))
    const context: Partial<ChatContextValue> = {onCallSupportChatScenarioAction: call, onMessageAction: call}
    renderInKit(<ChatContext value={context as ChatContextValue}>{element}</ChatContext>)
    const press = () => fireEvent.click(screen.getByText(label))

    // Both clicks come before the rejection is handled, and act waits for it before the next
    // press.
    await act(async () => [press(), press()])
    expect(call).toHaveBeenCalledTimes(1)
    await act(async () => press())
    expect(call).toHaveBeenCalledTimes(2)
  },
)
