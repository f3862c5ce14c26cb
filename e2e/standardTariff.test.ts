/*
 * Drives the work schedule, the price list and the conditions of a standard order through the
 * app's screens, while rules on the stand hold, fail or drop chosen requests. The tests of the
 * board sign in as vera, those of the order as marina and by a link. What a user sees is checked
 * on the page, and what was written is read back from the stand with sent. A rule has to be added
 * before the step whose request it is to catch.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {appLink} from '~/stand/appLink'
import {createChats} from '~/stand/domains/chats/createChats'
import {createSavedFilters} from '~/stand/domains/filters/createSavedFilters'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {clientsConditions} from '~/stand/domains/standard/conditions'
import type {App} from './App'
import {expect, test} from './test'
import {pressAgain, sent} from './writes'

const SAVE_SCHEDULE = 'SetKePrepZelkoStandardWorkIntervals'
const CONFIRM = 'KePrepOrderReportAgreed'
const orderId = orderIdOf('standard')

/**
 * Adds tapText to the locator itself, so the result still works with expect and as a locator. The
 * text has to match in full and inside the sheet, which keeps a tap from the same words elsewhere
 * on the page.
 */
function sheetOf(page: Page, testId: string) {
  const sheet = page.getByTestId(testId)
  return Object.assign(sheet, {tapText: (text: string) => sheet.getByText(text, {exact: true}).click()})
}

/** Vera knows the tariff already, and isn't introduced to it. */
async function openBoard(app: App) {
  // Init scripts run before the page's own at each load, so this has to be registered before open.
  // The value is a JSON string, quotes included.
  await app.page.addInitScript(() => localStorage.setItem('zelkoStandardEntryModalShown', '"true"'))
  await app.open({as: 'vera'})
  await app.page.getByTestId('work_schedule_card').hover()
}

async function openSchedule(app: App) {
  await openBoard(app)
  await app.page.getByText('Пн, Вт, Чт 09:00–18:00').click({force: true})
  return sheetOf(app.page, 'schedule_sheet')
}

test('the work schedule is checked, saved, and shown again on the board', async ({app, page, stand}) => {
  const schedule = await openSchedule(app)
  await schedule.tapText('Настроить время по дням')
  await schedule.tapText('Сб')
  await schedule.tapText('Готово')
  // Saturday is chosen but has no hours yet, so the sheet refuses and nothing is sent; the single
  // write expected further down depends on that.
  await app.expectToast('Заполните время работы')

  await schedule.getByTestId('hours_SATURDAY').getByText('Начало').click()
  const hours = sheetOf(page, 'hours_sheet')
  // The later hour is tapped first, and the pair still becomes 11:00 to 15:00: the order of the
  // taps doesn't decide which is the start.
  await hours.tapText('15:00')
  await hours.tapText('11:00')
  await hours.tapText('Готово')
  await expect(hours).toBeHidden()
  await schedule.tapText('Готово')
  await expect(page.getByText('График сохранён')).toBeVisible()
  await page.getByText('Перейти к заказам').click()

  await expect(schedule).toBeHidden()
  await expect(page.getByTestId('work_schedule_card')).toContainText('Пн, Вт, Чт 09:00–18:00Сб 11:00–15:00')
  const usualDay = (weekday: string) => ({weekday, start: '09:00', end: '18:00'})
  const workIntervals = [
    ...['MONDAY', 'TUESDAY', 'THURSDAY'].map(usualDay),
    {weekday: 'SATURDAY', start: '11:00', end: '15:00'},
  ]
  expect(sent(stand, SAVE_SCHEDULE)).toEqual([{prepId: '1009', workIntervals}])

  await page.getByTestId('work_schedule_card').click()
  await expect(schedule.getByTestId('hours_SATURDAY')).toContainText('11:0015:00')
  await schedule.tapText('Готово')
  await expect(schedule).toBeHidden()
  // Pressing the button with nothing changed closes the sheet without a second write.
  expect(sent(stand, SAVE_SCHEDULE)).toHaveLength(1)
})

test('a filter from before the tariff stays in sight until it is taken away with what it hides', async ({
  app,
  page,
  stand,
}) => {
  stand.use(createSavedFilters).save(SAMPLE_ACCOUNTS.vera.id, {price: {from: 15_000}})
  await openBoard(app)
  const orders = page.getByTestId(/^ORDER_SNIPPET_TEST_ID_/)
  await expect(page.getByText('от 15000 ₽')).toBeVisible()
  await expect(orders).toHaveCount(1)

  await page.getByLabel('Убрать').click()
  await expect(page.getByTestId('quick_filter_row')).toHaveCount(0)
  await expect(page.getByTestId('work_schedule_card')).toBeVisible()
  await expect(orders.nth(1)).toBeVisible()
})

test('a schedule that is saved after its sheet has gone opens nothing', async ({app, page, stand}) => {
  const schedule = await openSchedule(app)
  stand.rules.add({name: SAVE_SCHEDULE, hold: true})
  await schedule.tapText('Пт')
  await schedule.tapText('Готово')
  // The write has to reach the stand before the sheet is left, or there would be no held answer to
  // come late.
  await expect.poll(() => sent(stand, SAVE_SCHEDULE)).toHaveLength(1)
  await app.phone(phone => phone.back())
  await expect(schedule).toBeHidden()
  stand.rules.release()

  // The new days on the card show that the late answer has been handled; only then does the check
  // of the route mean anything.
  await expect(page.getByTestId('work_schedule_card')).toContainText('Пн, Вт, Чт, Пт')
  expect((await app.route())?.name).not.toBe('portalHost')
})

test('the introduction opens once on a phone, and a link opens the schedule', async ({app, page, stand}) => {
  await app.open({as: 'vera'})
  await expect.poll(() => JSON.stringify(stand.journal.entries)).toMatch(/zelko_standard_entry/i)
  await app.end()
  // Cleared between the two starts, so that the last check sees the second one alone.
  stand.journal.clear()

  await app.open({as: 'vera', with: {link: appLink('standard_timeslots_modal')}})
  await expect(page.getByTestId('hours_common')).toContainText('09:0018:00')
  expect(JSON.stringify(stand.journal.entries)).not.toMatch(/zelko_standard_entry/i)
})

test("a price list that can't be loaded says so, and another try brings it", async ({app, page, stand}) => {
  await app.open({as: 'marina', with: {link: appLink('order', {sub2: orderId})}})
  // Hovering waits for the button to be there. The cache is emptied after that, so the click has
  // to ask for the prices again and meets the 500.
  await page.getByText('Смотреть цены').hover()
  await app.dontRepeatLoads()
  await app.phone(phone => phone.app.queryCache.removeQueries())
  stand.rules.add({name: 'ZelkoStandardOrderPricesData', status: 500})
  await page.getByText('Смотреть цены').click()
  const prices = sheetOf(page, 'price_table_sheet')
  await expect(prices.getByText('Обновить')).toBeVisible()

  stand.rules.clear()
  await prices.getByText('Обновить').click()
  await expect(prices.getByText('Задача клиента')).toBeVisible()
})

test("a standard order's card shows its prices, and its conditions are changed and confirmed", async ({
  app,
  page,
  stand,
}) => {
  const {day} = clientsConditions()
  await app.open({as: 'marina', with: {link: appLink('order', {sub2: orderId})}})
  await expect(page.getByText('Доплата до минимального заказа').locator('..')).toContainText('500 ₽')
  await page.getByText('Смотреть цены').hover()
  await page.getByText('Смотреть цены').click()
  const prices = sheetOf(page, 'price_table_sheet')
  await prices.tapText('Торты на заказ')
  await expect(prices.getByText('12\u202f500')).toBeInViewport()
  // A double press must do no more than close the sheet, as the next step needs the order's card
  // still open below.
  await prices.getByText('Понятно').dblclick()
  await expect(prices).toBeHidden()

  await page.getByTestId('order_offer_widget_header').click()
  const conditions = sheetOf(page, 'conditions_sheet')
  await expect(conditions.getByRole('button', {name: 'Готово'})).toBeDisabled()
  await conditions.getByRole('button', {name: 'Больше'}).click()

  await conditions.tapText(day)
  const dates = sheetOf(page, 'date_sheet')
  // Hovering waits until the sheet has stopped moving. The date is confirmed unchanged, so day is
  // still expected at the end.
  await dates.hover()
  await dates.tapText('Готово')
  await conditions.tapText('09:30')
  const times = sheetOf(page, 'time_sheet')
  await times.tapText('08:00')
  await times.tapText('Готово')

  await conditions.getByText('5 000 ₽').click()
  const price = sheetOf(page, 'price_sheet')
  await price.locator('input').click()
  await expect(price.locator('input')).toHaveValue('5000')
  // A space between the thousands and a decimal comma are accepted, and 6499.5 is rounded to 6500,
  // the number that is shown and sent.
  await price.locator('input').fill('6 499,5')
  await price.tapText('Готово')
  await expect(price.getByText('Укажите причину')).toBeVisible()
  await price.locator('textarea:not([readonly])').first().fill('Нужны особые ингредиенты')
  await pressAgain(price.getByText('Готово'), () =>
    conditions.getByText('6 500 ₽', {exact: true}).isVisible(),
  )

  // The first confirmation is dropped, which brings up the button for another try; the second goes
  // through, and at(-1) below takes the last one sent.
  stand.rules.add({name: CONFIRM, drop: 'before', times: 1})
  await conditions.tapText('Готово')
  await page.getByRole('button', {name: 'Ещё раз'}).click()

  await app.expectToast('Клиент получил условия работы')
  await expect(conditions).toBeHidden()
  await expect(page.getByText(`${day} в 08:00`)).toBeVisible()
  // The day is shown without a year: 05.03 would become 03-05, and the pattern takes any four
  // digits before it.
  expect(sent(stand, CONFIRM).at(-1)).toEqual({
    prepId: '1001',
    orderId,
    date: expect.stringMatching(new RegExp(`^\\d{4}-${day.split('.').reverse().join('-')}$`)),
    time: '08:00',
    duration: 150,
    price: 6500,
    isChange: false,
    priceChangeComment: 'Нужны особые ингредиенты',
  })
})

test('a link opens the conditions over the chat, where they show a loader until they have come', async ({
  app,
  page,
  stand,
}) => {
  stand.use(createChats).openOrderChat(SAMPLE_ACCOUNTS.marina, orderId)
  stand.rules.add({name: 'ZelkoStandardOrderWidget', hold: true})
  await app.open({
    as: 'marina',
    with: {link: appLink('client_chat', {sub2: orderId, zelko_standard_order_widget: '1'})},
  })
  const conditions = page.getByTestId('conditions_sheet')
  await expect(conditions.getByTestId('uiLoader')).toBeInViewport()
  stand.rules.release()
  await expect(conditions.getByText('5 000 ₽')).toBeInViewport()

  // Another screen covers the sheet, and the first step back must show it again with its data. The
  // second closes it and leaves the chat, whose parameter must no longer ask for the sheet.
  await app.follow(appLink('offers_history'))
  await expect(page.getByText('Доступно для вывода')).toBeVisible()
  await expect(conditions).not.toBeInViewport()
  await app.phone(phone => phone.back())
  await expect(conditions.getByText('5 000 ₽')).toBeInViewport()
  await app.phone(phone => phone.back())
  await app.expectRoute('chat')
  expect((await app.route())?.params).not.toHaveProperty('openZelkoStandardOrderOffer', true)
})
