/*
 * Runs the composer, typing, message action, virtual chat and read mark hooks against a real
 * client and query cache, with only the socket, the HTTP functions and the draft storage faked.
 * The hooks are rendered inside the shared `wrapper`, except where a test needs just a jotai
 * store. Fake timers drive the drafts and signals, so a test moves time with `pass` before it
 * looks at the outcome. The query client, the drafts and the answer of `request` are set anew
 * before each test.
 */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook} from '@testing-library/react'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {noop} from '@vandro/utils'
import {atom, getDefaultStore, Provider, useAtom, useAtomValue} from 'jotai'
import {type PropsWithChildren, useEffect} from 'react'
import {useMessageActionHandler} from '../actions/messageActions'
import {appendMessages} from '../cache/messagesEntry'
import {messagesCache} from '../cache/useMessagesCache'
import {useChatQuery} from '../chats/useChatsQuery'
import {ChatClientProvider} from '../client/ChatClientProvider'
import {composeChatClient} from '../client/chatClient'
import {useMessageReadRtpEvent} from '../live/chatSubscriptions'
import {useNotifyIsTyping} from '../live/typing'
import {useMessagesQuery} from '../messages/useMessagesQuery'
import {createChat, createMessage} from '../records/factories'
import type {ChatProps} from '../records/records'
import {ChatScopeBoundary} from '../scope/ChatScopeBoundary'
import {createChatHandlersAtom, setupCoreHandlers} from '../scope/handlers'
import {useVirtualChat} from '../scope/virtualChat'
import {ChatPersistedStorageProvider, createChatPersister} from '../storage/chatPersister'
import {useInputControlQueue, useSetInputControls} from './inputControls'
import {useChatIcebreakers} from './useChatIcebreakers'
import {useSenderState} from './useSenderState'

/**
 * The container's value is not a number, so the chats query sends no request once a virtual chat
 * is set. The chat id is also the key of the draft below.
 */
const CHAT: ChatProps = {relType: 'ORDER', relValue: 'local', chatId: '1'}
const request = jest.fn()
const socket = {
  gqlSubscribe: jest.fn(),
  on: jest.fn(),
  off: jest.fn(),
  isOpened: () => false,
  reconnect: noop,
}
const client = composeChatClient(socket, {request, requestAsFormData: jest.fn()})
let drafts: Record<string, unknown>
let queryClient: QueryClient
const handlersAtom = createChatHandlersAtom()
/**
 * Reading is asynchronous, which leaves a moment when the composer is shown but its draft isn't
 * known yet. Writing replaces the whole record, so a test can look into `drafts` for what was
 * stored.
 */
const persister = createChatPersister({
  read: async name => (name === 'inputText' ? drafts : {}),
  async write(_name, record) {
    drafts = record
  },
})

/**
 * `queryClient` is looked up at render, so each test gets the one that `beforeEach` made. Every
 * `renderHook` call mounts its own scope boundary.
 */
const wrapper = ({children}: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <ChatClientProvider client={client}>
      <ChatPersistedStorageProvider value={persister}>
        <ChatScopeBoundary>{children}</ChatScopeBoundary>
      </ChatPersistedStorageProvider>
    </ChatClientProvider>
  </QueryClientProvider>
)
/**
 * Time moves inside `act`, so promises and state updates that it sets off are settled before the
 * next check. One millisecond is enough for the draft to be read.
 */
const pass = (ms = 1) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  jest.useFakeTimers()
  // The reset also drops an answer that an earlier test set, such as the promise that never
  // settles.
  request.mockReset().mockResolvedValue({data: {}})
  queryClient = new QueryClient()
  drafts = {1: 'черновик'}
})
afterEach(() => jest.useRealTimers())

test.each([
  {name: 'an untouched draft stays', shown: 'черновик', stored: 'черновик'},
  {name: 'text typed before the draft was read stays typed', early: 'моё', shown: 'моё', stored: 'моё'},
  {
    name: 'a sent draft is gone though the app ends at once',
    late: '',
    ends: true,
    shown: '',
    stored: undefined,
  },
  {name: 'leaving before the draft was read keeps it', leavesAtOnce: true, shown: '', stored: 'черновик'},
])('$name', async ({early, late, leavesAtOnce, ends, shown, stored}) => {
  // The steps follow the life of a composer: typing before the draft is read, reading it, typing
  // after that, then leaving. With `leavesAtOnce` the unmount comes before the read, and the empty
  // text on screen must not overwrite the stored draft.
  const {result, unmount} = renderHook(() => useSenderState(CHAT, noop), {wrapper})
  if (early) act(() => result.current[1](early))
  if (!leavesAtOnce) await pass()
  // Compared with undefined because the empty string is a real input here: it is what the composer
  // holds after sending.
  if (late !== undefined) act(() => result.current[1](late))
  expect(result.current[0]).toBe(shown)
  // When the app ends nothing is unmounted, so the draft must have been removed by the change of
  // text itself.
  if (!ends) unmount()
  await pass()
  expect(drafts[1]).toBe(stored)
})

test('a task waits for the composer of its chat, whichever else is open, and runs there once', () => {
  const {result} = renderHook(
    () => ({
      forOrder: useInputControlQueue('order'),
      forSupport: useInputControlQueue('support'),
      addOrder: useSetInputControls('order'),
      addSupport: useSetInputControls('support'),
    }),
    {wrapper: Provider},
  )
  const {forOrder, forSupport, addOrder, addSupport} = result.current
  const got: string[] = []
  const composer = (name: string) => ({
    setText: (text: unknown) => got.push(`${name} ${text}`),
    focusInput: noop,
    blurInput: noop,
  })
  const type = (enqueue: typeof forOrder, text: string) => enqueue(controls => controls.setText(text))

  // Only the order composer is open, so '1' waits and '2' runs at once. Adding the support
  // composer runs '1'. After its removal '3' waits for the next one, which must not get '1' again.
  addOrder(composer('order'))
  type(forSupport, '1')
  type(forOrder, '2')
  const removeSupport = addSupport(composer('support'))
  removeSupport()
  type(forSupport, '3')
  addSupport(composer('support again'))
  expect(got).toEqual(['order 2', 'support 1', 'support again 3'])
})

function useComposer() {
  const [text, setText, isReady] = useSenderState(CHAT, noop)
  const addComposer = useSetInputControls(CHAT.chatId)
  // The composer is registered only when its draft has been read. A task enqueued earlier waits in
  // the queue and then works on the draft, not on an empty text.
  useEffect(
    () => (isReady ? addComposer({setText, focusInput: noop, blurInput: noop}) : undefined),
    [addComposer, setText, isReady],
  )
  return {text, setText, choose: useChatIcebreakers(CHAT).onSelectIcebreaker}
}

test('an icebreaker replaces the one before it, and keeps the draft and what was typed', async () => {
  const {result} = renderHook(useComposer, {wrapper})
  const choose = (text: string) => {
    act(() => result.current.choose({label: text, greeting: 'G', text}, 0))
    return result.current.text
  }

  // Chosen before the draft is read, so this one takes the waiting path, and the later ones run at
  // once.
  choose('1')
  await pass()
  // The array is filled from left to right: the text with '1' is read before '2' is chosen.
  expect([result.current.text, choose('2')]).toEqual(['черновик 1', 'черновик 2'])
  // With the text emptied there is nothing to keep, so the greeting goes in front: 'G 1'. After 'U
  // ' is typed, that text takes the greeting's place, and its trailing space isn't doubled.
  act(() => result.current.setText(''))
  expect([choose('1'), choose('2')]).toEqual(['G 1', 'G 2'])
  act(() => result.current.setText('U '))
  expect([choose('3'), choose('4')]).toEqual(['U 3', 'U 4'])
})

test('typing is signalled at the first letter, again after three seconds, and ends once', async () => {
  const {rerender} = renderHook(text => useNotifyIsTyping(CHAT, text), {wrapper, initialProps: ''})
  const signals = () => request.mock.calls.map(([, variables]) => variables.isWriting)

  // The letters come at 0, 1100 and 2200 ms and the loop ends at 3300, all on the one signal from
  // 'a'.
  for (const text of ['a', 'ab', 'abc']) {
    rerender(text)
    await pass(1100)
    expect(signals()).toEqual([true])
  }
  // Typed at 3300 ms, more than three seconds after the first signal, so a second one is due.
  // Typing still counts as going on 3700 ms later and has ended by 3900.
  rerender('abcd')
  await pass(3700)
  expect(signals()).toEqual([true, true])
  await pass(200)
  expect(signals()).toEqual([true, true, false])
})

/**
 * The setter is taken from the same render as the press, so the handlers land in the store that
 * the press reads.
 */
function usePress() {
  const press = useMessageActionHandler(CHAT)
  return {press, setHandlers: useAtom(handlersAtom)[1]}
}

test('a number is dialled without the internet, and the server is told of it beside', async () => {
  // An answer that never comes stands in for the missing network. If the press waited for it,
  // `dial` would not be called.
  request.mockReturnValue(new Promise(noop))
  const {result} = renderHook(usePress, {wrapper})
  const dial = jest.fn().mockReturnValue(true)

  act(() => result.current.setHandlers(setupCoreHandlers({defaultMessageActionHandler: dial})))
  // The promise of the press is left alone, as it may stay pending along with the request.
  act(() => void result.current.press({_id: 'call', type: 'call', phone: '+7999'}, '5'))
  await pass()
  expect(dial).toHaveBeenCalledTimes(1)
  expect(request.mock.calls[0]?.[1]).toEqual({chatId: '1', messageId: '5', actionId: 'call'})
})

// A refusal stops both the handler and the request. After a confirmed 'api' press the action in
// the answer is handled as well, without a second request. After a 'url' press the same answer is
// received, but its action is not run.
test.each([
  {type: 'api', confirms: false, handled: [], calls: 0},
  {type: 'api', confirms: true, handled: ['pressed', 'next'], calls: 1},
  {type: 'url', confirms: true, handled: ['pressed'], calls: 1},
])('a press on an action $type, confirmed: $confirms', async ({type, confirms, handled, calls}) => {
  request.mockResolvedValue({
    data: {callMessageAction: {execImmediate: true, action: {_id: 'next', type: 'url'}}},
  })
  const {result} = renderHook(usePress, {wrapper})
  const seen: string[] = []
  const platform = {
    callConfirmDialog: async () => confirms,
    defaultMessageActionHandler: ({_id}: {_id: string}) => seen.push(_id),
  }

  act(() => result.current.setHandlers(setupCoreHandlers(platform)))
  await act(() => result.current.press({_id: 'pressed', type, confirm: 'Точно?'}, '5'))
  expect([seen, request.mock.calls.length]).toEqual([handled, calls])
})

function useChat() {
  const virtual = useVirtualChat()
  // Both queries stay off until a virtual chat is set, so the first render asks the server for
  // nothing.
  const options = {enabled: virtual.isVirtualChat}
  return {
    ...virtual,
    chat: useChatQuery(CHAT, options).data,
    entry: useMessagesQuery(CHAT, {}, options).data,
  }
}

test('a virtual chat is served without the server, and stays inside its scope', async () => {
  const {result} = renderHook(useChat, {wrapper})
  // Rendered through the same wrapper but under a boundary of its own, so it would show a virtual
  // chat that leaked out of the first scope.
  const neighbour = renderHook(useVirtualChat, {wrapper})

  act(() =>
    result.current.setVirtualChat({chat: createChat({_id: '1'}), messages: [createMessage({text: 'своё'})]}),
  )
  await pass()
  expect(result.current).toMatchObject({chat: {_id: '1'}, entry: {pages: [{messages: [{text: 'своё'}]}]}})
  expect(neighbour.result.current.isVirtualChat).toBe(false)
  expect(request).not.toHaveBeenCalled()
})

test('what the app knows of the account is the same inside a chat', () => {
  const profileAtom = accountAtom({id: ''})
  // A derived atom is read on purpose: the value must come through from the default store also
  // when another atom asks for it inside the chat.
  const profileIdAtom = atom(get => get(profileAtom).id)
  getDefaultStore().set(profileAtom, {id: '7'})
  expect(renderHook(() => useAtomValue(profileIdAtom), {wrapper}).result.current).toBe('7')
})

test('two people who have read a message at once are both noted', () => {
  const cache = messagesCache(queryClient, CHAT)
  // The entry has to exist first, because a plain `update` leaves an empty cache as it is.
  cache.updateOrCreate(entry => appendMessages(entry, [createMessage({_id: '5'})]))
  renderHook(() => useMessageReadRtpEvent(CHAT), {wrapper})
  // The mock's calls pile up over the tests, so the last registration is taken: the one made by
  // the hook just rendered.
  const [, hear] = socket.on.mock.lastCall ?? []

  const markOf = (userId: number) => ({messageId: 5, users: [{userId, userType: 'CLIENT', extUserId: '1'}]})
  // Both marks are for one message in one event, so the second change must start from the result
  // of the first, or '7' would be lost. The event carries numbers, while the cache is searched by
  // strings: 5 has to match '5'.
  hear({shownMessages: [markOf(7), markOf(8)]})
  expect(cache.find('5')?.whoRead.map(({_id}) => _id)).toEqual(['7', '8'])
})
