/*
 * Runs the app's realtime connection against the stand: opening, closing, retrying, GraphQL
 * questions and subscriptions over the socket, and the layer that lets screens share a
 * subscription. Events land in `heard` as text, in the order in which they come, and most
 * expectations compare that list. Since the stand's events arrive on their own, a test sends a
 * question after them and awaits its answer before it looks at the list. A fresh list and a
 * sign-in precede a test, and a close follows it.
 */
import './browserDrivers'
import {gqlSubscription} from '@vandro/network/rtp/gqlSubscription'
import {createRtpConnection} from '@vandro/network/rtp/provider/createRtpConnection'
import {initRtp, rtp} from '@vandro/network/rtp/rtp'
import {SOCK_CLOSE_EVENT, SOCK_OPEN_EVENT} from '@vandro/network/rtp/rtpEvents'
import {SAMPLE_ACCOUNTS} from '../accounts'
import {appOnStand, until} from './appOnStand'

type Echo = {data?: {echo: {text: string}} | null}

const ME = 'query Me { me { __typename } }'
const [, subscribeEcho] = gqlSubscription<{echo: {text: string}}, {topic: string; greeting?: string}>(
  'subscribeEchoSubscription__1',
  'subscription Echo($topic: String!, $greeting: String) { echo(topic: $topic, greeting: $greeting) { text } }',
)

const {stand, signIn, asked, lastRequest} = appOnStand()
/** The socket keeps its order: what was sent before this answer has arrived. */
const roundTrip = () => rtp.gql(ME)
const say = (topic: string, text: string, accountId?: string) =>
  stand().emit('echo', {topic, text}, accountId)

let heard: string[]
const hear = (who: string) => (event: Echo) => void heard.push(`${who}: ${event.data?.echo.text}`)

// These listeners are added once for the whole run and have to outlive the closes between tests.
// They read the variable `heard` when an event comes, so they write to the list of the current
// test.
rtp.on(SOCK_OPEN_EVENT, () => heard.push('open')).on(SOCK_CLOSE_EVENT, () => heard.push('close'))
beforeEach(async () => {
  heard = []
  await signIn('marina')
})
afterEach(() => rtp.close())

test('two starts open one connection, which a question waits for and which names the app', async () => {
  const [, , answer] = await Promise.all([initRtp(), initRtp(), roundTrip()])

  expect(answer).toEqual({data: {me: {__typename: 'ProfileUser'}}})
  expect(heard).toEqual(['open'])
  expect(lastRequest()).toMatchObject({kind: 'socket', headers: {'x-warp-ui-app': 'RNMOBKE'}})
})

test('a close that comes while it opens holds, and the next account gets the same listeners', async () => {
  const opening = initRtp()
  // This runs before the opening has been awaited, so the close overtakes it. The opening must
  // then settle without leaving a connection behind.
  rtp.close()
  await opening
  expect(rtp.isOpened()).toBe(false)

  await signIn('andrey')
  await initRtp()
  const broken = () => JSON.parse('')
  const note = (text: string) => heard.push(text)
  rtp.on('MSG_NOTE', broken).on('MSG_NOTE', note)
  // The first note is addressed to the account that has left and must not reach andrey's socket.
  // The third is sent after `note` was taken off, so of the three texts just 'Андрею' is heard.
  stand().emit('MSG_NOTE', 'Марине', SAMPLE_ACCOUNTS.marina.id)
  stand().emit('MSG_NOTE', 'Андрею', SAMPLE_ACCOUNTS.andrey.id)
  await roundTrip()
  rtp.off('MSG_NOTE', note)
  stand().emit('MSG_NOTE', 'всем')
  await roundTrip()
  rtp.off('MSG_NOTE', broken).close()

  expect(heard).toEqual(['open', 'Андрею', 'close'])
})

test('after a failed first attempt it keeps trying', async () => {
  process.env.EXPO_PUBLIC_REALTIME_ORIGIN = 'no address'
  await expect(initRtp()).rejects.toThrow()
  process.env.EXPO_PUBLIC_REALTIME_ORIGIN = ''

  // Nothing calls initRtp again here, so the connection has to open through a retry of its own.
  await until(rtp.isOpened)
})

test('errors of the gateway come in the answer, and refuse a subscription', async () => {
  await initRtp()

  expect(await rtp.gql('query Wrong { nothing }')).toMatchObject({
    errors: [{message: expect.stringContaining('nothing')}],
  })
  await expect(rtp.gqlSubscribe('subscription Wrong { nothing }')).rejects.toMatchObject({name: 'GqlError'})
  expect(stand().listenedFields()).toEqual([])
})

test('a subscription gives its first state and its own events, until its last subscriber leaves', async () => {
  await initRtp()
  const stream = await subscribeEcho({topic: 'чат', greeting: 'привет'})
  await roundTrip()
  // The greeting arrived before anybody listened to the stream. It is kept for the first
  // subscriber, and the second, who comes after it, hears just later events.
  const [first, second] = [stream.subscribe(hear('first')), stream.subscribe(hear('second'))]

  // Neither of these two may be heard: one has another topic, the other is addressed to another
  // account. 'раз' then reaches both subscribers, and 'два' only the second, because the first has
  // left by then.
  say('другое', 'не та тема')
  say('чат', 'не тому', SAMPLE_ACCOUNTS.andrey.id)
  const event = {event: 'echo', payload: {topic: 'чат', text: 'раз'}}
  await fetch(`${stand().url}/__stand/emit`, {method: 'POST', body: JSON.stringify(event)})
  await roundTrip()
  first.unsubscribe()
  say('чат', 'два', SAMPLE_ACCOUNTS.marina.id)
  await roundTrip()

  expect(heard).toEqual(['open', 'first: привет', 'first: раз', 'second: раз', 'second: два'])
  expect([first.closed, second.closed]).toEqual([true, false])
  second.unsubscribe()
  await roundTrip()
  expect(stand().listenedFields()).toEqual([])
})

test('a lost connection fails what is under way, ends the subscriptions and comes back', async () => {
  await initRtp()
  const subscription = (await subscribeEcho({topic: 'чат'})).subscribe(hear('it'), () => heard.push('error'))
  // With 'after' the stand does the work and then breaks the connection instead of answering, so
  // the question is caught under way. One time is enough: a rule that stayed would break later
  // questions too.
  stand().rules.add({name: 'Me', drop: 'after', times: 1})

  await expect(roundTrip()).rejects.toThrow()
  expect([subscription.closed, rtp.isClosed()]).toEqual([true, true])

  await until(rtp.isOpened)
  expect(heard).toEqual(['open', 'error', 'close', 'open'])
  expect(stand().listenedFields()).toEqual([])
})

// One lost connection fails both subscriptions at once, whereas a refusal concerns a single
// request, so the busy server needs two of them.
test.each([
  ['a lost connection', {drop: 'after', times: 1} as const],
  ['a busy server', {errors: [{message: 'Занято'}], times: 2}],
])('subscriptions that %s has failed together can soon be made again', async (_, rule) => {
  await initRtp()
  // The socket's library waits by chance, and longer after each failure in a row: this is nearly its longest pause.
  const random = jest.spyOn(Math, 'random').mockReturnValue(0.9)
  stand().rules.add({name: 'Echo', ...rule})
  const chats = () => Promise.allSettled(['первый чат', 'второй чат'].map(topic => subscribeEcho({topic})))
  expect((await chats()).map(({status}) => status)).toEqual(['rejected', 'rejected'])

  await until(rtp.isOpened)
  expect((await chats()).map(({status}) => status)).toEqual(['fulfilled', 'fulfilled'])
  random.mockRestore()
})

describe('a connection that screens share', () => {
  const open = async () => {
    const connection = createRtpConnection(jest.fn(), jest.fn())
    await connection.initConnection()
    const join = (id: string, who: string) =>
      connection.subscribe(subscribeEcho, {topic: 'чат'}, id, {onNext: hear(who)})
    // Drops the 'open' of this connection, so that the tests below list just what happens after
    // it.
    heard = []
    return {...connection, join}
  }

  test('subscribes once; of those with one id only the first hears, and then the next that still waits', async () => {
    const {join} = await open()
    const [a, b, c, other] = await Promise.all([
      join('list', 'a'),
      join('list', 'b'),
      join('list', 'c'),
      join('tab', 'd'),
    ])
    expect(asked()).toEqual(['Echo 200'])

    // b leaves while it is still waiting, so when a goes the turn passes over b to c. That gives
    // '1' to a and d, and '2' to c alone.
    b.unsubscribe()
    say('чат', '1')
    await roundTrip()
    other.unsubscribe()
    a.unsubscribe()
    say('чат', '2')
    await roundTrip()
    c.unsubscribe()
    await roundTrip()

    expect(heard).toEqual(['a: 1', 'd: 1', 'c: 2'])
    expect(stand().listenedFields()).toEqual([])
  })

  test('asks again after a refusal, and renews for the next account what it was told to keep', async () => {
    const {join, initConnection, closeConnection} = await open()
    stand().rules.add({name: 'Echo', errors: [{message: 'Занято'}], times: 1})
    await expect(join('list', 'a')).rejects.toThrow('Занято')
    await join('list', 'b')

    // The subscription of b is kept through the change of account. The event below is addressed to
    // andrey, so hearing it shows that the subscription was made anew in his session.
    closeConnection({clearSubscriptions: false})
    await signIn('andrey')
    await initConnection()
    say('чат', '1', SAMPLE_ACCOUNTS.andrey.id)
    await roundTrip()

    expect(heard).toEqual(['close', 'open', 'b: 1'])
  })

  test('hands a raw event to the next in turn, also when both brought one function', async () => {
    const {rtpSubscribe} = await open()
    const note = (text: string) => heard.push(text)
    const turns = [rtpSubscribe('MSG_NOTE', note, 'list'), rtpSubscribe('MSG_NOTE', note, 'list')]

    // The third round has no turn left: 'note 2' is sent after both have unsubscribed and must go
    // unheard. Taking off the first turn must not take off the second, though their function is
    // the same.
    for (const [index, turn] of [...turns, undefined].entries()) {
      stand().emit('MSG_NOTE', `note ${index}`)
      await roundTrip()
      turn?.unsubscribe()
    }

    expect(heard).toEqual(['note 0', 'note 1'])
  })
})
