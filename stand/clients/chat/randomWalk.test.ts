/*
 * Takes an open chat through random sends, edits, reactions, page loads and socket cuts, then
 * compares the client's list with the stand's messages. Rules delay or drop some answers along the
 * way. The seed fixes the random choices, but real timers still decide how answers interleave.
 * Before comparing, the test reconnects, resends what failed and loads the remaining pages.
 */
import '../browserDrivers'
import {noop} from '@vandro/utils'
import {seeded} from '../../domains/board/orders/seeded'
import {until} from '../appOnStand'
import {chatOnStand} from './chatOnStand'

const STEPS = 300
const SEND = 'ChatWidgetSendMessage'
const EDIT = 'ChatWidgetEditMessage'
const PAGE = 'ChatWidgetMessengerChatMessages'

const {stand, current} = chatOnStand()

test.each([1, 2, 3])(
  'after random steps both sides hold the same messages in the same order (seed %i)',
  async seed => {
    const {chats, chat, shown, open, settled, cutSocket, reconnect} = current()
    const {rules} = stand()
    const random = seeded(seed)
    const written: string[] = []
    let isConnected = true

    function nextText() {
      // The number is the length before the push, so texts count from 0 and none occurs twice.
      written.push(`Сообщение ${written.length}`)
      return written.at(-1) ?? ''
    }
    function receive(count: number, isRead = false) {
      for (let i = 0; i < count; i++) chats.clientWrites(chat, {text: nextText(), isRead})
    }
    function send(rule?: {drop?: 'before' | 'after'; delay?: number}) {
      const text = nextText()
      // Matching by text ties the rule to this message even if another send overtakes it. It works
      // once, so a later resend gets through.
      if (rule) rules.add({name: SEND, match: {text}, times: 1, ...rule})
      void shown().send(text)
    }
    // Limits edits to the user's own messages that the stand already holds under the same id.
    const isKept = ({_id}: {_id: string}) =>
      chat.messages.some(({id, author}) => id === _id && author === chat.me)
    /** Each edit adds a star. */
    function edit(rule?: {drop?: 'before' | 'after'; delay?: number}) {
      const message = shown().list.findLast(isKept)
      // Without a text to match, the rule hits the next edit to arrive. If there is no message to
      // edit now, it stays for a later one.
      if (rule) rules.add({name: EDIT, times: 1, ...rule})
      if (message)
        shown()
          .edit({messageId: message._id, text: `${message.text}*`})
          .catch(noop)
    }
    const failed = () => shown().list.filter(message => message.$state === 'error')

    const steps: (() => unknown)[] = [
      () => send(),
      () => send({delay: random.between(5, 40)}),
      () => send({drop: 'after', delay: random.between(0, 20)}),
      () => send({drop: 'before'}),
      () => edit(),
      () => {
        // The delay lets the second edit overtake the first.
        edit({delay: random.between(5, 40)})
        edit()
      },
      () => edit({drop: random.pick(['before', 'after'])}),
      () => chats.react(random.pick(chat.messages.slice(-3)), chat.partner, 'REACTION_TYPE_OK'),
      () => receive(1),
      () => receive(random.chance(0.1) ? 35 : 2),
      () => shown().query.fetchPreviousPage(),
      () => shown().query.fetchNextPage(),
      () => rules.add({name: PAGE, times: 1, delay: random.between(5, 40)}),
      () => shown().refetch(true),
      () => void shown().markRead({shownMessagesIds: shown().list.map(({_id}) => _id)}),
      () => void Promise.all(failed().slice(0, 1).map(shown().resend)),
      async () => {
        await (isConnected ? cutSocket() : reconnect())
        isConnected = !isConnected
      },
    ]

    receive(200, true)
    receive(10)
    await open()
    for (let step = 0; step < STEPS; step++) {
      // Only steps that return a promise are awaited; sends and edits run on into later steps.
      await random.pick(steps)()
      // Answers overtake one another between the steps.
      await new Promise(resolve => setTimeout(resolve, random.between(0, 4)))
    }

    // Must come before settling, which skips its socket barrier while the connection is closed.
    if (!isConnected) await reconnect()
    await settled()
    for (const message of failed()) await shown().resend(message)
    await settled()
    // The client holds only the pages it has loaded, so both ends must be reached before the lists
    // can be equal.
    while (shown().query.hasNextPage || shown().query.hasPreviousPage) {
      shown().query.fetchNextPage()
      shown().query.fetchPreviousPage()
      await settled()
    }
    await until(() => !failed().length)

    // Nothing may be lost or stored twice on the stand. Stars from edits are cut off, so "5**"
    // counts as "5", and sorting leaves order to the next check.
    expect(chat.messages.map(({text}) => text.replace(/\*+$/, '')).sort()).toEqual(written.sort())
    expect(shown().list.map(({_id, text, reactions}) => `${_id} ${text} ${reactions.length}`)).toEqual(
      chat.messages.map(({id, text, reactions}) => `${id} ${text} ${reactions.length}`),
    )
  },
)
