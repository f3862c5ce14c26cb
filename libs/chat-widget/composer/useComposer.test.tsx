/*
 * Runs the composer's hook with the focus hook, as a host would, to check what becomes of edits
 * and photos that outlive the composer they began in. Unsaved edits and unsent photos are kept in
 * the memory of the module, so they pass from one opened chat to the next, and between tests with
 * the same chat id.
 */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook} from '@testing-library/react'
import {noop} from '@vandro/utils'
import {createStore, Provider} from 'jotai'
import type {PropsWithChildren} from 'react'
import {
  ChatClientProvider,
  ChatPersistedStorageProvider,
  type ChatProps,
  initChatClient,
  useFocusMessage,
} from '~/libs/chat-widget-core'
import {photoPicker} from '~/platform/photoPicker'
import {launchCamera} from '../attachments/photos'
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
/**
 * Each request rejects, which is how a submitted edit comes to fail in the first test.
 */
const client = initChatClient(socket, {
  request: jest.fn().mockRejectedValue(new Error('offline')),
  requestAsFormData: jest.fn(),
})

/**
 * Returns the focus state along with the composer, so that a test can begin an edit and watch the
 * mode change.
 */
function useHost(chatProps: ChatProps) {
  const focus = useFocusMessage(chatProps.chatId)
  return {...focus, ...useComposer({...focus, chatProps, currentUser: SPECIALIST})}
}

/**
 * The store and the query client are new at each call, so photos found on opening a chat again
 * can't come from them.
 */
function openChat(chatProps: ChatProps = CHAT) {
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
  return renderHook(() => useHost(chatProps), {wrapper})
}

const photo = parseImage({uri: '/1.jpg', type: 'image/jpeg', width: 4, height: 3})

test('an edit that is given up for photos is not taken up again', async () => {
  const {result} = openChat()
  const message = fakeMessage('5', {author: SPECIALIST})
  const edit = () => act(() => result.current.onMessageFocus({message, mode: 'EDIT'}))

  edit()
  act(() => result.current.setText('Иначе'))
  await act(async () => result.current.submit())
  // The submit left the edit, and its failure opened it again with the unsaved text, since the
  // draft was unchanged.
  expect([result.current.focusMode, result.current.text]).toEqual(['EDIT', 'Иначе'])

  // A message without pictures can't take any, so the edit is dropped once the dialog agrees, and
  // the photo goes to the draft.
  await act(async () => result.current.attach([photo]))
  expect([result.current.focusMode, result.current.previews.length]).toEqual(['SEND', 1])
  edit()
  expect(result.current.text).toBe('Сообщение 5')
})

test('photos that come when their chat was left wait in it, also when it is open again', async () => {
  const left = openChat()
  left.unmount()
  // No composer is open for the chat now, so the photo is put by until the next one starts with
  // it.
  await act(async () => left.result.current.attach([photo]))
  const {result} = openChat()
  expect(result.current.previews).toHaveLength(1)

  await act(async () => left.result.current.attach([{...photo, key: '2.jpg', uri: '/2.jpg'}]))
  expect(result.current.previews).toHaveLength(2)
})

test('a chat that was open twice, once over the other, takes photos after the upper one has been closed', async () => {
  const {result} = openChat()
  const before = result.current.previews.length
  // The upper composer had taken the lower one's place in the map of open ones. The lower one is
  // still mounted, and so adds to its own draft without that map.
  openChat().unmount()
  await act(async () => result.current.attach([{...photo, key: '3.jpg', uri: '/3.jpg'}]))
  expect(result.current.previews).toHaveLength(before + 1)
})

test('a photo that was taken when the phone ended the app comes back into its own chat, and into no other', async () => {
  const take = jest.spyOn(photoPicker, 'takePhoto').mockResolvedValue(undefined)
  // Called with no photo as its result, just to learn which purpose the camera is given for chat
  // 7.
  await launchCamera('7', noop)
  const taken = take.mock.calls[0]?.[0]
  jest
    .spyOn(photoPicker, 'lostPhotos')
    .mockImplementation(async ({purpose}) => (purpose === taken?.purpose ? [{...photo, uri: '/7.jpg'}] : []))

  const previewsOf = async (chatId: string) => {
    const {result} = openChat({...CHAT, chatId})
    // Lets the search for lost photos settle before the previews are read.
    await act(async () => {})
    return result.current.previews.map(({uri}) => uri)
  }
  // Chat 8 goes first, while the photo is still unclaimed.
  expect(await previewsOf('8')).toEqual([])
  expect(await previewsOf('7')).toEqual(['/7.jpg'])
})
