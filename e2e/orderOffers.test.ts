/*
 * Drives the app through the life of an order offer: writing and sending it, changing it, losing
 * its answer, and choosing where its money is paid out. The tests open the app by a link as a
 * sample account, act on sheets found by their test ids, and compare what the page shows with what
 * the stand has received. Rules added to `stand.rules` bend the server's answers, and a rule has
 * to be there before the tap whose request it should meet. A rule with `hold` leaves the request
 * pending until `stand.rules.release()`, which gives a test time to close or reopen a sheet in
 * between.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {appLink} from '~/stand/appLink'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {createOffers} from '~/stand/domains/orderOffers/createOffers'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {doubleTap, pressAgain, sent} from './writes'

/**
 * Serves both as the name of a rule and as the name under which `sent` counts requests, so the two
 * have to stay the same string.
 */
const SAVE_METHOD = 'SaveSelectedPrepOrderOfferWithdrawalMethod'
const LINK_CARD = 'AddPrepOrderOfferWithdrawalMethodBankCard'

/** Keeps the next request of that name from reaching the server. Gives what lets it go. */
const holdRequest = (page: Page, operation: string) =>
  new Promise<() => Promise<void>>(resolve => {
    // The promise settles when a matching request comes, not when the route is set up. A caller
    // therefore takes the promise before the tap and awaits it afterwards; awaiting it before the
    // tap would hang.
    void page.route(
      url => url.pathname.includes('graphql'),
      route => {
        // The name is looked for anywhere in the body, and other requests go on to the handlers
        // that were there before.
        if (!route.request().postData()?.includes(operation)) return route.fallback()
        // Until the returned function is called, the request is neither continued nor answered. A
        // promise resolves once, so a second matching request could not be let go by the caller.
        resolve(() => route.continue())
      },
    )
  })

/**
 * Puts an offer of 3500 straight into the stand, without the form, so it has to run before the app
 * opens. Such an offer is not among the requests that `sent` counts. The returned `offer` is the
 * stand's own object: a test can change its stage to play a change on the server.
 */
function offerOnSafeDeal(stand: Stand) {
  const orderId = orderIdOf('safeDeal')
  const details = {START_DATE: '2030-03-08', PRICE: '3500'}
  return {orderId, offer: stand.use(createOffers).send(SAMPLE_ACCOUNTS.marina.id, orderId, details)}
}

test('an offer is checked and sent from a card, and turns into its summary', async ({app, page, stand}) => {
  const orderId = orderIdOf('plain')
  // With `offer_modal_source` the link opens the offer's sheet at once; without it the order opens
  // with its card alone, and the sheet has to be opened from the block.
  const link = appLink('order', {sub2: orderId, offer_modal_source: 'ORDER'})
  await app.open({as: 'marina', with: {link}})
  const sheet = page.getByTestId('offer_sheet')
  await sheet.getByText('Как это работает').click()
  await expect(page.getByText('Клиент вносит оплату')).toBeVisible()
  await page.getByText('Понятно').click()
  // Nothing is filled in yet, so this tap must end in the message about required fields and send
  // no request. The list compared further down would show one.
  await sheet.getByText('Отправить').click()
  await expect(sheet.getByText('Это поле обязательно для заполнения')).toBeVisible()

  const picker = page.getByTestId('offer_picker')
  await sheet.getByText('Дата', {exact: true}).last().click()
  // No day is picked: the picker's own preselected date is taken. That is why the expected date
  // below is a pattern and not a value.
  await picker.getByText('Готово').click()
  await sheet.getByText('Время', {exact: true}).last().click()
  // A tap on a time closes the picker by itself, unlike the date, which needs its button.
  await picker.getByText('14:00').click()
  await expect(picker).toBeHidden()
  await sheet.locator('input').first().fill('2 500')
  // The second click must not send a second offer; the comparison with a list of exactly one
  // request proves it.
  await sheet.getByText('Отправить').dblclick()
  await expect(page.getByText('Предложение отправлено')).toBeVisible()
  await page.getByText('Хорошо', {exact: true}).click()
  await expect(sheet).toBeHidden()

  // The server gets the details as a list of key and value pairs, and `toEqual` compares their
  // order too, so the order of these keys matters. The price goes out as it was typed, with its
  // space.
  const details = Object.entries({
    START_DATE: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    START_TIME: '14:00',
    PRICE: '2 500',
    DESCRIPTION: '',
    WARRANTY: '',
  })
  expect(sent(stand, 'SetOrderOffer')).toEqual([
    {orderId, prepId: '1001', details: details.map(([key, value]) => ({key, value}))},
  ])
  // Checking, filling in and sending the form must not load it a second time. This has to be
  // counted before the link is followed again below.
  expect(sent(stand, 'OrderOfferEditModal')).toHaveLength(1)

  // The same link that opened an empty form now leads to the summary, since the order has an
  // offer.
  await app.follow(link)
  await expect(sheet).toContainText(/Ваше предложение.* в 14:00/)
  // Events may arrive after the page has changed, hence the poll. For an array, `toMatchObject`
  // also compares length and order, so a form shown or sent twice would fail here.
  await expect
    .poll(() => sentEvents(stand, /^OrderOffer(FormShow|Sent|FormClose|SummaryShow)$/))
    .toMatchObject([
      {action: 'OrderOfferFormShow', from_page: 'order'},
      {action: 'OrderOfferSent'},
      {action: 'OrderOfferFormClose', widget_name: 'offer_form_modal'},
      {action: 'OrderOfferSummaryShow'},
    ])
})

test('a half-written offer is there again after the phone has ended the app, until its sheet is closed', async ({
  app,
  page,
}) => {
  const link = appLink('order', {sub2: orderIdOf('plain'), offer_modal_source: 'ORDER'})
  // A locator looks its element up anew at each use, so this one still works after the app has
  // been opened a second time.
  const price = page.getByTestId('offer_sheet').locator('input').first()
  await app.open({as: 'marina', with: {link}})
  await price.fill('2500')
  await app.phone(phone => phone.state('background'))
  await app.open({with: {link}})
  await expect(price).toHaveValue('2500')

  // Closing the sheet by hand drops the draft. An app that was ended, as above, or a push that
  // leads elsewhere, as in a later test, keeps it.
  await app.phone(phone => phone.back())
  await expect(price).toBeHidden()
  await app.follow(link)
  await expect(price).toHaveValue('')
})

test("a changed offer reaches the card's block, also from a sheet that was closed too early, and the summary leads to the chat", async ({
  app,
  page,
  stand,
}) => {
  const {orderId} = offerOnSafeDeal(stand)
  await app.open({as: 'marina', with: {link: appLink('order', {sub2: orderId})}})
  const block = page.getByTestId('order_offer_widget_header')
  const sheet = page.getByTestId('offer_sheet')
  // Needs an order that already has an offer, for it goes through the summary's button for
  // changes. It stops at the tap without waiting for an answer, so that one caller can confirm the
  // success and another can leave while the request is held.
  async function offer(price: string) {
    await block.click()
    await sheet.getByText('Изменить').click()
    await sheet.locator('input').first().fill(price)
    await sheet.getByText('Отправить').click()
  }
  await offer('4200')
  await page.getByText('Хорошо', {exact: true}).click()
  await expect(sheet).toBeHidden()
  await expect(page.getByText('4 200 ₽')).toBeVisible()

  // Added after the first change has gone through, so that it catches the second one alone.
  stand.rules.add({name: 'SetOrderOffer', hold: true})
  await offer('4300')
  // The request must have reached the stand before the sheet is closed, or the test would not show
  // a late answer. Two are expected: the one with 4200 and this one with 4300.
  await expect.poll(() => sent(stand, 'SetOrderOffer')).toHaveLength(2)
  await app.phone(phone => phone.back())
  await expect(sheet).toBeHidden()
  // The answer now comes when the sheet is gone, so the block has to learn the new price without
  // the sheet's help.
  stand.rules.release()
  await expect(page.getByText('4 300 ₽')).toBeVisible()

  await block.click()
  await sheet.getByText('Перейти в чат').click()
  await app.expectRoute('chat', {orderId})
  await expect(page.getByRole('textbox')).toBeVisible()
})

test('a card that was left hears of the payment that it has told to wait for', async ({app, page, stand}) => {
  const {orderId, offer} = offerOnSafeDeal(stand)
  await app.open({as: 'marina', with: {link: appLink('order', {sub2: orderId})}})
  const block = page.getByTestId('order_offer_widget_header')
  await expect(block).toContainText('внесёт оплату')
  // Changes the offer on the server behind the app's back. The page can't know of it until it
  // loads again, which leaving and returning brings about.
  offer.stage = 'held'
  await app.leaveAndReturn()
  await expect(block).toContainText('Деньги придут')
})

test('an offer that was changed from the history is shown there with its new price', async ({app, page}) => {
  await app.open({as: 'marina', with: {link: appLink('offers_history')}})
  const history = page.getByTestId('offers_history')
  const sheet = page.getByTestId('offer_sheet')
  await history.getByText('Ждём ответа клиента').click()
  await sheet.getByText('Изменить').click()
  await app.expectRoute('orderDetailsScreen')
  await sheet.locator('input').first().fill('4200')
  await sheet.getByText('Отправить').click()
  await page.getByText('Хорошо', {exact: true}).click()
  await expect(sheet).toBeHidden()
  await app.phone(phone => phone.back())
  await app.expectRoute('OffersHistoryScreen')
  // The list was loaded before the change was made on another screen, so the new price shows that
  // coming back does not leave the old data there.
  await expect(history).toContainText('4 200 ₽')
})

test('what is typed into an offer stays while the network is away', async ({app, page, stand}) => {
  const {orderId} = offerOnSafeDeal(stand)
  // The source `EDIT` opens the form directly, even though the order has an offer; with `ORDER`
  // the summary would come first.
  const link = appLink('order', {sub2: orderId, offer_modal_source: 'EDIT'})
  await app.open({as: 'marina', with: {link}})
  const sheet = page.getByTestId('offer_sheet')
  const price = sheet.locator('input').first()
  await price.fill('4200')
  // The request first hangs and then fails with 500 when released, so the sheet can be closed and
  // opened again while the outcome is still open.
  stand.rules.add({name: 'SetOrderOffer', status: 500, hold: true})
  await sheet.getByText('Отправить').click()
  await expect.poll(() => sent(stand, 'SetOrderOffer')).toHaveLength(1)
  await app.phone(phone => phone.back())
  await expect(sheet).toBeHidden()

  await app.dontRepeatLoads()
  await app.follow(link)
  await expect(price).toHaveValue('4200')
  // Three prices are in play now: 3500 on the server, 4200 in the pending request and 4300 in the
  // field. If the late failure or a reload wrote over the field, one of the first two would appear
  // instead.
  await price.fill('4300')
  // `Object(data)` lets the source be read even where a request carries no data, since it turns
  // null and undefined into an empty object.
  const loads = () => sent(stand, 'OrderOfferEditModal').filter(data => Object(data).source === 'EDIT')
  const loadsBefore = loads().length
  // Has to be there before the release, because the failed save sets off the load that this rule
  // should meet. It works once, so the next load succeeds and the count rises by two.
  stand.rules.add({name: 'OrderOfferEditModal', match: {source: 'EDIT'}, status: 500, times: 1})
  stand.rules.release()
  // The load that fails, and its repetition.
  await expect.poll(() => loads().length).toBe(loadsBefore + 2)
  await expect(price).toHaveValue('4300')
})

test('an offer that arrives after its sheet was opened anew is shown there, and not sent again', async ({
  app,
  page,
}) => {
  const link = appLink('order', {sub2: orderIdOf('safeDeal'), offer_modal_source: 'ORDER'})
  await app.open({as: 'marina', with: {link}})
  const sheet = page.getByTestId('offer_sheet')
  await sheet.getByText('Дата', {exact: true}).last().click()
  await page.getByTestId('offer_picker').getByText('Готово').click()
  await sheet.locator('input').first().fill('4200')
  // Held in the browser, the offer has not reached the server yet. So the sheet that is opened
  // again finds no offer and shows the form, which is the state this test needs.
  const request = holdRequest(page, 'SetOrderOffer')
  await sheet.getByText('Отправить').click()
  const letGo = await request
  await app.phone(phone => phone.back())
  await expect(sheet).toBeHidden()

  await app.follow(link)
  await expect(sheet.getByText('Отправить')).toBeVisible()
  await letGo()
  // With the button gone, the same offer can't be sent a second time from the new sheet, which
  // turns into the summary instead.
  await expect(sheet.getByText('Отправить')).toBeHidden()
  await expect(sheet).toContainText('4 200')
})

test('from the balance, a card is linked and then a bank chosen for the payouts', async ({
  app,
  page,
  context,
  stand,
}) => {
  await app.open({as: 'polina', with: {link: appLink('balance')}})
  await page.getByTestId('safe_deal_entry').click()
  await page.getByText('Добавить способ вывода').click()
  const methods = page.getByTestId('payout_sheet')
  // The first attempt fails and the rule is used up, so the same button works on the next try.
  stand.rules.add({name: LINK_CARD, status: 500, times: 1})
  await methods.getByText('Новая карта').click()
  await app.expectToast('Что-то пошло не так, повторите позже')
  // The wait starts before the tap; started afterwards, it could miss a page that has already
  // opened.
  const opening = context.waitForEvent('page')
  await doubleTap(methods.getByText('Новая карта'))
  const bank = await opening
  // One request is the failed attempt, the other comes from the double tap, which must count as a
  // single press.
  expect(sent(stand, LINK_CARD)).toHaveLength(2)
  await bank.getByText('Привязать карту').click()
  // The bank's link is read and not clicked: its page is closed and the app follows the address
  // itself, as if the phone had handed it over.
  const wayBack = await bank.getByText('Вернуться в приложение').getAttribute('href')
  await bank.close()
  await app.follow(wayBack ?? '')

  const history = page.getByTestId('offers_history')
  await app.expectToast('Вы привязали способ вывода')
  await expect(history).toContainText('MIR *5500')
  await expect(methods).toBeHidden()

  await history.getByText('MIR *5500').click()
  await methods.getByText('Счёт в банке по СБП').click()
  const banks = page.getByTestId('banks_sheet')
  await banks.getByText('Кедр Банк').click()
  // Spaces around the words and capital letters must not matter: this finds "Банк Заря". The bank
  // tapped before is filtered out of the list but stays chosen, so the button below saves "Кедр
  // Банк" and not the bank that was found.
  await banks.locator('input').fill(' ЗАРЯ ')
  await expect(banks.getByText('Кедр Банк')).toBeHidden()
  await expect(banks.getByText('Банк Заря')).toBeVisible()
  await banks.getByText('Выбрать банк').click()

  await expect(history).toContainText('Кедр Банк')
  await app.expectRoute('OffersHistoryScreen')
})

/**
 * Goes from the history to the payout sheet and picks a bank there, but saves nothing. The callers
 * set their rules after it and press the save button themselves.
 */
async function chooseNorthernBank(app: App) {
  await app.open({as: 'marina', with: {link: appLink('offers_history')}})
  const history = app.page.getByTestId('offers_history')
  const methods = app.page.getByTestId('payout_sheet')
  await history.getByText('VISA *4242').hover()
  await history.getByText('VISA *4242').click()
  await methods.getByText('Северный банк').click()
  return {history, methods}
}

test('a refused payout method keeps its sheet, and a late success closes nothing else', async ({
  app,
  stand,
}) => {
  const {history, methods} = await chooseNorthernBank(app)
  await expect(methods.getByText('Кошелёк')).toBeHidden()

  // A refusal comes as an ordinary answer with `success: false`, and its message is shown to the
  // user word for word. The failed request for a card, with status 500, gets the general text
  // instead.
  const refusal = {saveSelectedPrepOrderOfferWithdrawalMethod: {success: false, message: 'Счёт закрыт'}}
  stand.rules.add({name: SAVE_METHOD, data: refusal, times: 1})
  await methods.getByText('Сохранить').click()
  await app.expectToast('Счёт закрыт')

  stand.rules.add({name: SAVE_METHOD, hold: true})
  // The refused save is already counted as one, so more than one means that the second has gone
  // out and the sheet may be closed.
  await pressAgain(methods.getByText('Сохранить'), () => sent(stand, SAVE_METHOD).length > 1)
  await app.phone(phone => phone.back())
  await expect(methods).toBeHidden()
  stand.rules.release()

  // The late success has to update the history but must not go back a step, since the sheet that
  // it would close is already gone.
  await expect(history).toContainText('Северный банк')
  await app.expectRoute('OffersHistoryScreen')
})

test("a payout method whose save got no answer is the one that the history shows, whether a card's or a new bank's", async ({
  app,
  page,
  stand,
}) => {
  const {history, methods} = await chooseNorthernBank(app)
  // The save takes effect on the server while its answer is lost. The history can therefore show
  // the new bank although the app was never told of a success.
  stand.rules.add({name: SAVE_METHOD, drop: 'after'})
  await methods.getByText('Сохранить').click()
  await page.getByRole('button', {name: 'Отмена'}).click()
  await expect(history).toContainText('Северный банк')

  // The sheet is still open after the cancel, so the second half goes on from it. A new bank is
  // saved by another request, which needs a rule of its own.
  await methods.getByText('Счёт в банке по СБП').click()
  await page.getByTestId('banks_sheet').getByText('Кедр Банк').click()
  stand.rules.add({name: 'AddPrepOrderOfferWithdrawalMethodSBP', drop: 'after'})
  await page.getByText('Выбрать банк').click()
  await page.getByRole('button', {name: 'Отмена'}).click()
  await expect(history).toContainText('Кедр Банк')
})

test('a change of an offer that a push has interrupted is there again behind its summary', async ({
  app,
  page,
  stand,
}) => {
  const {orderId} = offerOnSafeDeal(stand)
  const sheet = page.getByTestId('offer_sheet')
  const price = sheet.locator('input').first()
  await app.open({as: 'marina', with: {link: appLink('order', {sub2: orderId, offer_modal_source: 'EDIT'})}})
  await price.fill('4200')
  // Stands for the tap on a push: the sheet goes away without having been closed by the user, so
  // its draft has to survive.
  await app.follow(appLink('balance'))
  await expect(sheet).toBeHidden()

  await app.follow(appLink('order', {sub2: orderId, offer_modal_source: 'ORDER'}))
  await sheet.getByText('Изменить').click()
  // The server still holds 3500, so 4200 can come from nothing but the draft.
  await expect(price).toHaveValue('4200')
})

test('an offer whose answer is lost is shown as sent', async ({app, page, stand}) => {
  const orderId = orderIdOf('safeDeal')
  await app.open({as: 'marina', with: {link: appLink('order', {sub2: orderId, offer_modal_source: 'ORDER'})}})
  const sheet = page.getByTestId('offer_sheet')
  await sheet.getByText('Дата', {exact: true}).last().click()
  await page.getByTestId('offer_picker').getByText('Готово').click()
  await sheet.locator('input').first().fill('4200')
  stand.rules.add({name: 'SetOrderOffer', drop: 'after'})
  await sheet.getByText('Отправить').click()
  // No success message is confirmed here: the sheet closes without a further tap, and the block
  // shows the offer that the server has kept.
  await expect(sheet).toBeHidden()
  await expect(page.getByTestId('order_offer_widget_header')).toContainText('Ваше предложение')
  await expect(page.getByText('4 200 ₽')).toBeVisible()
})

test('a failed reload of the history leaves no old sums there, but the open offer', async ({
  app,
  page,
  stand,
}) => {
  await app.open({as: 'marina', with: {link: appLink('offers_history')}})
  await page.getByTestId('offers_history').getByText('Ждём ответа клиента').click()
  const sheet = page.getByTestId('offer_sheet')
  await expect(sheet).toContainText('Ваше предложение')

  await app.dontRepeatLoads()
  // Has no `times`, so each load of the history fails until the rules are cleared.
  stand.rules.add({name: 'OrderOffersHistory', status: 500})
  await app.follow(appLink('offers_history', {card_status: 'success'}))
  const sum = page.getByText('Доступно для вывода')
  await expect(sum).toBeHidden()
  await expect(sheet).toContainText('Ваше предложение')

  // The history loads again when the sheet closes.
  const loads = sent(stand, 'OrderOffersHistory').length
  await app.phone(phone => phone.back())
  await expect(sheet).toBeHidden()
  // The reload has to meet the failing rule before the rules are cleared. Cleared earlier, it
  // could succeed by itself, and the button for a new try would not be there to press.
  await expect.poll(() => sent(stand, 'OrderOffersHistory').length).toBeGreaterThan(loads)
  stand.rules.clear()
  await page.getByRole('button', {name: 'Обновить'}).click()
  await expect(sum).toBeVisible()
})

test.describe('on a small phone', () => {
  const size = {width: 360, height: 640}
  test.use({viewport: size, screen: size})

  test('the keyboard covers neither the field of an offer nor the banks that a search has found', async ({
    app,
    page,
  }) => {
    const openKeyboard = (height: number) => app.phone((phone, height) => phone.keyboard(height), height)
    const link = appLink('order', {sub2: orderIdOf('plain'), offer_modal_source: 'ORDER'})
    await app.open({as: 'marina', with: {link}})
    const description = page.getByTestId('offer_sheet').locator('textarea').first()
    await description.click()
    // On a screen 640 high this leaves 340 for the sheet, so the field has to move up to stay in
    // view.
    await openKeyboard(300)
    // Only its lines are counted, without the padding around them.
    await expect(description).toBeInViewport({ratio: 0.6})
    await openKeyboard(0)
    await app.phone(phone => phone.back())
    await expect(description).toBeHidden()

    await app.follow(appLink('offers_history'))
    await page.getByTestId('offers_history').getByText('VISA *4242').click()
    await page.getByTestId('payout_sheet').getByText('Счёт в банке по СБП').click()
    const banks = page.getByTestId('banks_sheet')
    await banks.locator('input').click()
    await openKeyboard(300)
    await banks.locator('input').fill('заря')
    // The found bank must be visible in full, with the keyboard still open.
    await expect(banks.getByText('Банк Заря')).toBeInViewport({ratio: 1})
  })
})
