/*
 * Opens the app in a viewport of 360 by 560 and checks that what a user needs stays clear of the
 * system bar, the keyboard and the top inset. Positions are mostly taken with roomBelow, the
 * distance from an element's lower edge to the bottom of the screen, and expectScrollsAbove turns
 * the wheel until that distance passes a given edge. Two tables pair a way to open a place with a
 * text to look for, and a loop makes one test of each entry. Where letters are enlarged, the app
 * is opened once before, and the place under test is opened after.
 */
import type {Locator} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {appLink} from '~/stand/appLink'
import {createOrders} from '~/stand/domains/board/createOrders'
import {createChats} from '~/stand/domains/chats/createChats'
import {addressMap, element, field, title} from '~/stand/domains/forms/elements'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {createOffers} from '~/stand/domains/orderOffers/createOffers'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {BidForm} from './BidForm'
import {Chat} from './Chat'
import {Form} from './Form'
import {middleOf} from './gestures'
import {OrderCard} from './OrderCard'
import {expect, test} from './test'

/**
 * Serves both as the viewport and as the base of the sums in roomBelow, so the two can't drift
 * apart.
 */
const SCREEN = {width: 360, height: 560}
/**
 * Counted from the bottom of the screen, like KEYBOARD, so both compare directly with what
 * roomBelow returns.
 */
const SYSTEM_BAR = 48
const KEYBOARD = 260

test.use({viewport: SCREEN, screen: SCREEN})

/** How far it ends above the bottom edge. */
async function roomBelow(element: Locator) {
  const box = await element.boundingBox()
  // An element at y 400 that is 60 high leaves 560 - 400 - 60 = 100. Without a box the result is
  // NaN, which fails every comparison made here, where a zero could pass for a real position.
  return box ? SCREEN.height - box.y - box.height : Number.NaN
}

/** By the wheel: a tap or a hover would scroll by itself, also what no finger can. */
async function expectScrollsAbove(edge: number, element: Locator) {
  const {mouse} = element.page()
  // The wheel call returns before the scrolling is done, so a single measurement could come too
  // early. Each further pass scrolls again and measures anew, for ten seconds at most.
  await expect(async () => {
    // The wheel acts on what lies under the pointer, so the part that is to scroll must cover the
    // middle of the screen.
    await mouse.move(SCREEN.width / 2, SCREEN.height / 2)
    await mouse.wheel(0, SCREEN.height)
    expect(await roomBelow(element)).toBeGreaterThan(edge)
  }).toPass({timeout: 10_000})
}

test('the tariffs of an order scroll where they are higher than the screen, and their button stays in reach', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  await app.open()
  await app.phone(phone => phone.textSize(1.3))
  await card.start('tariffs')
  await card.screen.getByText('Написать клиенту').tap()
  const proceed = app.page.getByTestId('tariffs_continue_button')
  // Waits until the button rests exactly on the system bar. The single measurements below rely on
  // it no longer moving.
  await expect.poll(() => roomBelow(proceed)).toBe(SYSTEM_BAR)
  const lastOfTariffs = app.page.getByText('Оплатить заказы')
  // The button's upper edge, counted from the bottom: a height of 52 would give 48 + 52 = 100. A
  // missing box gives NaN and fails the next check.
  const topOfButton = SYSTEM_BAR + ((await proceed.boundingBox())?.height ?? Number.NaN)
  // The last tariff has to start out lower than the button's upper edge, or the scrolling after it
  // would prove nothing.
  expect(await roomBelow(lastOfTariffs)).toBeLessThan(topOfButton)
  await expectScrollsAbove(topOfButton, lastOfTariffs)
})

test('the bid’s button stands close above the keyboard, and the choice of units closes that', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.price.tap()
  await app.phone((phone, height) => phone.keyboard(height), KEYBOARD)
  await form.price.fill('1500')
  // Together with the next check this leaves a band: the button must end between 260 and 280 above
  // the bottom of the screen.
  await expect.poll(() => roomBelow(form.button)).toBeLessThan(KEYBOARD + 20)
  expect(await roomBelow(form.button)).toBeGreaterThan(KEYBOARD)
  expect(await roomBelow(form.price)).toBeGreaterThan(KEYBOARD)

  await form.screen.getByTestId('price_unit').tap()
  // The loss of focus is the sign that the keyboard goes. The test itself doesn't lower it, and
  // the button must then sink beneath the keyboard's former edge.
  await expect(form.price).not.toBeFocused()
  await expect.poll(() => roomBelow(form.button)).toBeLessThan(KEYBOARD)
  await expect.poll(() => roomBelow(app.page.getByText('за усл.', {exact: true}))).toBeGreaterThan(SYSTEM_BAR)
})

test('on a low map the way to the phone’s position leaves the zoom free', async ({app, page, stand}) => {
  await app.open()
  await app.phone(phone => phone.textSize(1.3))
  const elements = [addressMap('home', [title('Откуда вы выезжаете?')])]
  await new Form(app, stand).start([{id: 'first', elements}], {asPage: true})
  const position = page.getByLabel('Где я')
  await expect(position).toBeVisible()
  const height = (await position.boundingBox())?.height ?? Number.NaN
  // The right side is the upper edge of the position button, counted from the bottom. If that
  // button ends at 100 and is 48 high, the zoom button must end above 148, so the two can't
  // overlap.
  expect(await roomBelow(page.getByLabel('Отдалить'))).toBeGreaterThan((await roomBelow(position)) + height)
})

test('a search that finds nothing says so above the keyboard', async ({app, page, stand}) => {
  await app.open()
  await app.phone(phone => phone.textSize(1.3))
  const elements = [field('SuggestWithTags', 'tags', {suggestionType: 'SPECIALIZATION'})]
  await new Form(app, stand).start([{id: 'first', elements}])
  await page.getByTestId('keform_suggest_opener').tap()
  await app.phone((phone, height) => phone.keyboard(height), KEYBOARD)
  await page.keyboard.type('йцукен')
  // A ratio of 1 asks for the whole text, so a line that is partly cut off fails.
  await expect(page.getByText('Ничего не нашлось')).toBeInViewport({ratio: 1})
})

test('two places of a search stay in sight, and the buttons under them only where there is room for both', async ({
  app,
  page,
}) => {
  await app.open()
  await app.phone(phone => phone.textSize(1.3))
  await app.open({as: 'marina'})
  await page.getByTestId('profile_tab').tap()
  await page.getByTestId('atClient_header').tap()
  await page.getByTestId('list_modal_input').fill('а')
  // Pairs of a keyboard height and the number of save buttons expected with it. A keyboard of 100
  // leaves 460 of the screen and the button stays; one of 180 leaves 380 and the button must be
  // gone from the page, not merely covered.
  for (const [keyboard, buttons] of [
    [100, 1],
    [180, 0],
  ] as const) {
    await app.phone((phone, height) => phone.keyboard(height), keyboard)
    await expect(page.getByText('Сохранить')).toHaveCount(buttons)
    // Counting starts at zero, so this is the second place. It must be wholly in sight at both
    // heights.
    await expect(page.getByTestId('suggested_geo_place_name').nth(1)).toBeInViewport({ratio: 1})
  }
})

/**
 * The key ends the test's title, open brings up the sheet, and last is a text near its end that
 * has to scroll clear of the system bar.
 */
const LOW_SHEETS = {
  'what a newcomer reads after a bid': {
    last: 'Понятно',
    async open(app: App, stand: Stand) {
      const chats = stand.use(createChats)
      const {polina} = SAMPLE_ACCOUNTS
      const orders = stand.use(createOrders).all()
      // Takes an order for which polina has no chat yet, so that the chat opened next is a new
      // one.
      const orderId = String(orders.find(({id}) => !chats.orderChat(polina, id))?.id)
      chats.openOrderChat(polina, orderId)
      await app.open({as: 'polina'})
      await app.expectRoute('OrdersBoard')
      await app.phone(
        (phone, orderId) => phone.app.navigation.goTo('chat', {orderId, needOpenModalInChat: true}),
        orderId,
      )
    },
  },
  'the rules of the game': {
    last: 'Подробные условия',
    async open(app: App) {
      await app.open({as: 'marina', with: {link: 'kedesk-react-app://zelko/game25'}})
      await app.page.getByText('Попробовать').tap()
      await app.page.getByTestId('game25_help').tap()
    },
  },
}

for (const [name, {open, last}] of Object.entries(LOW_SHEETS)) {
  test(`with larger letters, the end of a sheet comes out above the system bar: ${name}`, async ({
    app,
    page,
    stand,
  }) => {
    await app.open()
    await app.phone(phone => phone.textSize(1.3))
    // The entry opens the app again, as its own account, and the text size set before has to
    // outlast that.
    await open(app, stand)
    const end = page.getByText(last).last()
    // The sheet must be there before the wheel turns, or the screen beneath would get the
    // scrolling.
    await expect(end).toBeVisible()
    await expectScrollsAbove(SYSTEM_BAR, end)
  })
}

/**
 * Here words is the complete text of one element, since it is looked up as an exact match.
 */
const NARROW_PLACES = {
  'the day of an offer': {
    words: '08.03.2030',
    async open(app: App, stand: Stand) {
      const orderId = orderIdOf('safeDeal')
      const details = {START_DATE: '2030-03-08', START_TIME: '14:00', PRICE: '3500'}
      stand.use(createOffers).send(SAMPLE_ACCOUNTS.marina.id, orderId, details)
      await app.open({as: 'marina', with: {link: appLink('order', {sub2: orderId})}})
      await app.page.getByTestId('order_offer_widget_header').tap()
      await app.page.getByTestId('offer_sheet').getByText('Изменить').tap()
    },
  },
  'the verdict on a photo': {
    words: 'Подходит',
    async open(app: App, stand: Stand) {
      const form = new Form(app, stand)
      await form.start([{id: 'first', elements: [element('RegistrationAvatar')]}])
      await form.button('Прикрепить фото').tap()
    },
  },
  'the title of an album': {
    words: 'Геометрия',
    async open(app: App) {
      await app.open({as: 'marina'})
      await app.page.getByTestId('profile_tab').tap()
    },
  },
  'the badge of a similar order': {
    words: 'Хорошие отзывы о клиенте',
    async open(app: App, stand: Stand) {
      const badge = {id: '5', imageKey: 'GREEN_STAR', label: 'Хорошие отзывы о клиенте'}
      // Every order gets the badge before the card opens, so it doesn't matter which ones are
      // shown as similar.
      for (const order of stand.use(createOrders).all()) order.badges = [badge]
      await new OrderCard(app, stand).start('exactPrice')
    },
  },
}

/** Those that go on in the next line. */
const brokenWords = (element: Locator) =>
  element.evaluate(({firstChild}) => {
    // Only the first child is looked at, so the element must begin with a plain text node that
    // holds all its words.
    const text = firstChild as Text
    const range = new Range()
    // Splits at white space only: a line may wrap between words, but a date such as 08.03.2030
    // counts as one word and must stay whole.
    return [...text.data.matchAll(/\S+/g)].flatMap(({index, 0: word}) => {
      // In «Хорошие отзывы о клиенте» the second word starts at 8 and has 6 letters, so its range
      // runs from 8 to 14.
      range.setStart(text, index)
      range.setEnd(text, index + word.length)
      // A range that runs over two lines has a rectangle on each, so more than one means a broken
      // word.
      return range.getClientRects().length > 1 ? word : []
    })
  })

for (const [name, {words, open}] of Object.entries(NARROW_PLACES)) {
  test(`with larger letters, words are neither broken nor cut: ${name}`, async ({app, page, stand}) => {
    await app.open()
    await app.phone(phone => phone.textSize(1.3))
    await open(app, stand)
    const text = page.getByText(words, {exact: true}).last()
    await text.scrollIntoViewIfNeeded()
    // Being clipped by a container lowers the ratio too, so this finds words that are cut, and the
    // next check those that are broken.
    await expect(text).toBeInViewport({ratio: 1})
    expect(await brokenWords(text)).toEqual([])
  })
}

test('what stands under the field for a code scrolls above the keyboard, down to the way out for a lost phone', async ({
  app,
  page,
}) => {
  await app.open({as: 'marina', with: {link: 'kedesk-react-app://zelko/profile_info'}})
  await app.expectRoute('profileInfoScreen')
  await app.phone(phone => phone.app.navigation.goTo('ProfileSuspendAndDeleteFlowScreen'))
  for (const choice of ['Удалить навсегда', 'Дорогие отклики']) {
    await page.getByText(choice).tap()
    // The button of an earlier step may still be mounted, so the last one is pressed.
    await page.getByTestId('confirm_button').last().tap()
  }
  await page.getByText('Удалить анкету').last().tap()
  await page.getByTestId('sms_pin_input').tap()
  await app.phone((phone, height) => phone.keyboard(height), KEYBOARD)

  await expectScrollsAbove(KEYBOARD, page.getByText('Потерял доступ к этому телефону'))
})

test('lifting the finger chooses nothing from a menu that has closed the keyboard', async ({
  app,
  stand,
  page,
}) => {
  const chat = new Chat(app, stand)
  chat.clientWrites({text: 'Когда вам удобно?', isRead: true})
  const reply = chat.server.specialistWrites(chat.record, {text: 'Завтра'})
  await chat.open()
  await chat.input.tap()
  // So high that the reactions come to lie where the message was.
  const keyboard = 220
  await app.phone((phone, height) => phone.keyboard(height), keyboard)
  // The row has to have moved above the keyboard before it is pressed.
  await expect.poll(() => roomBelow(chat.row(reply))).toBeGreaterThan(keyboard)
  await chat.choose(chat.row(reply), 'Ответить')
  // Shows that the menu's choice was taken. Without it, the absence of reactions could also mean
  // that nothing was pressed.
  await expect(page.getByText(/^В ответ /)).toBeVisible()
  expect(reply.reactions).toHaveLength(0)
})

test('under a high status bar the way back from the map stays free above its open list', async ({
  app,
  page,
}) => {
  await app.open({as: 'polina'})
  await app.phone(phone => phone.insets({top: 44}))
  // Opened a second time so that the app starts with the higher inset already in place.
  await app.open({as: 'polina'})
  await app.expectRoute('OrdersBoard')
  await app.phone(phone => phone.app.navigation.goTo('ordersMapScreen'))
  await page.getByTestId('snippets_count_button').tap()

  // Turns the distance from the bottom back into one from the top: a button at y 52 that is 40
  // high has 468 below it, and 560 - 468 = 92.
  const toggleEnd = SCREEN.height - (await roomBelow(page.getByTestId('close_map_button')))
  const topOfSheet = () =>
    page.getByTestId('orders_list_on_map_view').evaluate(list => {
      let sheet: Element | null = list
      // The test id sits on the list, not on the sheet around it, so this climbs to the first
      // ancestor with the sheet's rounded corner. If there is none the result is undefined, which
      // can't pass the checks below.
      while (sheet && getComputedStyle(sheet).borderTopLeftRadius !== '16px') sheet = sheet.parentElement
      return sheet?.getBoundingClientRect().top
    })
  await expect.poll(topOfSheet).toBeLessThan(SCREEN.height / 2)
  // Only waits until the list has come to rest.
  await middleOf(page.getByTestId('orders_list_on_map_view'))
  // The sheet may touch the button's lower edge but not cover any of it.
  expect(await topOfSheet()).toBeGreaterThanOrEqual(toggleEnd)
})
