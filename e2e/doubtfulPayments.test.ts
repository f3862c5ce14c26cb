/*
 * Follows payments whose end the app can't know at once: one cancelled at the bank, one whose
 * answer is lost, and one that goes through while the app is closed. Each test tops up from the
 * balance screen and compares what the page says with the payments or the ledger of the stand. A
 * second openBalance within a test serves as the restart of the app.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createPayments} from '~/stand/domains/payments/createPayments'
import {createLedger} from '~/stand/ledger/createLedger'
import type {App} from './App'
import {BidForm} from './BidForm'
import {expect, test} from './test'

const {marina} = SAMPLE_ACCOUNTS
const SUCCESS = 'Платёж прошёл успешно'
const LATER = {timeout: 20_000}

const payButton = (page: Page) => page.getByTestId('submit_payment_button').filter({visible: true}).last()

async function openBalance(app: App) {
  await app.open({as: 'marina'})
  await app.page.getByTestId('balance_tab').tap()
}

async function typeAmount(page: Page, amount: string) {
  // The field fills itself with 3000. Typing before that is there could lose the typed amount to
  // it.
  await expect(page.getByTestId('amount_input')).toHaveValue('3000')
  await page.getByTestId('amount_input').fill(amount)
  await expect(page.getByTestId('payment_amount')).toHaveText(`${amount} ₽`)
  await expect(page.getByTestId('payment_method_selector')).toBeVisible()
}

test('a top-up that was cancelled at the bank is not announced when a card pays as much for a bid', async ({
  app,
  page,
  stand,
}) => {
  // Without bonuses the bid costs more than the least top-up.
  stand.use(createLedger).add(marina.id, {kind: 'correction', money: 0, bonus: -1000})
  await openBalance(app)
  await typeAmount(page, '171')
  const form = new BidForm(app, stand)
  await form.payWith('Новая карта')
  await payButton(page).tap()
  await page.getByText('Не сейчас').tap()
  await page.frameLocator('iframe').getByText('Отмена').tap()
  await expect(page.getByText('Оплата не поступила')).toBeVisible(LATER)

  await form.card.open('leadGeneration')
  await form.openFromCard()
  await form.comment.fill('Добрый день!')
  // The bid costs 171, exactly the amount of the cancelled top-up, so a match by amount alone
  // would take this payment for the earlier one.
  await form.payWith('VISA')
  await expect(form.screen.getByTestId('payment_amount')).toHaveText('171 ₽')
  await form.button.tap()
  await app.expectRoute('chat')
  expect(form.money()).toEqual(['topUp 171', 'bid -171'])
  await app.leaveAndReturn()
  await expect(page.getByText(SUCCESS)).toBeHidden()
})

test('a top-up whose answer was lost is still in doubt after a restart, and only who knows the risk pays again', async ({
  app,
  page,
  stand,
}) => {
  await openBalance(app)
  await typeAmount(page, '500')
  // The request is lost before the stand records a payment, as the empty list below shows. The app
  // sees only a missing answer, so it has to warn that the money may be gone.
  stand.rules.add({name: 'createPayment', drop: 'before', times: 1})
  await payButton(page).tap()
  const question = page.getByRole('alertdialog')
  await expect(question).toContainText('деньги могли списаться')

  await openBalance(app)
  await typeAmount(page, '500')
  await payButton(page).tap()
  await expect(question).toContainText('Прошлый платёж на 500 ₽ мог пройти')
  await question.getByText('Подождать').tap()
  // Neither attempt has made a payment: the first was dropped, and the second stopped at the
  // question.
  expect(stand.use(createPayments).of(marina.id)).toEqual([])

  await payButton(page).tap()
  await question.getByRole('button', {name: 'Оплатить ещё раз'}).tap()
  await expect(page.getByText(SUCCESS)).toBeVisible(LATER)
  expect(stand.use(createPayments).of(marina.id)).toHaveLength(1)
})

test('a top-up that went through while the app was closed is told of at the next start', async ({
  app,
  page,
  stand,
}) => {
  await openBalance(app)
  await typeAmount(page, '500')
  // The stand makes the payment but keeps its answer back. The rule works once, so the later
  // payment is answered as usual.
  stand.rules.add({name: 'createPayment', hold: true, times: 1})
  await payButton(page).tap()
  // Reopening the app before this could cut the request off on its way, and there would be no
  // payment to tell of.
  await expect.poll(() => stand.use(createPayments).of(marina.id)).toHaveLength(1)

  await openBalance(app)
  await expect(page.getByText('Прошлый платёж на 500 ₽ прошёл')).toBeVisible(LATER)
  await typeAmount(page, '500')
  await payButton(page).tap()
  await expect(page.getByText(SUCCESS)).toBeVisible(LATER)
  // One is the held payment, the other the new one: a payment known to have gone through doesn't
  // stand in the way of the next.
  expect(stand.use(createPayments).of(marina.id)).toHaveLength(2)
})
