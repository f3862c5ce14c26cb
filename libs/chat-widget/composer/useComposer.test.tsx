import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook} from '@testing-library/react'
import {noop} from '@vandro/utils'
import {createStore, Provider} from 'jotai'
import type {PropsWithChildren} from 'react'
import {
  ChatClientProvider,
  ChatPersistedStorageProvider,
  initChatClient,
  useFocusMessage,
} from '~/libs/chat-widget-core'
import {parseImage} from '../attachments/pickedFiles'
import {chatPersister} from '../chatPersister'
import {initHandlersAtom} from '../options/handlers'
import {fakeMessage, SPECIALIST} from '../testing/fakeMessage'
import {useComposer} from './useComposer'

jest.useFakeTimers()

const CHAT = {relType: 'ORDER', relValue: '1', chatId: '1'} as const
const socket = {
  gqlSubscribe: jest.fn(),
  on: jest.fn(),
  off: jest.fn(),
  isOpened: () => false,
  reconnect: noop,
}
const client = initChatClient(socket, {
  request: jest.fn().mockRejectedValue(new Error('offline')),
  requestAsFormData: jest.fn(),
})

function useHost() {
  const focus = useFocusMessage(CHAT.chatId)
  return {...focus, ...useComposer({...focus, chatProps: CHAT, currentUser: SPECIALIST})}
}

function openChat() {
  const store = createStore()
  store.set(initHandlersAtom, undefined)
  const queryClient = new QueryClient()
  const wrapper = ({children}: PropsWithChildren) => (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <ChatClientProvider client={client}>
          <ChatPersistedStorageProvider value={chatPersister}>{children}</ChatPersistedStorageProvider>
        </ChatClientProvider>
      </QueryClientProvider>
    </Provider>
  )
  return renderHook(useHost, {wrapper})
}

const photo = parseImage({uri: '/1.jpg', type: 'image/jpeg', width: 4, height: 3})

test('an edit that is given up for photos is not taken up again', async () => {
  const {result} = openChat()
  const message = fakeMessage('5', {author: SPECIALIST})
  const edit = () => act(() => result.current.onMessageFocus({message, mode: 'EDIT'}))

  edit()
  act(() => result.current.setText('Иначе'))
  await act(async () => result.current.submit())
  expect([result.current.focusMode, result.current.text]).toEqual(['EDIT', 'Иначе'])

  await act(async () => result.current.attach([photo]))
  expect([result.current.focusMode, result.current.previews.length]).toEqual(['SEND', 1])
  edit()
  expect(result.current.text).toBe('Сообщение 5')
})

test('photos that come when their chat was left wait in it, also when it is open again', async () => {
  const left = openChat()
  left.unmount()
  await act(async () => left.result.current.attach([photo]))
  const {result} = openChat()
  expect(result.current.previews).toHaveLength(1)

  await act(async () => left.result.current.attach([{...photo, key: '2.jpg', uri: '/2.jpg'}]))
  expect(result.current.previews).toHaveLength(2)
})

test('a chat that was open twice, once over the other, takes photos after the upper one has been closed', async () => {
  const {result} = openChat()
  const before = result.current.previews.length
  openChat().unmount()
  await act(async () => result.current.attach([{...photo, key: '3.jpg', uri: '/3.jpg'}]))
  expect(result.current.previews).toHaveLength(before + 1)
})
