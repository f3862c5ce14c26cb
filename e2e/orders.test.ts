import type {Locator, Page} from '@playwright/test'
import {createOrders} from '~/stand/domains/board/createOrders'
import {expect, test} from './test'

const BOARD = 'KeSearchBoardItems'

const firstOrder = (page: Page) => page.getByTestId(/^order_snippet_view_/).first()
const failure = (page: Page) => page.getByText('Не получилось загрузить заказы')
const retry = (page: Page) => page.getByRole('button', {name: 'Ещё раз'})

async function scrollTo(target: Locator) {
  await target.page().mouse.move(200, 500)
  await expect(async () => {
    await target.page().mouse.wheel(0, 500)
    await expect(target).toBeInViewport({timeout: 200})
  }).toPass({intervals: [0]})
}

test('orders come back after a failure', async ({app, stand}) => {
  stand.rules.add({name: BOARD, status: 500, times: 1, hold: true})
  await app.open({as: 'marina'})
  await expect(app.page.getByRole('progressbar')).toBeVisible()
  await expect.poll(() => stand.journal.entries.map(({name}) => name)).toContain(BOARD)

  stand.rules.release()
  await expect(failure(app.page)).toBeVisible()
  await retry(app.page).tap()

  await expect(firstOrder(app.page)).toBeVisible()
  await expect(failure(app.page)).toBeHidden()
})

test('a later page that is lost leaves the orders in place, and scrolling goes on after a retry', async ({
  app,
  stand,
}) => {
  const far = stand.use(createOrders).all()[30]
  stand.rules.add({name: BOARD, times: 1})
  stand.rules.add({name: BOARD, drop: 'before'})
  await app.open({as: 'marina'})
  await expect(firstOrder(app.page)).toBeVisible()

  await scrollTo(retry(app.page))
  await expect(firstOrder(app.page)).toBeAttached()
  stand.rules.clear()
  await retry(app.page).tap()

  await scrollTo(app.page.getByTestId(`order_snippet_view_${far?.id}`))
})

test('an answer that is lost once reaches the app as a failure, and the browser does not ask again by itself', async ({
  app,
  stand,
}) => {
  stand.rules.add({name: BOARD, drop: 'after', times: 1})
  await app.open({as: 'marina'})

  await expect(failure(app.page)).toBeVisible()
  expect(stand.journal.entries.filter(({name}) => name === BOARD)).toMatchObject([{status: 0}])
})

test('without a session the app says how to get in', async ({app}) => {
  await app.open()

  await expect(app.page.getByText('Чтобы увидеть заказы, откройте адрес')).toBeVisible()
})
