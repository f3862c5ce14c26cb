/*
 * Drives the chat screen against a stand that plays the server, and compares what the specialist
 * sees with what the stand has recorded. Messages are written through Chat or its server, and the
 * same objects later tell whether they were read, edited or deleted. Trouble comes from
 * stand.rules, which fail, hold or drop requests by name, and from dropSockets; app.phone plays
 * the phone's own events, such as going back or to the background. Records change while the app
 * works, so a check that waits for a change polls, and a check that nothing happened first waits
 * for a sign that it could have.
 */
import type {Page} from '@playwright/test'
import {MILLISECONDS_IN_DAY} from '@vandro/utils/timeUnits'
import {createAccounts, SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {isUnread, type Message} from '~/stand/domains/chats/chat'
import {samplePicture} from '~/stand/domains/chats/chatPictures'
import {Chat, HIGH_TEXT} from './Chat'
import {middleOf, tapTwice} from './gestures'
import {expect, test} from './test'

const PAGE = 'ChatWidgetMessengerChatMessages'
const SEND = 'ChatWidgetSendMessage'
const SEVERAL_REQUESTS = {timeout: 30_000}
/**
 * For checks that scrollUntil repeats: a row out of sight fails quickly, so the next scroll isn't
 * held up by the usual long wait.
 */
const AT_ONCE = {timeout: 100}

/**
 * Reads the stand's record, not the screen, so it shows what has really arrived at the server.
 */
const said = (chat: Chat) => chat.record.messages.filter(({author}) => author === chat.record.me)
/**
 * Without exact, a name would also match as part of a longer one.
 */
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true})

test('a chat opens at its first unread message, pages both ways, and marks as read only what was seen', async ({
  app,
  stand,
  page,
}) => {
  test.slow()
  const chat = new Chat(app, stand)
  // 70 read and 80 unread messages put the first unread one far from both ends, so pages have to
  // load in both directions.
  const history = chat.fill(70, {isRead: true})
  const unread = chat.fill(80)
  await chat.open()

  // Counts only the requests that already have a status, not those still under way.
  await expect
    .poll(() => chat.requests(PAGE).filter(({status}) => status).length, SEVERAL_REQUESTS)
    .toBeGreaterThanOrEqual(4)
  // Fewer than 80 shows that reading has begun. The later limit of more than 55 shows that it kept
  // to the screen: at most 24 of the 80 may be marked by then.
  await expect.poll(() => unread.filter(isUnread).length, SEVERAL_REQUESTS).toBeLessThan(80)
  await expect(chat.row(unread[0])).toBeInViewport()
  await expect(page.getByText('Новые сообщения')).toBeInViewport()
  await expect(page.getByTestId('chat_scroll_button')).toHaveText('9+')
  // At most one screen of them, which is less than their first page.
  expect(unread.filter(isUnread).length).toBeGreaterThan(55)

  // A negative step goes towards older messages. The target is the oldest of all 150, so older
  // pages have to keep loading on the way.
  await chat.scrollUntil(() => expect(chat.row(history[0])).toBeInViewport(AT_ONCE), -700)
  // The jump to the newest message marks everything as read, including the rows it passes over.
  await button(page, 'К новым сообщениям').tap()
  await expect(chat.row(unread.at(-1))).toBeInViewport()
  await expect.poll(() => unread.filter(isUnread)).toHaveLength(0)
})

test('a phone that hangs while a chat goes to its first unread message marks none below the screen as read', async ({
  app,
  stand,
  page,
}) => {
  test.slow()
  const chat = new Chat(app, stand)
  chat.fill(70, {isRead: true})
  const unread = chat.fill(80)
  // An init script runs before the page's own, so the slow scroll is in place before the chat
  // first moves its list.
  await page.addInitScript(() => {
    const elements: {scroll(options?: ScrollToOptions): void} = Element.prototype
    const {scroll} = elements
    // The first two scrolls inside a chat block the page for 1.5 seconds each. Scrolls elsewhere
    // use up none of them, because closest is asked before the count goes down.
    let hangs = 2
    elements.scroll = function (this: Element, options?: ScrollToOptions) {
      // The real scroll comes first, so the list has already moved while the page hangs and
      // whatever reacts to the move comes late.
      scroll.call(this, options)
      const end = this.closest('[data-testid*=chat]') && hangs-- > 0 ? performance.now() + 1500 : 0
      while (performance.now() < end);
    }
  })
  await chat.open()
  await expect.poll(() => unread.filter(isUnread).length, SEVERAL_REQUESTS).toBeLessThan(80)
  // More than 60 left means that at most 19 were marked, which rules out the whole stretch below
  // the screen.
  expect(unread.filter(isUnread).length).toBeGreaterThan(60)
})

test('only what stands before the eyes of the specialist is read: not beneath a card, another chat or another app', async ({
  app,
  stand,
  page,
}) => {
  test.slow()
  const chat = new Chat(app, stand)
  chat.fill(3, {isRead: true})
  await chat.open()
  await chat.expectLive()

  await page.getByTestId('order_details_button').tap()
  await app.expectRoute('orderDetailsScreen')
  // Written while the order's card covers the chat. Waiting for its row shows that the message did
  // arrive, so its staying unread is not mere delay.
  const beneathCard = chat.clientWrites('Вы ещё свободны?')
  await expect(chat.row(beneathCard)).toBeAttached()
  const other = new Chat(app, stand)
  // Opens the second chat on top of the card, so the first one stays in the stack beneath both.
  await app.phone(
    (phone, orderId) => phone.app.navigation.goTo('ordersChat', {orderId}),
    other.record.messenger.relValue,
  )
  const inFront = other.clientWrites('Я другой клиент')
  // Seeing this one read first proves that reading works at this moment, which gives the next
  // check its meaning.
  await expect.poll(() => isUnread(inFront), SEVERAL_REQUESTS).toBe(false)
  expect(isUnread(beneathCard)).toBe(true)

  // Two steps back: from the other chat to the card, then from the card to the first chat, where
  // the waiting message now counts as seen.
  await app.phone(phone => phone.app.navigation.back())
  await app.phone(phone => phone.app.navigation.back())
  await expect.poll(() => isUnread(beneathCard)).toBe(false)

  await app.phone(phone => phone.state('background'))
  const inPocket = chat.clientWrites('Тогда до завтра')
  await expect(chat.row(inPocket)).toBeAttached()
  // Longer than it takes in front.
  await page.waitForTimeout(2000)
  expect(isUnread(inPocket)).toBe(true)
  // Coming to the front is enough: nobody scrolls or taps before the message is marked.
  await app.phone(phone => phone.state('active'))
  await expect.poll(() => isUnread(inPocket)).toBe(false)
})

test('a chat that is opened again stands at the line over the messages that have come since, also on a new day', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  // All are a day old and read, so the messages written later fall on a new day and the unread
  // line meets a change of date.
  for (let number = 0; number < 20; number += 1)
    chat.clientWrites({text: `Вчера ${number}`, at: Date.now() - MILLISECONDS_IN_DAY, isRead: true})
  await chat.open()
  await chat.expectLive()
  await expect(chat.rows).toHaveCount(20)
  await app.phone(phone => phone.app.navigation.back())
  // The list has to be gone before more is written, or the messages would reach an open chat
  // instead of a closed one.
  await expect(chat.list).toHaveCount(0)

  const missed = chat.fill(25)
  await chat.goTo()
  await expect(page.getByText('Новые сообщения')).toBeInViewport()
  await expect(chat.row(missed[0])).toBeInViewport()
  await expect.poll(() => isUnread(missed[0] as Message)).toBe(false)
  // Asked a second time on purpose: the line must stay where it is after the message under it has
  // been read.
  await expect(page.getByText('Новые сообщения')).toBeInViewport()
  // At least 11 of the 25 are still unread, so opening the chat did not mark them all.
  expect(missed.filter(isUnread).length).toBeGreaterThan(10)
})

test('the last of few new messages is in sight, and each is marked as read once', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  chat.fill(25, {isRead: true})
  const news = chat.fill(2)
  await chat.open()
  await expect(page.getByText('Новые сообщения')).toBeInViewport()
  await expect.poll(() => news.filter(isUnread)).toHaveLength(0)
  // A ratio of 1 asks for the whole row, not just an edge of it.
  await expect(chat.row(news[1])).toBeInViewport({ratio: 1})

  await chat.expectLive()
  // Four messages 350 ms apart make six new ones in all, and marking one may overlap with the
  // arrival of the next.
  for (let number = 0; number < 4; number++) {
    news.push(...chat.fill(1))
    await page.waitForTimeout(350)
  }
  await expect(chat.row(news.at(-1))).toBeInViewport()
  await app.phone(phone => phone.back())
  await expect(chat.list).toHaveCount(0)
  await expect.poll(() => news.filter(isUnread)).toHaveLength(0)
  // The last of them would go out half a second after the chat has.
  await page.waitForTimeout(1000)
  // One request may carry several ids, so they are joined into one list. Object() turns missing
  // data into an empty object instead of throwing.
  const marked = chat.requests('ChatWidgetMessageShown').flatMap(({data}) => Object(data).shownMessagesIds)
  // Compares order and number too: an id sent twice, or left out, fails here.
  expect(marked).toEqual(news.map(({id}) => id))
})

test('deleted messages hide none of those before them, however many they are', async ({app, stand}) => {
  const chat = new Chat(app, stand)
  const remove = (messages: Message[]) => {
    for (const message of messages) chat.server.remove(message, {isHidden: true})
  }
  const [first] = chat.fill(3, {isRead: true})
  // Messages 4 to 43 are removed here, and 74 and 75 below. That leaves 73 as the newest to show,
  // with a gap of 40 to cross on the way up to the first.
  remove(chat.fill(40, {isRead: true}))
  chat.fill(30, {isRead: true})
  remove(chat.fill(2))
  await chat.open()
  await expect(chat.rowWith('Сообщение 73')).toBeInViewport()
  await chat.scrollUntil(() => expect(chat.row(first)).toBeInViewport(AT_ONCE), -500)
})

test('a picture in a formatted message stays within its bubble', async ({app, stand}) => {
  const chat = new Chat(app, stand)
  const {original} = samplePicture('room', 1)
  // The picture's address needs the stand's url in front, as it stands inside the message's html.
  const message = chat.server.botWrites(chat.record, {
    html: `<div data-type="card l"><p>План</p><img src="${stand.url}${original}"></div>`,
    isRead: true,
  })
  await chat.open()
  const picture = chat.row(message).getByTestId('image-success')
  await expect(picture).toBeVisible()
  // Both boxes are measured together, so that a shift of the layout is less likely to come between
  // them.
  const [bubble, inside] = await Promise.all([
    chat.row(message).getByTestId('message_text_container').boundingBox(),
    picture.boundingBox(),
  ])
  // The width keeps a collapsed picture from passing the two edge checks. A missing box fails as
  // well: without the picture's there is no width, and without the bubble's the right edge would
  // have to be at most 0.
  expect(inside?.width).toBeGreaterThan(200)
  expect(inside?.x).toBeGreaterThanOrEqual(bubble?.x ?? 0)
  expect((inside?.x ?? 0) + (inside?.width ?? 0)).toBeLessThanOrEqual((bubble?.x ?? 0) + (bubble?.width ?? 0))
})

test('more than a screen of messages is read from the first one on, in a new chat and after the app was put away', async ({
  app,
  stand,
  page,
}) => {
  test.slow()
  const chat = new Chat(app, stand)
  // Three things together show reading from the start: the first message is read, it is still in
  // sight, and at least 4 of the others are unread.
  const expectReadFromStart = async (news: Message[]) => {
    await expect.poll(() => isUnread(news[0] as Message), SEVERAL_REQUESTS).toBe(false)
    await expect(chat.row(news[0])).toBeInViewport()
    expect(news.filter(isUnread).length).toBeGreaterThan(3)
  }
  const first = chat.fill(12, {text: HIGH_TEXT})
  await chat.open()
  await chat.expectLive()
  await expectReadFromStart(first)
  // Clears the rest of the first batch, so that only the messages missed in the background are
  // unread in the second half.
  await button(page, 'К новым сообщениям').tap()
  await expect.poll(() => first.filter(isUnread)).toHaveLength(0)

  await app.phone(phone => phone.state('background'))
  // These reach the chat while the app is away, and the list moves to the last of them. On return
  // it has to go back up to the first, or the messages between would be skipped.
  const missed = chat.fill(12, {text: HIGH_TEXT})
  // The list follows them.
  await expect(chat.row(missed.at(-1))).toBeInViewport()
  await app.phone(phone => phone.state('active'))
  await expect(page.getByText('Новые сообщения')).toBeInViewport()
  await expectReadFromStart(missed)
})

test('what a closed chat has missed is read from its first message on too', async ({app, stand, page}) => {
  const chat = new Chat(app, stand)
  const first = chat.fill(3)
  // Closed before it is opened, so the chat has no field to write in from the start; reading must
  // work without one.
  chat.server.update(chat.record, {writable: false})
  await chat.open()
  await chat.expectLive()
  await expect.poll(() => first.filter(isUnread), SEVERAL_REQUESTS).toHaveLength(0)

  await app.phone(phone => phone.state('background'))
  const missed = chat.fill(12, {text: HIGH_TEXT})
  await expect(chat.row(missed.at(-1))).toBeInViewport()
  await app.phone(phone => phone.state('active'))
  await expect(page.getByText('Новые сообщения')).toBeInViewport()
  await expect.poll(() => isUnread(missed[0] as Message)).toBe(false)
  // At least 4 of the 12 high messages remain unread, so the return did not count the whole batch
  // as seen.
  expect(missed.filter(isUnread).length).toBeGreaterThan(3)
})

test('what was missed while the socket was down comes, though one subscription is not answered', async ({
  app,
  stand,
}) => {
  const chat = new Chat(app, stand)
  chat.fill(3, {isRead: true})
  await chat.open()
  await chat.expectLive()
  // Added before the sockets drop, so that it meets the subscriptions made on reconnecting: one of
  // them gets no answer.
  stand.rules.add({name: 'ChatWidgetMessengerMessagesReactions', hold: true})
  stand.dropSockets()
  // With no field listened to, the message below can't come live. Only catching up after the
  // reconnect brings it.
  await expect.poll(stand.listenedFields).toEqual([])
  const missed = chat.clientWrites('Вы ещё свободны?')
  // The long wait leaves room for the app to notice the loss and connect again.
  await expect(chat.row(missed)).toBeVisible({timeout: 25_000})
})

test('where no socket gets through, an open chat asks for news: now and then, after a push and after a message of its own', async ({
  app,
  page,
  stand,
}) => {
  let isBlocked = false
  // The handler decides at each new connection, so the first socket gets through and those opened
  // after isBlocked is set are closed.
  await page.routeWebSocket(/socket\.io/, socket => {
    if (isBlocked) void socket.close()
    else socket.connectToServer()
  })
  await page.clock.install()
  const chat = new Chat(app, stand)
  chat.fill(3, {isRead: true})
  await chat.open()
  await chat.expectLive()
  // Set before the sockets drop; the other way round, a quick reconnect could still get through.
  isBlocked = true
  stand.dropSockets()
  await expect.poll(stand.listenedFields).toEqual([])

  // The message is written before the event, so that a request set off by the event can already
  // find it.
  async function expectNewsAfter(event: () => Promise<unknown>) {
    const news = chat.fill(1)[0]
    await event()
    // Before it would ask without an occasion.
    await expect(chat.row(news)).toBeVisible({timeout: 10_000})
  }
  // The page's clock jumps a minute, which stands for the request that comes now and then without
  // any occasion.
  await expectNewsAfter(() => page.clock.fastForward(60_000))
  await expectNewsAfter(() => app.phone(phone => phone.push({id: '7', title: 'Анна', message: 'Жду ответа'})))
  await expectNewsAfter(() => chat.send('Выезжаю'))

  await app.phone(phone => phone.state('background'))
  const asked = chat.requests(PAGE).length
  await page.clock.fastForward(60_000)
  // A real second, in which a request set off by the jump would show up in the journal. The count
  // must not grow while the app is in the background.
  await page.waitForTimeout(1000)
  expect(chat.requests(PAGE)).toHaveLength(asked)
})

test("a text and an album leave, and the client's answer, reaction and reading come live", async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  await chat.open()
  await expect(page.getByText('Напишите первое сообщение')).toBeVisible()
  await chat.expectLive()
  // The spaces around the text must not be sent: the record further down has it without them.
  await chat.send('  Буду в пять ')
  await expect(chat.rowWith('Буду в пять').getByTestId('message_check')).toBeVisible()
  await expect(chat.input).toHaveValue('')

  // Both have one name, as photos from two folders may.
  const photos = [1, 2].map(variant => ({
    uri: stand.url + samplePicture('room', variant).original,
    name: 'room.jpg',
  }))
  // Sets what the gallery will hand over, so it has to come before the tap that opens the gallery.
  await app.phone((phone, picked) => phone.pick(picked), photos)
  await page.getByTestId('input_actions').tap()
  await page.getByTestId('gallery_button').tap()
  await expect(page.getByTestId('uiAttachFilesPreview')).toHaveCount(2)
  await chat.send('Мои работы')
  await expect(chat.rowWith('Мои работы').getByTestId('message_check')).toBeVisible()
  await expect(chat.rowWith('Мои работы').getByTestId('message_picture')).toHaveCount(2)
  expect(said(chat).map(({text, pictures}) => [text, pictures.length])).toEqual([
    ['Буду в пять', 0],
    ['Мои работы', 2],
  ])

  // From here on the client acts while the chat is open: he reads, reacts to both messages and
  // answers, and nothing is loaded again by hand.
  chat.server.read(chat.record, chat.record.partner)
  for (const message of said(chat)) chat.server.react(message, chat.record.partner, 'REACTION_TYPE_FIRE')
  const answer = chat.clientWrites('Адрес:\nЛесная, 5 & 7\nhttps://maps.example/5')
  // The inner text keeps line breaks, so this shows that the address stands on lines of its own
  // and that the & comes out as it was written.
  await expect(chat.row(answer)).toContainText(/Адрес:\nЛесная, 5 & 7\nhttps/, {useInnerText: true})
  await expect(page.getByTestId('message_double_check')).toHaveCount(2)
  await expect(page.getByRole('img', {name: '🔥'})).toHaveCount(2)
  await expect.poll(() => isUnread(answer)).toBe(false)
  // Two messages of one's own and the answer: live changes must update their rows, not add new
  // ones.
  await expect(chat.rows).toHaveCount(3)
})

test('a message that did not leave says so, also after a restart, and is sent again once', async ({
  app,
  stand,
  page,
}) => {
  test.slow()
  const chat = new Chat(app, stand)
  chat.fill(2, {isRead: true})
  await chat.open()
  await expect(chat.rows).toHaveCount(2)
  // Without network its sign could not be fetched any more.
  await expect.poll(() => chat.requests('/uikit/icons/24/alertCircle.png')).toHaveLength(1)
  stand.rules.add({name: SEND, status: 500})
  await chat.send('Выезжаю')
  await app.expectToast('Не удалось отправить сообщение')
  await expect(chat.rowWith('Выезжаю').getByTestId('message_failed')).toBeVisible()

  stand.rules.clear()
  await chat.input.fill('Черновик')
  await app.phone(phone => phone.state('background'))
  // The draft has to be in storage before the app opens anew, or the restart would lose it.
  await expect.poll(() => app.stored('chat-widget-rn-inputText')).toContain('Черновик')
  // Keeps the list of chats from arriving, which leaves the reopened chat without its user until
  // the release.
  stand.rules.add({name: 'ChatWidgetMessengerChats', kind: 'graphql', hold: true})
  await chat.open()
  // The chat doesn't know its user yet, so this press must leave the draft alone.
  await page.getByTestId('submit_button').tap()
  // The rule goes first, so that later requests aren't held; then the one that waits is let go.
  stand.rules.clear()
  stand.rules.release()
  // The two old messages and the failed one, which was brought back from storage.
  await expect(chat.rows).toHaveCount(3)
  await expect(chat.input).toHaveValue('Черновик')
  await chat.hold(chat.rowWith('Выезжаю'))
  // A list of texts checks number and order as well, so a message that did not leave offers
  // nothing beyond these three.
  await expect(page.getByRole('menuitem')).toHaveText([
    'Копировать текст',
    'Отправить снова',
    'Отменить отправку',
  ])
  await expect(button(page, 'Все реакции')).toBeHidden()
  await page.getByRole('menuitem', {name: 'Отправить снова'}).tap()
  await expect(chat.rowWith('Выезжаю').getByTestId('message_check')).toBeVisible()
  // Still three: the message sent again takes the place of the failed one. The record below shows
  // that the server got it once.
  await expect(chat.rows).toHaveCount(3)
  expect(said(chat).map(({text}) => text)).toEqual(['Выезжаю'])
})

test('a photo that did not leave is gone after a restart, and its bubble says so', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  await chat.open()
  // A photo leaves by a request of its own name, so the rule for plain texts would not stop it.
  stand.rules.add({name: 'ChatWidgetSendMessageOFile', status: 500})
  const photo = {uri: stand.url + samplePicture('room', 1).original, name: 'room.jpg'}
  await app.phone((phone, picked) => phone.pick([picked]), photo)
  await page.getByTestId('input_actions').tap()
  await page.getByTestId('gallery_button').tap()
  await page.getByTestId('submit_button').tap()
  await expect(page.getByTestId('message_failed')).toBeVisible()

  // After the restart the bubble can't show the photo, so a text stands in its place, and the menu
  // offers only to cancel, not to send again.
  await chat.open()
  await chat.hold(chat.rowWith('Не удалось отправить фото'))
  await expect(page.getByRole('menuitem')).toHaveText(['Отменить отправку'])
})

test('a full phone keeps what did not leave, and one unreadable record does not keep the chat from opening', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  chat.fill(2, {isRead: true})
  // A stored failed message with no author, kept under this chat's id, so that the chat meets it
  // on opening.
  const unreadable = JSON.stringify({[chat.record.id]: [{$key: '1', text: 'Без автора'}]})
  await page.addInitScript(
    record => localStorage.setItem('chat-widget-rn-failedMessages', record),
    unreadable,
  )
  await chat.open()
  await expect(chat.rows).toHaveCount(2)
  await page.evaluate(() => {
    // Fills the storage by halving sizes and ignoring those that don't fit. With room for
    // 5,000,000 characters, keys left aside, 8,388,608 fails, 4,194,304 fits and leaves 805,696,
    // then 524,288 fits, and so on down to 1, until next to nothing can be stored.
    for (let size = 2 ** 23; size >= 1; size /= 2) {
      try {
        localStorage.setItem(`photo ${size}`, 'x'.repeat(size))
      } catch {}
    }
  })

  stand.rules.add({name: SEND, status: 500})
  await chat.send('Выезжаю')
  await app.expectToast('Не удалось отправить сообщение')
  await chat.input.fill('Буду в пять')
  // Leaves the chat without a restart. The storage is full, so the failed message and the draft
  // must come through without room for new records.
  await app.phone(phone => phone.back())
  await expect(chat.input).toHaveCount(0)
  await chat.goTo()
  await expect(chat.rowWith('Выезжаю').getByTestId('message_failed')).toBeVisible()
  await expect(chat.input).toHaveValue('Буду в пять')
})

test('a second message leaves as soon as its button is back, and what is being typed stays in sight', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  await chat.open()
  await chat.expectLive()
  await chat.input.tap()
  await page.keyboard.type('Да')
  // The point is taken while the button shows, since the button goes away with the text and both
  // taps aim at the same place.
  const send = await middleOf(page.getByTestId('submit_button'))
  // The callback's steps belong between the taps: the first has emptied the field, and new text
  // has brought the button back for the second.
  await tapTwice(page, send, 400, async () => {
    await expect(chat.input).toHaveValue('')
    await page.keyboard.type('Еду')
    await expect(page.getByTestId('submit_button')).toBeVisible()
  })
  await expect.poll(() => said(chat).map(({text}) => text)).toEqual(['Да', 'Еду'])

  for (let line = 1; line < 8; line++) {
    await page.keyboard.type(`Строка ${line}`)
    await page.keyboard.press('Enter')
  }
  await page.keyboard.type('Последняя')
  // The height of the text hidden below the field's visible part: 300 high, scrolled by 180, with
  // 120 in view leaves 0. Less than 2 allows for rounding.
  const belowText = await chat.input.evaluate(
    field => field.scrollHeight - field.scrollTop - field.clientHeight,
  )
  expect(belowText).toBeLessThan(2)
})

test('a message that fails after its chat was left says so on the next screen', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  await chat.open()
  await expect(page.getByText('Напишите первое сообщение')).toBeVisible()
  // Held and failing at once: the request waits until the release and only then gets its 500.
  stand.rules.add({name: SEND, hold: true, status: 500})
  await chat.send('Выезжаю')
  // The request has to be under way before the chat is left, or nothing would be there to fail
  // afterwards.
  await expect.poll(() => chat.requests(SEND)).toHaveLength(1)
  await app.phone(phone => phone.back())
  await expect(chat.input).toHaveCount(0)
  stand.rules.release()
  await app.expectToast('Не удалось отправить сообщение')
})

test('a message that meets an ended session leads to the login, with no failure told over it', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  await chat.open()
  await expect(page.getByText('Напишите первое сообщение')).toBeVisible()
  await chat.input.fill('Выезжаю')
  // The session ends after the text is typed, so that it is the sending that runs into it.
  stand.use(createAccounts).endSessions(SAMPLE_ACCOUNTS.marina.id)
  await page.getByTestId('submit_button').tap()
  await app.expectRoute('onboarding')
  await expect(page.getByText('Не удалось отправить сообщение')).toBeHidden()
  // Though no failure is told, the text is kept among the failed messages and so isn't lost with
  // the session.
  expect(await app.stored('chat-widget-rn-failedMessages')).toContain('Выезжаю')
})

test('the long-press menu answers, reacts, edits and, after a question, deletes', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  const question = chat.clientWrites({text: 'Когда вам удобно?', isRead: true})
  await chat.open()

  await chat.choose(chat.row(question), 'Ответить')
  await expect(page.getByText(/^В ответ /)).toBeVisible()
  await chat.send('Завтра')
  await expect.poll(() => said(chat).map(({replyToId}) => replyToId)).toEqual([question.id])
  const reply = chat.row(said(chat)[0])
  await expect(reply.getByTestId('message_summary')).toHaveText('Когда вам удобно?')

  await chat.hold(chat.row(question))
  // Opens the full set, because the menu itself need not show the wanted reaction.
  await button(page, 'Все реакции').tap()
  await button(page, '🙂').tap()
  await expect.poll(() => question.reactions.map(({type}) => type)).toEqual(['REACTION_TYPE_SMILE'])
  await page.getByTestId('message_reactions').tap()
  await button(page, 'Удалить').tap()
  await expect.poll(() => question.reactions).toHaveLength(0)

  await chat.choose(reply, 'Редактировать')
  await expect(chat.input).toHaveValue('Завтра')
  await chat.send('Завтра в пять')
  // The label follows the text without a space, because the check reads the joined text of the
  // row's elements.
  await expect(reply).toContainText('Завтра в пятьизменено')

  await chat.choose(reply, 'Удалить')
  await page.getByTestId('confirm_dialog_no').tap()
  // Asks a second time before counting, so a request wrongly sent after the first "no" has had
  // time to show.
  await chat.choose(reply, 'Удалить')
  expect(chat.requests('ChatWidgetDeleteMessage')).toHaveLength(0)
  await page.getByTestId('confirm_dialog_yes').tap()
  await expect(reply).toContainText('Сообщение удалено')
  // The record keeps the text and is only flagged as deleted, so the row stays and says so instead
  // of vanishing.
  await expect
    .poll(() => said(chat).map(({text, isDeleted}) => [text, isDeleted]))
    .toEqual([['Завтра в пять', true]])
})

test('a draft waits beneath an edit, and an edit that the server turns down comes back', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  const question = chat.clientWrites({text: 'Когда вам удобно?', isRead: true})
  const reply = chat.server.specialistWrites(chat.record, {text: 'Завтра'})
  await chat.open()
  await chat.input.fill('Захвачу инструмент')

  await chat.choose(chat.row(reply), 'Редактировать')
  await expect(chat.input).toHaveValue('Завтра')
  // Turns down one edit only, so the second attempt below goes through without removing the rule.
  stand.rules.add({name: 'ChatWidgetEditMessage', status: 500, times: 1})
  await chat.send('Завтра в пять')
  await app.expectToast('Не удалось отредактировать сообщение')
  await expect(page.getByText('Редактирование')).toBeVisible()
  await expect(chat.input).toHaveValue('Завтра в пять')

  // Starting an answer ends the edit, and the draft that lay beneath it returns to the field.
  await chat.choose(chat.row(question), 'Ответить')
  await expect(chat.input).toHaveValue('Захвачу инструмент')
  await chat.choose(chat.row(reply), 'Редактировать')
  // Nothing is typed before this press: the edit that was turned down must be back in the field by
  // itself, since the record ends up with its text.
  await page.getByTestId('submit_button').tap()
  await expect(chat.row(reply)).toContainText('Завтра в пять')
  await expect(chat.input).toHaveValue('Захвачу инструмент')
  await expect.poll(() => reply.text).toBe('Завтра в пять')
})

test('photos and an edit that were begun are still there after a look at another chat, and go out alone', async ({
  app,
  stand,
  page,
}) => {
  const [chat, other] = [new Chat(app, stand), new Chat(app, stand)]
  const reply = chat.server.specialistWrites(chat.record, {text: 'Завтра'})
  // Goes to the other chat and back. Waiting for the reply's row to vanish and return makes sure
  // that each switch is complete before the test goes on.
  const lookAtOther = async () => {
    for (const shown of [other, chat]) {
      await shown.goTo()
      await expect(shown.row(reply)).toHaveCount(shown === chat ? 1 : 0)
    }
  }
  await chat.open()
  await chat.choose(chat.row(reply), 'Редактировать')
  await chat.input.fill('Завтра в пять')
  await lookAtOther()
  // Choosing to edit again must bring the text already begun, not the message's old one.
  await chat.choose(chat.row(reply), 'Редактировать')
  await expect(chat.input).toHaveValue('Завтра в пять')
  await page.getByTestId('submit_button').tap()
  await expect.poll(() => reply.text).toBe('Завтра в пять')

  const photo = {uri: stand.url + samplePicture('room', 1).original, name: 'room.jpg'}
  await app.phone((phone, picked) => phone.pick([picked]), photo)
  await page.getByTestId('input_actions').tap()
  await page.getByTestId('gallery_button').tap()
  await expect(page.getByTestId('uiAttachFilesPreview')).toHaveCount(1)
  await lookAtOther()
  await expect(page.getByTestId('uiAttachFilesPreview')).toHaveCount(1)

  // A phone takes a while to measure large photos.
  const measure = await page.evaluateHandle(() => {
    // Every photo reports a width of 0 until the returned function puts the real getter back. The
    // replacement has to be configurable, or it could not be undone.
    const width = Object.getOwnPropertyDescriptor(HTMLImageElement.prototype, 'naturalWidth')
    Object.defineProperty(HTMLImageElement.prototype, 'naturalWidth', {get: () => 0, configurable: true})
    return () => width && Object.defineProperty(HTMLImageElement.prototype, 'naturalWidth', width)
  })
  await chat.send('Мои работы')
  // Typed while the photo is still waiting to be measured: this text belongs to the next message
  // and must neither go out with the album nor be wiped when that leaves.
  await chat.input.fill('Подойдёт?')
  await measure.evaluate(run => run())
  await expect
    .poll(() => said(chat).map(({text, pictures}) => [text, pictures.length]))
    .toContainEqual(['Мои работы', 1])
  await expect(chat.input).toHaveValue('Подойдёт?')
  await expect(page.getByTestId('uiAttachFilesPreview')).toHaveCount(0)
})

test('a history that failed to load is an error and no empty chat, and a closed chat takes no text', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  chat.fill(3, {isRead: true})
  // Fails the history itself, so the screen must tell an error apart from a chat that has no
  // messages.
  stand.rules.add({name: PAGE, status: 500})
  await chat.open()
  await expect(page.getByText('У нас что-то сломалось')).toBeVisible(SEVERAL_REQUESTS)
  await expect(chat.input).toBeHidden()

  stand.rules.clear()
  chat.server.update(chat.record, {writable: false})
  await button(page, 'Попробовать ещё раз').tap()
  // Newest first, with the notice of closing above all. The list of patterns also demands exactly
  // four rows.
  await expect(chat.rows).toHaveText([/^Чат закрыт$/, /Сообщение 3/, /Сообщение 2/, /Сообщение 1/])
  await expect(chat.input).toBeHidden()
})

test('a newer page that failed is asked for again only at the newest end of the list', async ({
  app,
  stand,
  page,
}) => {
  test.slow()
  const chat = new Chat(app, stand)
  const unread = chat.fill(45, {text: 'Длинное сообщение, которое занимает в чате две строки'})
  // The page that follows the 30th unread message. The rule matches its parameters, so the first
  // page still loads and only this one fails.
  const newerPage = {first: 30, messageId: unread[29]?.id}
  // The quotes around the id keep it from matching as part of a longer one.
  const tries = () =>
    chat.requests(PAGE).filter(({data}) => JSON.stringify(data).includes(`"${newerPage.messageId}"`))
  stand.rules.add({name: PAGE, match: {pageParam: newerPage}, status: 500})
  await chat.open()
  await app.expectToast('Не удалось загрузить чат')
  // Counted once the failure is on screen. Waiting for the notice to go gives the app time to ask
  // again, which it must not do away from the end of the list.
  const failedTries = tries().length
  await expect(page.getByText(/^Не удалось загрузить чат/)).toBeHidden()
  expect(tries()).toHaveLength(failedTries)

  stand.rules.clear()
  // Reaching the last message needs the failed page, so arriving at the newest end must have asked
  // for it again.
  await chat.scrollUntil(() => expect(chat.row(unread.at(-1))).toBeInViewport(AT_ONCE), 500)
})

test('a message that comes before the first page does not take the unread line', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  chat.fill(2, {isRead: true})
  chat.fill(2)
  // Holds the first page, so that message 5 comes over the socket before messages 1 to 4 are
  // loaded.
  stand.rules.add({name: PAGE, hold: true})
  await chat.open()
  await chat.expectLive()
  chat.fill(1)
  // The socket keeps its order: when this shows, the message has come too.
  chat.server.type(chat.record, chat.record.partner)
  await expect(page.getByText('Печатает...')).toBeVisible()

  stand.rules.clear()
  stand.rules.release()
  // The text runs from newest to oldest, so a line after 3 and before 2 stands over the first
  // unread message, not over the fifth that came early. The [\d:]+ takes in the time shown with
  // message 3.
  await expect(chat.list).toContainText(/Сообщение 5.*Сообщение 3[\d:]+Новые сообщения.*Сообщение 2/)
})

test('a quote leads to its message, however many days lie between', async ({app, stand}) => {
  const chat = new Chat(app, stand)
  // One message a day: day 0 lies 25 days back and day 24 one day back. The quoted one is the
  // oldest, with the most dates between it and the reply.
  const [quoted] = Array.from({length: 25}, (_, day) =>
    chat.clientWrites({text: `День ${day}`, at: Date.now() - (25 - day) * MILLISECONDS_IN_DAY, isRead: true}),
  )
  const reply = chat.server.specialistWrites(chat.record, {text: 'Помню', replyToId: quoted?.id})
  await chat.open()
  await chat.row(reply).getByTestId('message_summary').tap()
  await expect(chat.row(quoted)).toBeInViewport({ratio: 1})
})

test("the bot's buttons run one at a time and work again after a failure; its links and routes work", async ({
  app,
  stand,
  page,
}) => {
  const ACTION = 'ChatWidgetCallMessageAction'
  const chat = new Chat(app, stand)
  chat.server.botWrites(chat.record, {
    html: '<p>Клиент ждёт ответа. <a data-action-id="call">Позвонить</a></p>',
    actions: [{_id: 'call', type: 'call', phone: '+79995550102'}],
    buttons: [
      {
        _id: 'yes',
        type: 'api',
        label: 'Приду',
        // What the server answers to the press: the button comes back with a new label.
        run: () => ({action: {_id: 'yes', type: 'api', label: 'Ждём вас'}}),
      },
      {_id: 'no', type: 'api', label: 'Не смогу'},
    ],
    routes: [{_id: 'operator', type: 'route', label: 'Позвать оператора'}],
  })
  await chat.open()

  // The first press is held and then fails; with times at 1, the second gets a real answer.
  stand.rules.add({name: ACTION, hold: true, status: 500, times: 1})
  await button(page, 'Приду').tap()
  // Checked while the first request still waits, as a second button must not start another action
  // meanwhile.
  await expect(button(page, 'Не смогу')).toBeDisabled()
  await expect.poll(() => chat.requests(ACTION)).toHaveLength(1)
  stand.rules.release()
  await expect(button(page, 'Не смогу')).toBeEnabled()
  await expect(async () => {
    // The kit's button ignores a press that follows the last one closely.
    await button(page, 'Приду').tap()
    await expect.poll(() => chat.requests(ACTION), {timeout: 1000}).toHaveLength(2)
  }).toPass()
  await expect(button(page, 'Ждём вас')).toBeVisible()

  await button(page, 'Позвать оператора').tap()
  await expect(chat.rowWith('Передали ваш вопрос оператору')).toBeVisible()
  // The offer disappears once it has been taken, so it can't be chosen twice.
  await expect(button(page, 'Позвать оператора')).toBeHidden()

  // The action's request is lost this time, and the call must start all the same.
  stand.rules.add({name: ACTION, drop: 'before'})
  await chat.list.getByText('Позвонить').tap()
  await expect
    .poll(() => app.phone(phone => JSON.stringify(phone.calls('links'))))
    .toContain('tel:+79995550102')
})
