/*
 * Leads one specialist through her first day on one phone, from registration to logout, and then
 * signs in another to see that nothing of the first is left. The steps share a page and build on
 * each other: the chat comes from the bid, and the draft left in the chat is looked for at the
 * very end. Money is checked against the ledger of the stand after the steps that move it. Errors
 * thrown in the page are gathered all day and must be none.
 */
import type {Page} from '@playwright/test'
import {createBids} from '~/stand/domains/bids/createBids'
import {createChats} from '~/stand/domains/chats/createChats'
import {createForms} from '~/stand/domains/forms/createForms'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {createLedger} from '~/stand/ledger/createLedger'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {BidForm} from './BidForm'
import {Form} from './Form'
import {drag} from './gestures'
import {Login} from './Login'
import {expect, test} from './test'
import {pressAgain, sent} from './writes'

/**
 * The snippet is found by this id and the opened card is compared with the title below, so the two
 * must belong to the same order.
 */
const ORDER_ID = orderIdOf('safeDeal')
const ORDER_TITLE = 'Python для школьника, шесть занятий'
const SPECIALTY = 'Репетитор по информатике'
/**
 * This text stays in the input and the next one fails to be sent. They are different ways for
 * words to remain on the phone, and the last step looks for both.
 */
const DRAFT = 'Черновик Анны'
const UNSENT = 'Анна уже выезжает'
/** The app gives a payment some seconds before it looks at the balance. */
const AFTER_CHECKS = {timeout: 30_000}

/** Screens lower in the stack stay in the page. */
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, {exact: true}).filter({visible: true}).last()
const byId = (page: Page, id: string) => page.getByTestId(id).filter({visible: true}).last()

/**
 * Goes back one screen at a time until the route is the wanted one. Two screens above the profile,
 * the first try goes back once and waits two seconds in vain, and the second goes back again. The
 * route is read before each press, so a try that begins at the goal doesn't go past it.
 */
async function backTo(app: App, route: string) {
  await expect(async () => {
    if ((await app.route())?.name !== route) await app.phone(phone => phone.back())
    await expect.poll(() => app.route(), {timeout: 2000}).toMatchObject({name: route})
  }).toPass()
}

/**
 * Fills in the registration form step by step and returns the account that the stand has made of
 * it. The calls follow the order of the form's steps and can't be moved across a submit.
 */
async function register(app: App, stand: Stand) {
  const {page} = app
  const form = new Form(app, stand)
  await new Login(app, stand).register('Анна', 'Ветрова')
  await expect(form.input('Имя и фамилия')).toHaveValue('Анна Ветрова')
  await form.submit()

  await page.getByTestId('keform_suggest_opener').tap()
  await page.keyboard.type('информат')
  // Waits until the list has narrowed to one item; a tap before that could meet several.
  await expect(page.getByTestId('DefaultAutoSuggestItem')).toHaveCount(1)
  await page.getByTestId('DefaultAutoSuggestItem').tap()
  await form.button('Готово').tap()
  // The refusal has to be in place before the submit that leads to the map. The place is then set
  // by dragging the map.
  await app.phone(phone => phone.permission('locationWhenInUse', 'blocked'))
  await form.submit()

  await drag(page, page.getByTestId('keform_map'), {by: {x: 60, y: 40}})
  await form.submit()
  await form.button('Прикрепить фото').tap()
  await form.holdPhotos('/avatars/woman-3.png')
  await form.button('Выбрать из галереи').tap()
  // The address shows that the picture has been uploaded. The step is submitted only after that.
  await expect(page.locator('img[src*="uploaded-avatars"]')).toBeAttached()
  await form.submit()
  await expect(page.getByText('Расскажите об опыте')).toBeVisible()
  await form.submit()
  await app.expectRoute('OrdersBoard')

  // Takes the first form submitted on the stand. Without one the test stops here with a clear
  // message, not later on a missing id.
  const account = stand.use(createForms).submitted[0]?.account
  if (!account) throw new Error('Nobody has registered')
  return account
}

test("a specialist's first day, of which the next one on the phone finds nothing", async ({
  app,
  page,
  stand,
}) => {
  test.setTimeout(300_000)
  const errors: string[] = []
  page.on('pageerror', error => errors.push(error.message))
  await app.open()
  const anna = await register(app, stand)
  const ledger = stand.use(createLedger)

  // Reads the ledger at the moment of the call, so call it after the money has moved there. It
  // ends on the balance screen, and the top-up and the subscription go on from there. The exact
  // match matters: '0 ₽' is also the end of '500 ₽'.
  async function expectBalanceAsInLedger() {
    const balance = `${ledger.balance(anna.id)} ₽`
    await expect(page.getByTestId('balance_tab').getByText(balance, {exact: true})).toBeVisible(AFTER_CHECKS)
    await page.getByTestId('balance_tab').tap()
    await expect(page.getByTestId('my_balance')).toHaveText(balance)
  }

  await test.step('prices a service and adds an address', async () => {
    await page.getByTestId('profile_tab').tap()
    await page.getByTestId('specialties_header').tap()
    await page.getByTestId('section_item_title').getByText(SPECIALTY).tap()
    await page.getByTestId('specialty_edit_button').first().tap()
    await page.getByTestId('specialty_price_input').fill('2500')
    await byId(page, 'accept_button').tap()
    // The next screen has an accept_button too. Tapping before the price field is gone could hit
    // the same button twice.
    await expect(page.getByTestId('specialty_price_input')).toBeHidden()
    await byId(page, 'accept_button').tap()
    await text(page, 'Понятно').tap()
    await pressAgain(byId(page, 'accept_button'), () => sent(stand, 'savePrepServices').length === 1)
    await app.expectToast('Сохранено')
    await backTo(app, 'profileScreen')
    // The price may be written with or without a gap after the thousands, and \s matches a
    // no-break space as well.
    await expect(page.getByTestId('specialties_overview')).toContainText(/2\s?500/)

    await page.getByTestId('atHome_header').tap()
    await byId(page, 'search_bar_input').fill('Лени')
    await text(page, 'Ленинский проспект, 32').tap()
    await byId(page, 'accept_button').tap()
    // A list of patterns also fixes the number and the order of the items: the city first, then
    // the new address, and nothing else.
    await expect(page.getByTestId('exact_geo_point_item_preset')).toHaveText([
      /Москва/,
      /Ленинский проспект, 32/,
    ])
  })

  await test.step('tops up', async () => {
    await expectBalanceAsInLedger()
    await expect(page.getByTestId('amount_input')).toHaveValue('3000')
    await text(page, 'Пополнить баланс').tap()
    await text(page, 'Не сейчас').tap()
    await page.frameLocator('iframe').getByText('Оплатить').tap()
    await expect(page.getByText('Платёж прошёл успешно')).toBeVisible(AFTER_CHECKS)
    await text(page, 'Закрыть').tap()
    await expectBalanceAsInLedger()
  })

  await test.step('filters the board, finds an order on the map and bids', async () => {
    await page.getByTestId('new_orders_tab').tap()
    await page.getByTestId('filter_screen_button').tap()
    await text(page, 'Услуги').tap()
    await text(page, SPECIALTY).tap()
    await text(page, 'Применить').tap()
    // The button takes no press while it counts, and the count of the new choice begins a moment after it.
    await expect
      .poll(() => JSON.stringify(sent(stand, 'KeSearchBoardItemsCount')))
      .toMatch(/"specialties":\[\d/)
    await page.getByTestId('apply_filter_button').tap()
    await expect(page.getByTestId('new_filter_button_specialties')).toHaveText(SPECIALTY)

    await text(page, 'Карта').tap()
    await expect(page.getByTestId(/^map_marker_/).first()).toBeVisible()
    await page.getByTestId('snippets_count_button').tap()
    // The search is limited to the list on the map, because the board's own snippets carry ids of
    // the same form.
    await page.getByTestId('orders_list_on_map_view').getByTestId(`order_snippet_view_${ORDER_ID}`).tap()

    const form = new BidForm(app, stand)
    await expect(form.card.title).toHaveText(ORDER_TITLE)
    await form.openFromCard()
    await form.price.fill('3000')
    await form.comment.fill('Добрый день! Могу завтра.')
    await form.button.tap()
    await app.expectRoute('chat')
    expect(stand.use(createBids).of(anna.id)).toHaveLength(1)
  })

  await test.step('sends an offer and talks with the client', async () => {
    const chats = stand.use(createChats)
    // This is the stand's side of the chat: the client writes through it, and it shows which
    // messages have really arrived.
    const chat = chats.openOrderChat(anna, ORDER_ID)
    const conditions = new Form(app, stand)
    await conditions.input('Стоимость').fill('3200')
    await conditions.button('Отправить клиенту').tap()
    await expect(text(page, /Вы предложили условия работы/)).toBeVisible()
    chats.clientWrites(chat, 'Во сколько?')
    await expect(text(page, /Во сколько\?/)).toBeVisible()
    await byId(page, 'message_input').fill('В два часа')
    await byId(page, 'submit_button').tap()
    await expect.poll(() => chat.messages.at(-1)?.text).toBe('В два часа')

    await page.getByTestId('msngr_r_suggest_offer').tap()
    // The sheet has to name the 3200 of the offer, not the 3000 of the bid.
    await expect(page.getByTestId('offer_sheet')).toContainText(/Ваше предложение.*3\s200/)
    await text(page, 'Перейти в чат').tap()
    await expect(page.getByTestId('offer_sheet')).toBeHidden()

    // The rule has no limit of times, so repeated attempts fail too. It is cleared only once the
    // message is marked as failed.
    stand.rules.add({name: 'ChatWidgetSendMessage', status: 500})
    await byId(page, 'message_input').fill(UNSENT)
    await byId(page, 'submit_button').tap()
    await expect(page.getByTestId('message_failed')).toBeVisible()
    stand.rules.clear()
    await byId(page, 'message_input').fill(DRAFT)
    await backTo(app, 'OrdersBoard')
    // Makes sure that the draft was stored at all. Otherwise its absence at the end would prove
    // nothing.
    await expect.poll(() => app.stored('chat-widget-rn-inputText')).toContain(DRAFT)
    await expectBalanceAsInLedger()
  })

  await test.step('buys a subscription', async () => {
    await text(page, /Премиум/).tap()
    await text(page, 'Дальше').tap()
    await text(page, 'Перейти к оформлению').tap()
    await text(page, /^Оплатить \d+ ₽$/).tap()
    await expect(text(page, 'Премиум-доступ подключён')).toBeVisible()
    await backTo(app, 'balance')
    await expectBalanceAsInLedger()
    // The whole day has made these three entries, in this order. The offer and the messages have
    // cost nothing.
    expect(ledger.newEntries(anna.id).map(({kind}) => kind)).toEqual(['topUp', 'bid', 'subscription'])
  })

  await test.step('adds a photo of the work and looks at the statistics', async () => {
    await page.getByTestId('profile_tab').tap()
    await text(page, /^Фотографии/).tap()
    await new Form(app, stand).holdPhotos('/photos/notebook-5-w620.jpg')
    await text(page, 'Добавить фото').tap()
    await text(page, 'Загрузить из галереи').tap()
    await text(page, 'Услуги на фото').tap()
    const choice = page.getByTestId('service_choice')
    await choice.getByRole('textbox').fill('программирование')
    await choice.getByText('Программирование для детей').tap()
    await choice.getByText('Сохранить').tap()
    await page.getByTestId('photo_save').tap()
    await app.expectToast('Вы добавили')
    await backTo(app, 'profileScreen')

    await text(page, 'Моя статистика').tap()
    await expect(page.getByTestId('profile_stats_responses_container')).toBeVisible()
    await backTo(app, 'profileScreen')
  })

  await test.step('pauses new orders and logs out', async () => {
    await page.getByTestId('settings_button').tap()
    await page.getByTestId('settings_item_wants').tap()
    await page.getByTestId('switch_item').filter({hasText: 'Брать новые заказы'}).getByRole('switch').tap()
    await expect(page.getByTestId('date_time_picker')).toBeVisible()
    // One request, and it switches the orders off: the list must match in length too, so a second
    // request would fail here.
    await expect.poll(() => sent(stand, 'setPrepWants')).toMatchObject([{active: false}])
    await backTo(app, 'SettingsScreen')
    await page.getByTestId('logout_button').tap()
    await page.getByRole('alertdialog').getByRole('button', {name: 'Выйти'}).tap()
  })

  await test.step('the next specialist finds nothing of her', async () => {
    await new Login(app, stand).signIn('02')
    await app.expectRoute('OrdersBoard')
    await expect(page.getByTestId(`order_snippet_view_${orderIdOf('exactPrice')}`)).toBeVisible()
    await expect(page.getByTestId('new_filter_button_specialties')).toHaveCount(0)
    await expect(page.getByTestId('balance_tab')).toHaveText('0 ₽')
    // Opens the tabs that could still hold something of the first specialist, before the page is
    // searched for her traces.
    await page.getByTestId('my_orders_tab').tap()
    await page.getByTestId('profile_tab').tap()
    // Waits for the new specialist's own name, since on a profile not yet drawn the search for
    // foreign words would pass too early.
    await expect(text(page, /Полина/)).toBeVisible()
    await expect(page.getByText('Укажите, где вы работаете')).toBeVisible()
    // Unlike text(), this search takes in hidden elements, so screens lower in the stack are
    // covered as well.
    await expect(page.getByText(/Ветрова|Репетитор по информатике|Ленинский проспект, 32/)).toHaveCount(0)

    // Spreading localStorage gives its keys and values, and both are searched.
    const kept = await page.evaluate(() => JSON.stringify({...localStorage}))
    for (const trace of ['Ветрова', DRAFT, UNSENT]) expect(kept).not.toContain(trace)
  })

  expect(errors).toEqual([])
})
