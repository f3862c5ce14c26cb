/*
 * Runs the chat engine's hooks in a component that draws nothing, so that tests can drive a chat
 * without its screen. Before each test it signs in, opens the socket and prepares a new order
 * chat, query client and in-memory store. A test then opens the chat, acts through the hooks'
 * latest result and waits for things to settle. Each render replaces that result, so read it again
 * with shown() after a change instead of keeping it.
 */
import '../browserDrivers'
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {gqlClient} from '@vandro/network/gql/gqlClient'
import {initRtp, rtp} from '@vandro/network/rtp/rtp'
import {createElement as element, type ReactNode} from 'react'
import {create} from 'react-test-renderer'
import * as engine from '~/libs/chat-widget-core'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createOrders} from '../../domains/board/createOrders'
import {createChats} from '../../domains/chats/createChats'
import {appOnStand, until} from '../appOnStand'

// As on a phone; without it the renderer warns that it is deprecated for browsers.
Object.assign(globalThis, {IS_REACT_NATIVE_TEST_ENVIRONMENT: true})

const {behaviour} = engine.mergeCoreOptions()
/**
 * Fills in as author until the chat query has data, since hooks must run on each render. One
 * shared object keeps the reference the same between renders.
 */
const NOBODY = engine.createChatUser()

/** The hooks of an open chat, in the order in which its screen uses them. */
function useOpenChat(address: engine.ChatProps) {
  const {data: chat} = engine.useChatQuery(address)
  const query = engine.useMessagesQuery(address, behaviour, {retryDelay: 0})
  const {data: failed} = engine.useWidgetFailedMessages(address)
  engine.useChatSubscription(address)
  engine.useNotifyIsTypingRtpEvent(address.chatId)
  engine.useMessagesSubscription(address)
  engine.useMessageReactionsSubscription(address)
  const me = chat?.currentUser ?? NOBODY
  // This promise rejects when a send fails. The send returned below turns that into false, so a
  // caller may drop the promise without an unhandled rejection.
  const {mutateAsync: send} = engine.useSendMessageMutation(address)

  return {
    ...engine.useWidgetQueriesRefetch(address),
    ...engine.useFailedMessageActions(address),
    chat,
    query,
    list: engine.useEnrichedMessages(query.data?.pages, chat?.currentUser, behaviour, failed),
    typing: engine.useNotifyIsTypingQuery(address.chatId),
    /** Tells whether the server has confirmed it. */
    send: (text: string, more?: Partial<engine.SendMessageVariables>) =>
      send({chatId: address.chatId, author: me, text, ...more}).then(Boolean, () => false),
    edit: engine.useEditMessageMutation(address).mutateAsync,
    remove: engine.useDeleteMessageMutation(address).mutateAsync,
    markRead: engine.useReadMessagesMutation(address).mutateAsync,
    react: engine.useAddMessageReactionMutation(address, me).mutateAsync,
    unreact: engine.useRemoveMessageReactionMutation(address).mutateAsync,
    answerBot: engine.useCallSupportChatScenarioAction(address).mutateAsync,
    callAction: engine.useChatCallMessageActionMutation(address).mutateAsync,
  }
}

/** The chat engine against a real stand. Each test gets an empty chat of Marina's and an open socket. */
export function chatOnStand() {
  const {stand, signIn, ...app} = appOnStand()
  const client = engine.initChatClient(rtp, gqlClient)
  let test: ReturnType<typeof prepare>

  function prepare() {
    const chats = stand().use(createChats)
    const relValue = stand().use(createOrders).publish()[0]?.id ?? ''
    const chat = chats.openOrderChat(SAMPLE_ACCOUNTS.marina, relValue)
    const address: engine.ChatProps = {relType: 'ORDER', relValue, chatId: chat.id}
    // With an infinite gcTime finished mutations start no clean-up timer that could outlive the
    // test. The teardown drops them by clearing the client.
    const queryClient = new QueryClient({defaultOptions: {mutations: {gcTime: Number.POSITIVE_INFINITY}}})
    // Records are kept as JSON text, so a read gives a fresh object, and an unknown name reads as
    // an empty one. The map outlives leave(), so a chat opened again in the same test finds what
    // was stored.
    const stored = new Map<string, string>()
    const persister = engine.createChatPersister({
      read: async name => JSON.parse(stored.get(name) ?? '{}'),
      write: async (name, record) => stored.set(name, JSON.stringify(record)),
    })
    // Listening starts before the chat is mounted, so the first load is recorded too. The reporter
    // is shared by all tests, hence its reset in the teardown.
    const events: engine.ChatEvent[] = []
    engine.eventReporter.addListeners([event => events.push(event)])

    let screen: ReturnType<typeof create> | undefined
    let drawn: ReturnType<typeof useOpenChat> | undefined
    // biome-ignore lint/correctness/noComponentHookFactories: one screen for each test.
    function Screen(): ReactNode {
      drawn = useOpenChat(address)
      return null
    }
    // Throws before the first render and again after leave(), so a test can't read a stale result
    // by mistake.
    function shown() {
      if (!drawn) throw new Error('The chat is not open')
      return drawn
    }
    /** To the chat, its messages and their reactions. */
    const isSubscribed = () => stand().listenedFields().length === 3
    const isIdle = () => !queryClient.isFetching() && !queryClient.isMutating()

    // Waits for the first render and the subscriptions but not for data, so a test can look at a
    // chat that is still loading.
    async function mount() {
      const scoped = element(engine.ChatScopeBoundary, null, element(Screen))
      const persisted = element(engine.ChatPersistedStorageProvider, {value: persister}, scoped)
      screen = create(
        element(
          QueryClientProvider,
          {client: queryClient},
          element(engine.ChatClientProvider, {client}, persisted),
        ),
      )
      await until(() => drawn && isSubscribed())
    }

    /** Nothing is under way, and the socket has delivered what the stand has sent so far. */
    async function settled() {
      // What the socket delivers may start new fetches, so idleness is checked again after each
      // pass.
      do {
        await until(isIdle)
        // The answer arrives on the same connection behind whatever was sent earlier, so it works
        // as a barrier. A closed socket has nothing to wait for.
        await (rtp.isOpened() ? rtp.gql('query Me { me { __typename } }') : undefined)
        // TanStack Query passes its notifications on through a timer, so they need a turn before
        // the last check.
        await new Promise(resolve => setTimeout(resolve, 1))
        await new Promise(setImmediate)
      } while (!isIdle())
    }

    return {
      chats,
      chat,
      persister,
      queryClient,
      events,
      shown,
      mount,
      settled,
      // A message "Hi" in state "error" reads "Hi (error)"; one without a state is its bare text.
      texts: () => shown().list.map(({text, $state}) => ($state ? `${text} (${$state})` : text)),
      async open() {
        await mount()
        await until(() => shown().chat && shown().query.data)
        await settled()
      },
      async leave() {
        // Waiting until the stand sees no subscription keeps the old ones from being counted when
        // the chat is mounted again.
        screen?.unmount()
        await until(() => !stand().listenedFields().length)
        drawn = undefined
      },
      async cutSocket() {
        rtp.close()
        await until(() => !stand().listenedFields().length)
      },
      async reconnect() {
        const loads = () => events.filter(({type}) => type === 'MESSAGES_LOADING').length
        // Counted before the socket opens, so that a load started while connecting is not missed.
        // With 2 loads so far, the wait ends at the third, once all subscriptions are back.
        const before = loads()
        await initRtp()
        await until(() => isSubscribed() && loads() > before)
      },
    }
  }

  beforeEach(async () => {
    await signIn('marina')
    await initRtp()
    test = prepare()
  })
  afterEach(async () => {
    // The chat goes first, while an open socket can still carry its unsubscriptions to the stand.
    await test.leave()
    rtp.close()
    test.queryClient.clear()
    engine.eventReporter.reset()
  })

  // A function, because the value is replaced before each test and is still undefined while tests
  // are being declared.
  return {...app, stand, current: () => test}
}
