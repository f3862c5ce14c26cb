/*
 * Runs the chat's engine against a stand and checks the rows that it shows. A test changes the
 * chat from the server's side through `chats`, acts as the app through `shown()`, waits with
 * `settled()`, and compares the rows with what the server keeps in `chat.messages`. Many cases are
 * about order: a rule holds an answer back, drops it or spoils it, so that a socket event, another
 * request or a restart falls in between. In `texts()` a row that isn't confirmed carries a mark,
 * as in "раз (error)" or "7000 (edit)".
 */
import '../browserDrivers'
import {rtp} from '@vandro/network/rtp/rtp'
import {MILLISECONDS_IN_HOUR, noop, sleep} from '@vandro/utils'
import {convertEventToLog, eventReporter} from '~/libs/chat-widget-core'
import {unsentPictures} from '~/libs/chat-widget-core/storage/unsentPictures'
import {unfailedSends} from '~/libs/chat-widget-core/storage/useWidgetStorage'
import {showcase} from '../../domains/chats/showcase'
import {until} from '../appOnStand'
import {chatOnStand} from './chatOnStand'

const SEND = 'ChatWidgetSendMessage'
const PAGE = 'ChatWidgetMessengerChatMessages'
const EDIT = 'ChatWidgetEditMessage'
const PNG = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
const uri = `data:image/png;base64,${PNG}`
const PHOTO = {
  files: {'a.png': {uri, name: 'a.png', type: 'image/png'}},
  images: [
    {
      $key: 'a',
      _id: 'a',
      host: '',
      original: uri,
      url: uri,
      previewUrl: uri,
      probeUrl: uri,
      width: 1,
      height: 1,
    },
  ],
}

const {stand, current, logger} = chatOnStand()
const requests = (name: string) => stand().journal.entries.filter(entry => entry.name === name)
/**
 * `times: 1` spends the rule on one request, so a resend after it gets the normal answer.
 */
const once = (name: string, rule: object) => stand().rules.add({name, times: 1, ...rule})
const numbers = (from: number, to: number) =>
  Array.from({length: to - from + 1}, (_, index) => String(from + index))

/**
 * Unread unless told otherwise. A chat opens at its first unread message, so `isRead` decides what
 * the first page holds.
 */
function clientWrites(texts: string[], isRead = false) {
  const {chats, chat} = current()
  return texts.map(text => chats.clientWrites(chat, {text, isRead}))
}

function last() {
  const message = current().shown().list.at(-1)
  if (!message) throw new Error('The chat is empty')
  return message
}

function firstPreview() {
  const [image] = current()
    .shown()
    .list.flatMap(({images = []}) => images)
  // The stand has no certificate.
  return fetch(String(image?.previewUrl).replace('https:', 'http:'))
}

/** Holds the answer back: the server has made it, and the chat goes on changing. */
async function withAnswerHeld(name: string, ask: () => unknown, meanwhile: () => unknown, rule = {}) {
  // Counted beforehand, since the same request may have been made earlier: one more than that
  // means the stand has this one.
  const before = requests(name).length
  once(name, {hold: true, ...rule})
  // A failed request is what some tests want, so its rejection is swallowed here; they look at the
  // rows and events afterwards.
  const asked = Promise.resolve(ask()).catch(noop)
  await until(() => requests(name).length > before)
  await meanwhile()
  // What `meanwhile` did is newer than the held answer, which arrives only now. A test that needs
  // an event to be on screen by then waits for it inside `meanwhile`.
  stand().rules.release()
  await asked
  await current().settled()
}

/** Only the storage is left, as when the app has been ended. */
async function restart() {
  // The test's process lives on, so what the modules keep in memory has to be cleared by hand
  // between leaving and opening.
  const {leave, open, queryClient} = current()
  await leave()
  queryClient.clear()
  unsentPictures.clear()
  unfailedSends.clear()
  await open()
}

describe('loading', () => {
  test('a chat with every kind of message is read whole', async () => {
    const {chats, chat, open, shown, settled} = current()
    showcase(chats, chat)
    await open()
    shown().query.fetchPreviousPage()
    await settled()

    expect(shown().list.map(({_id}) => _id)).toEqual(chat.messages.map(({id}) => id))
    expect(new Set(shown().list.map(({__typename}) => __typename)).size).toBe(5)
    const preview = await firstPreview()
    expect(preview.status).toBe(200)
  })

  test('an older page keeps a live message, a deletion and a stub that came while it was under way', async () => {
    const {chats, chat, open, shown, texts, settled} = current()
    // All forty are read and the chat opens at the unread message after them, so the older page
    // brings the thirty before it: 11 to 40.
    clientWrites(numbers(1, 40), true)
    const doomed = chats.clientWrites(chat, 'лишнее')
    await open()

    await withAnswerHeld(PAGE, shown().query.fetchPreviousPage, async () => {
      // `isHidden` takes the row away altogether. Without it a deleted message stays as a row with
      // `isDeleted`, as in the next test.
      chats.remove(doomed, {isHidden: true})
      clientWrites(['живое'])
      // The live message has to be on screen before the page arrives, or the page would have
      // nothing to overwrite.
      await until(() => texts().includes('живое'))
      await shown().send('моё')
    })
    await settled()
    expect(texts()).toEqual([...numbers(11, 40), 'живое', 'моё'])
  })

  test('what happens to messages during the first load shows with them', async () => {
    const {chats, chat, open, shown} = current()
    const [doomed] = clientWrites(['лишнее'])
    const own = chats.specialistWrites(chat, 'моё')
    // The page is made before these events and delivered after them, so the engine has to remember
    // what it heard while it had no rows.
    await withAnswerHeld(PAGE, open, () => {
      chats.read(chat, chat.partner, [own])
      chats.react(own, chat.partner, 'REACTION_TYPE_THUMB_UP')
      if (doomed) chats.remove(doomed)
      // No row is on screen yet that could be waited for, so the events get a fixed time to come
      // in.
      return sleep(100)
    })
    expect(shown().list).toMatchObject([{isDeleted: true}, {whoRead: [{}], reactions: [{}]}])
  })

  test('a refetch does not undo what happened after its answer was made', async () => {
    const {chats, chat, open, shown, texts} = current()
    const edited = chats.clientWrites(chat, 'до')
    await open()

    await withAnswerHeld(
      PAGE,
      () => shown().refetch(true),
      async () => {
        // The held answer still says 'до'. It arrives last but is older than this edit, which must
        // win.
        chats.edit(edited, 'после')
        clientWrites(['живое'])
        // The live message was written after the edit, so its arrival is taken as the sign that
        // the edit has been heard.
        await until(() => texts().includes('живое'))
      },
    )
    expect(texts()).toEqual(['после', 'живое'])
  })

  test('a chat that closes while its state loads stays closed', async () => {
    const {chats, chat, open, shown} = current()
    await open()
    await withAnswerHeld(
      'ChatWidgetMessengerChats',
      () => shown().refetch(true),
      async () => {
        chats.update(chat, {writable: false})
        await until(() => shown().chat?.writable === false)
      },
    )
    expect(shown().chat?.writable).toBe(false)
  })

  test('the newer page starts after the loaded one, not after a live message', async () => {
    const {open, shown, texts, settled} = current()
    // Forty-five unread messages are more than the first page holds, so there is a gap between
    // that page and the live '46'. A next page asked for from '46' on would skip the gap for good.
    clientWrites(numbers(1, 45))
    await open()
    clientWrites(['46'])
    await settled()

    shown().query.fetchNextPage()
    await settled()
    expect(texts()).toEqual(numbers(1, 46))
  })

  test('a reconnection brings the missed messages without a gap, though one was sent meanwhile', async () => {
    const {chats, chat, open, shown, texts, settled, cutSocket, reconnect} = current()
    clientWrites(numbers(1, 30), true)
    clientWrites(numbers(31, 35))
    await open()
    shown().query.fetchPreviousPage()
    await settled()

    await cutSocket()
    // With everything read, the place where the chat would open has moved. The rows on screen must
    // not move with it.
    chats.read(chat, chat.me)
    clientWrites(['36'])
    // The answer to this send brings '37' while '36' is still unknown. Catching up from the newest
    // known message would miss '36'.
    await shown().send('37')
    await reconnect()
    await settled()
    expect(texts()).toEqual(numbers(1, 37))
  })

  test('a reconnection leaves the messages on screen in place; opened anew, the chat starts at the unread', async () => {
    const {open, leave, texts, settled, cutSocket, reconnect, chats, chat} = current()
    clientWrites(numbers(1, 3), true)
    await open()
    await cutSocket()
    clientWrites(['4'])
    await reconnect()
    await settled()
    expect(texts()).toEqual(numbers(1, 4))

    await leave()
    // Opened anew, the chat has no rows to keep in place, so it starts at the first unread
    // message, '5'.
    chats.read(chat, chat.me)
    clientWrites(['5'])
    await open()
    expect(texts()).toEqual(['5'])
  })

  test('a message written after the first page and before a slow subscription is not missed', async () => {
    const {open, events, texts} = current()
    // The real subscription waits until the first page has loaded and '1' has been written. The
    // message is then too late for the page and too early for the socket.
    const subscribe = rtp.gqlSubscribe
    const written = until(() => events.some(({type}) => type === 'MESSAGES_LOADING_SUCCESS')).then(() =>
      clientWrites(['1']),
    )
    const slow = jest
      .spyOn(rtp, 'gqlSubscribe')
      .mockImplementation((...request) => written.then(() => subscribe(...request)))
    await open().finally(() => slow.mockRestore())
    await until(() => texts().length)
    expect(texts()).toEqual(['1'])
  })

  test('a chat that was left during a send catches up when it opens again', async () => {
    const {open, leave, shown, texts} = current()
    await open()
    // The chat is left while the answer is held, so '1' is confirmed with the chat closed, and '2'
    // is written before it opens again.
    await withAnswerHeld(SEND, () => shown().send('1'), leave)
    clientWrites(['2'], true)
    await open()
    expect(texts()).toEqual(['1', '2'])
  })

  test('a chat that was left during a refetch catches up when it opens again', async () => {
    const {open, leave, shown, texts} = current()
    await open()
    // The refetched page arrives after the chat was left and was made before '1' was written.
    // Taken for fresh at the next opening, it would keep '1' out.
    await withAnswerHeld(PAGE, () => shown().refetch(true), leave)
    clientWrites(['1'])
    await open()
    expect(texts()).toEqual(['1'])
  })

  test('a failed first load stays a failure when a live message comes, and is reported once', async () => {
    const {mount, shown, events, settled, texts} = current()
    clientWrites(['1'])
    stand().rules.add({name: PAGE, times: 3, status: 500})
    await mount()
    await until(() => shown().query.isError)
    clientWrites(['2'])
    await settled()

    // `data` has to stay undefined: a list of the live message alone would look like a whole chat
    // and hide the failure.
    expect(shown().query).toMatchObject({isError: true, data: undefined})
    expect(events.filter(({type}) => type === 'MESSAGES_LOADING_ERROR')).toHaveLength(1)
    await shown().query.refetch()
    await settled()
    expect(texts()).toEqual(['1', '2'])
  })

  test('a new message leaves every other row the same object', async () => {
    const {open, shown, settled} = current()
    clientWrites(numbers(1, 3))
    await open()
    const before = shown().list
    await shown().send('4')
    await settled()
    // This counts by identity: a row rebuilt with equal content is another object and isn't found
    // in `before`.
    expect(shown().list.filter(message => before.includes(message))).toHaveLength(3)
  })
})

describe('sending', () => {
  test('a message keeps its row from the stub to the copy, and a throwing listener does not fail it', async () => {
    const {open, shown, texts, settled} = current()
    await open()
    // The listener throws at each success. The two errors logged below are those two throws, and
    // both sends still return true.
    eventReporter.addListeners([({type}) => type === 'SEND_MESSAGE_SUCCESS' && JSON.parse('')])

    expect(await Promise.all([shown().send('да'), shown().send('да')])).toEqual([true, true])
    await settled()
    expect(texts()).toEqual(['да', 'да'])
    // The words are the same in both rows, so only the keys tell them apart. A key that changed
    // with the server's copy would make React replace the row.
    expect(shown().list.map(({$key}) => $key)).toEqual([
      expect.stringMatching(/-sent$/),
      expect.stringMatching(/-sent$/),
    ])
    expect(logger.error).toHaveBeenCalledTimes(2)
    expect(shown().chat?.icebreakers).toEqual([])
  })

  test('a refused reply is stored as failed, and stays a reply through a second failure', async () => {
    const {chats, chat, open, leave, shown, texts, settled} = current()
    const question = chats.clientWrites(chat, 'когда?')
    await open()
    chats.update(chat, {writable: false})
    await shown().send('завтра', {replyToId: question.id})
    await settled()
    expect(shown().chat?.writable).toBe(false)
    await shown().resend(last())
    await settled()

    await leave()
    await open()
    expect(texts()).toEqual(['когда?', 'завтра (error)'])
    chats.update(chat, {writable: true})
    // Two presses at once may send one copy only: the server ends with the question and a single
    // reply.
    await Promise.all([shown().resend(last()), shown().resend(last())])
    await settled()
    expect(chat.messages).toMatchObject([{text: 'когда?'}, {text: 'завтра', replyToId: question.id}])
    expect(texts()).toEqual(['когда?', 'завтра'])
  })

  test.each(['the socket', 'the reconnection', 'the resend'])(
    'a lost answer: %s shows that it arrived',
    async witness => {
      const {chat, open, shown, texts, settled, cutSocket, reconnect, persister, events} = current()
      await open()
      // With the socket up, the message comes back over it and confirms the send. With the socket
      // cut, the lost answer leaves a failed row until the reconnection or the resend finds the
      // copy.
      if (witness !== 'the socket') await cutSocket()
      // `after` lets the server take the message and loses its answer; `before` loses the request
      // itself.
      once(SEND, {drop: 'after'})
      const isConfirmed = await shown().send('раз')
      expect(isConfirmed).toBe(witness === 'the socket')
      expect(events.map(({type}) => type)).toContain(
        isConfirmed ? 'SEND_MESSAGE_SUCCESS' : 'SEND_MESSAGE_ERROR',
      )
      await settled()

      if (witness === 'the reconnection') await reconnect()
      if (witness === 'the resend') await shown().resend(last())
      await settled()
      expect(texts()).toEqual(['раз'])
      expect(chat.messages).toHaveLength(1)
      // The stored failure has to go too, or the message would come back as failed at the next
      // opening.
      expect(await persister.failedMessages.get(chat.id)).toEqual([])
    },
  )

  test('on a phone whose clock is slow, a message that fails stays below those that it answers', async () => {
    const {chats, chat, open, shown, texts, settled} = current()
    // The server's time is an hour ahead of the phone's, so sorting by time alone would put the
    // failed message above the question.
    chats.clientWrites(chat, {text: 'когда?', at: Date.now() + MILLISECONDS_IN_HOUR})
    await open()
    once(SEND, {drop: 'before'})
    await shown().send('завтра')
    await settled()
    expect(texts()).toEqual(['когда?', 'завтра (error)'])
  })

  test('an answer with errors leaves in doubt whether the message arrived', async () => {
    const {chats, chat, open, shown, texts, settled, cutSocket} = current()
    await open()
    await cutSocket()
    once(SEND, {errors: [{message: 'Timeout'}]})
    await shown().send('раз')
    // The send was answered with an error and kept nothing. This puts the copy there, as if it had
    // been kept after all, and the resend must find it and send no second one.
    chats.specialistWrites(chat, 'раз')
    await settled()
    await shown().resend(last())
    await settled()
    expect([texts(), chat.messages.length]).toEqual([['раз'], 1])
  })

  test('a message in doubt is not sent again while the server cannot be asked about it', async () => {
    const {chat, open, shown, texts, settled, cutSocket, events} = current()
    await open()
    await cutSocket()
    once(SEND, {drop: 'after'})
    await shown().send('раз')
    await settled()

    // A resend first asks for the messages, to look for a copy. When that fails the doubt remains,
    // so nothing is sent and a second error is reported.
    once(PAGE, {status: 500})
    await shown().resend(last())
    await settled()
    expect([texts(), chat.messages.length]).toEqual([['раз (error)'], 1])
    expect(events.filter(({type}) => type === 'SEND_MESSAGE_ERROR')).toHaveLength(2)
  })

  test('a message that is cancelled while its resend asks the server does not leave', async () => {
    const {chat, open, shown, texts, settled} = current()
    await open()
    once(SEND, {drop: 'before'})
    await shown().send('раз')
    await settled()

    // The page is what gets held, because the resend begins by asking for it: the cancellation
    // falls between that question and the send.
    await withAnswerHeld(
      PAGE,
      () => shown().resend(last()),
      () => shown().cancel(last()),
    )
    expect([texts(), chat.messages]).toEqual([[], []])
  })

  test.each([
    ['comes back as failed', {drop: 'before'}, 'раз (error)'],
    ['is listed once if it has arrived', {}, 'раз'],
  ])('a message under way when the app is ended %s', async (_, rule, row) => {
    const {open, shown, texts} = current()
    await open()
    await withAnswerHeld(
      SEND,
      () => shown().send('раз'),
      async () => {
        // The server has taken or lost the message by now, but the app ends without hearing which.
        // It has to work that out from its storage and the server's list.
        await restart()
        // Checked before the release, as the held answer belongs to the send of the app that has
        // ended.
        expect(texts()).toEqual([row])
      },
      rule,
    )
  })

  test.each(['overtakes it', 'follows its failure'])(
    'a photo that never left stays failed, also after a restart, when another one %s',
    async order => {
      const {open, shown, texts, settled} = current()
      await open()
      const send = () => shown().send('', PHOTO)
      const sendOther = () => send().then(() => until(() => texts().includes('')))
      await withAnswerHeld(`${SEND}OFile`, send, order === 'overtakes it' ? sendOther : noop, {
        drop: 'before',
      })
      if (order !== 'overtakes it') await sendOther()
      await settled()
      // A photo has no words, so '' is the one that arrived and ' (error)' the one that never
      // left. Sorting leaves their order out of the test.
      expect(texts().sort()).toEqual(['', ' (error)'])

      await restart()
      expect(texts().sort()).toEqual(['', ' (error)'])
    },
  )

  test('of two failed photos one has arrived: neither is taken for it', async () => {
    const {open, shown, texts, settled, cutSocket, reconnect} = current()
    await open()
    await cutSocket()
    // The first photo never leaves; the second arrives, but its answer is lost. The server's copy
    // doesn't settle which of the two it is, so three rows remain: the copy and both failures.
    for (const drop of ['before', 'after']) {
      once(`${SEND}OFile`, {drop})
      await shown().send('', PHOTO)
    }
    await reconnect()
    await settled()
    expect(texts().sort()).toEqual(['', ' (error)', ' (error)'])

    await shown().cancel(shown().list.findLast(({$state}) => $state) ?? last())
    await settled()
    expect(texts().sort()).toEqual(['', ' (error)'])
  })

  test('no words, names or files of a send, a resend or an edit reach a log', async () => {
    const {chat, open, shown, settled, events} = current()
    await open()
    once(`${SEND}OFile`, {drop: 'before'})
    await shown().send('Мой номер 555-01-02', PHOTO)
    await settled()
    await shown().resend(last())
    await settled()
    await shown().edit({messageId: last()._id, text: 'Спросите Ольгу'})

    const log = JSON.stringify([
      events.map(event => convertEventToLog(event)),
      Object.values(logger).map(method => method.mock.calls),
    ])
    // These show that the log holds something, as the check after them would also pass on an empty
    // one.
    for (const kept of ['SEND_MESSAGE_ERROR', 'EDIT_MESSAGE_SUCCESS', chat.id]) expect(log).toContain(kept)
    // The words sent here are Russian, so a single Cyrillic letter in the log gives them away, as
    // do the number, the file's name and its contents.
    expect(log).not.toMatch(/[а-я]|555-01|a\.png|base64/i)
  })

  test('the same words said before do not pass for the copy of a message that never left', async () => {
    const {chats, chat, open, shown, texts, settled} = current()
    // The same word of the specialist's own is there already. Matching by text alone would take it
    // for the copy, and the failed message would vanish unsent.
    chats.specialistWrites(chat, 'да')
    await open()
    once(SEND, {drop: 'before'})
    await shown().send('да')
    await settled()
    expect(texts()).toEqual(['да', 'да (error)'])
  })

  test('a failed photo is sent again with its file; once that is gone it is not sent empty', async () => {
    const {chat, open, shown, settled, events} = current()
    await open()
    // In the first round the file is kept and the resend succeeds. In the second it is gone, and
    // the resend has to fail: a message without its picture must not reach the client.
    for (const isKept of [true, false]) {
      once(`${SEND}OFile`, {drop: 'before'})
      await shown().send('', PHOTO)
      await settled()
      if (!isKept) unsentPictures.clear()
      events.length = 0
      await shown().resend(last())
      await settled()
    }

    expect(chat.messages).toMatchObject([{pictures: [{width: 1, height: 1}]}])
    expect(last().$state).toBe('error')
    expect(events.map(({type}) => type)).toContain('SEND_MESSAGE_ERROR')
    const picture = await firstPreview()
    expect(Buffer.from(await picture.arrayBuffer()).toString('base64')).toBe(PNG)
  })
})

describe('changing a message', () => {
  test('an edit whose answer is lost while the socket is down too is shown as the client has it', async () => {
    const {chats, chat, open, shown, cutSocket, texts} = current()
    const {id: messageId} = chats.specialistWrites(chat, 'до')
    await open()
    await cutSocket()
    once(EDIT, {drop: 'after'})
    await shown().edit({messageId, text: 'после'})
    // Neither the answer nor the socket tells of the edit, so the app has to ask. `includes`
    // compares whole rows: 'после (edit)' would not pass.
    await until(() => texts().includes('после'))
  })

  test.each([
    ['is done', {}, true],
    ['is done though its answer is lost', {drop: 'after'}, true],
    ['is undone when it never left', {drop: 'before'}, false],
    ['is undone when refused', {refused: true}, false],
  ])('an edit and a deletion: each %s', async (_, rule, isDone) => {
    const {chats, chat, open, shown, settled, events} = current()
    const {id: messageId} = chats.specialistWrites(chat, 'до')
    await open()
    // A refusal is an ordinary answer with `published: false`, not an error, and it sits under the
    // name of the mutation's field.
    const ruleFor = (field: string) =>
      'refused' in rule ? {data: {[field]: {published: false, message: {_id: messageId}}}} : rule

    // The new text shows before the answer comes. Where the edit succeeds, its mark must go as
    // well while the answer is still held, so the socket has to be enough to confirm it.
    await withAnswerHeld(
      EDIT,
      () => shown().edit({messageId, text: 'после'}),
      () => until(() => last().text === 'после' && (!isDone || !last().$state)),
      ruleFor('editMessage'),
    )
    expect([last().text, last().$state]).toEqual([isDone ? 'после' : 'до', undefined])

    await withAnswerHeld(
      'ChatWidgetDeleteMessage',
      () => shown().remove({messageId}),
      () => until(() => last().isDeleted && (!isDone || !last().$state)),
      ruleFor('deleteMessage'),
    )
    await settled()
    expect([last().isDeleted, last().$state]).toEqual([isDone, undefined])

    // The socket and the answer may both confirm a change, yet its outcome is reported once.
    const outcomes = events
      .map(({type}) => type)
      .filter(type => /^(EDIT|DELETE)_\w+_(SUCCESS|ERROR)$/.test(type))
    const outcome = isDone ? 'SUCCESS' : 'ERROR'
    expect(outcomes).toEqual([`EDIT_MESSAGE_${outcome}`, `DELETE_MESSAGE_${outcome}`])
  })

  test('of two edits the last one stays, on the screen and at the client, also with the first answer late', async () => {
    const {chats, chat, open, shown, texts, settled} = current()
    const message = chats.specialistWrites(chat, '5000')
    await open()
    const edit = (text: string) => shown().edit({messageId: message.id, text})

    await withAnswerHeld(
      EDIT,
      () => edit('6000'),
      async () => {
        void edit('7000')
        await until(() => texts()[0] === '7000 (edit)')
        // By now the socket has brought the first edit.
        await rtp.gql('query Me { me { __typename } }')
        await new Promise(setImmediate)
        // The second edit shows at once, but the server still has '6000': it waits for the first
        // one's answer, so the two can't arrive in the wrong order.
        expect([texts(), message.text]).toEqual([['7000 (edit)'], '6000'])
      },
    )
    expect([texts(), message.text]).toEqual([['7000'], '7000'])

    // Neither arrives: the screen goes back to what the client has.
    stand().rules.add({name: EDIT, times: 2, drop: 'before'})
    // Either edit may reject, and the check needs both to be over.
    await Promise.allSettled([edit('8000'), edit('9000')])
    await settled()
    expect([texts(), message.text]).toEqual([['7000'], '7000'])
  })

  test('the answer to an edit leaves a reaction, a read mark and a deletion that came meanwhile', async () => {
    const {chats, chat, open, shown} = current()
    const message = chats.specialistWrites(chat, 'до')
    const {id: messageId} = message
    await open()
    // The held answer carries the message as it was right after the edit, without what `meanwhile`
    // adds. Taking it over whole would wipe that out.
    const editWhile = (meanwhile: () => unknown) =>
      withAnswerHeld(EDIT, () => shown().edit({messageId, text: 'после'}), meanwhile)

    await editWhile(async () => {
      chats.react(message, chat.partner, 'REACTION_TYPE_OK')
      chats.read(chat, chat.partner)
      await until(() => last().reactions.length && last().whoRead.length)
    })
    expect(last()).toMatchObject({text: 'после', reactions: [{}], whoRead: [{}]})

    await editWhile(() => {
      // Not awaited: the removal may have to wait for the held edit, which is released only after
      // this returns.
      void shown().remove({messageId})
    })
    expect(last().isDeleted).toBe(true)
    expect(message.isDeleted).toBe(true)
  })

  test('an edit of an album keeps the chosen pictures and uploads the new one', async () => {
    const {open, shown, settled} = current()
    await open()
    await shown().send('до', {...PHOTO, files: {...PHOTO.files, 'b.png': PHOTO.files['a.png']}})
    await settled()
    const ids = () => last().images?.map(({_id}) => _id) ?? []
    // The first picture is left out of the kept ones. Of two pictures one stays and one is
    // uploaded, so the album has two again.
    const [removed, ...savedImageIds] = ids()

    await shown().edit({messageId: last()._id, text: 'после', savedImageIds, files: PHOTO.files})
    await settled()
    expect([last().caption, last().$state]).toEqual(['после', undefined])
    expect(ids()).toEqual([savedImageIds[0], expect.any(String)])
    expect(ids()).not.toContain(removed)
  })

  test('a failed removal of a reaction puts back that one, and leaves the reaction that came meanwhile', async () => {
    const {chats, chat, open, shown, settled} = current()
    const message = chats.clientWrites(chat, 'готово')
    const types = () => last().reactions.map(({reactionType}) => reactionType)
    await open()
    await shown().react({messageId: message.id, reactionType: 'REACTION_TYPE_FIRE'})
    // A second reaction of the same person replaces the first, so no FIRE is left at the end.
    await shown().react({messageId: message.id, reactionType: 'REACTION_TYPE_YES'})
    await settled()

    const unreact = () => shown().unreact({messageId: message.id, reactionId: last().reactions[0]?.id ?? ''})
    // The client's OK comes in while YES is being removed. Putting back the whole earlier list
    // would lose it, so only YES returns, to its place before OK.
    await withAnswerHeld(
      'ChatWidgetRemoveMessageReaction',
      unreact,
      async () => {
        chats.react(message, chat.partner, 'REACTION_TYPE_OK')
        await until(() => types().includes('REACTION_TYPE_OK'))
      },
      {status: 500},
    )
    expect(types()).toEqual(['REACTION_TYPE_YES', 'REACTION_TYPE_OK'])
  })

  test('a button takes the state that the server gives it, and routes come back only after a failure', async () => {
    const {chats, chat, open, shown, settled} = current()
    const {id: messageId} = chats.botWrites(chat, {
      text: 'Чем помочь?',
      buttons: [
        {_id: 'b', type: 'api', label: 'До', run: () => ({action: {_id: 'b', type: 'api', label: 'После'}})},
      ],
      routes: [{_id: 'r', type: 'route', label: 'Оператор'}],
    })
    await open()
    const step = {messengerId: '1', messageId, actionId: 'r'}

    await shown().callAction({messageId, actionId: 'b'})
    once('ChatWidgetCallSupportChatScenarioAction', {status: 500})
    await shown().answerBot(step).catch(noop)
    await settled()
    // The failed step leaves the route there to be tried again. After the success below it is
    // gone, and a system row follows.
    expect(last()).toMatchObject({buttons: [{label: 'После'}], routes: [{label: 'Оператор'}]})

    await shown().answerBot(step)
    await settled()
    expect(shown().list).toMatchObject([{routes: []}, {$type: 'system'}])
  })

  test('the client is seen to read and to type', async () => {
    const {chats, chat, open, shown, settled} = current()
    chats.specialistWrites(chat, 'привет')
    await open()
    chats.read(chat, chat.partner)
    chats.type(chat, chat.partner)
    // The specialist types as well, but the list below may name only the client.
    chats.type(chat, chat.me)
    await settled()
    expect(last().$whoRead).toMatchObject([{extUserType: 'CLIENT'}])
    expect(shown().typing).toMatchObject([{extUserId: chat.partner.extUserId}])
  })
})
