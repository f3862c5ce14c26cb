import {createOrders} from '~/stand/domains/board/createOrders'
import {expect, test} from './test'

test('orders come back after a failure', async ({app, stand}) => {
  stand.rules.add({name: 'KeSearchBoardItems', status: 500, times: 1})
  await app.open({as: 'marina'})

  await expect(app.page.getByText('Не получилось загрузить заказы')).toBeVisible()
  await app.page.getByRole('button', {name: 'Ещё раз'}).tap()

  await expect(app.page.getByTestId(/^order_snippet_view_/).first()).toBeVisible()
})

test('scrolling reaches the orders of later pages', async ({app, stand}) => {
  const far = stand.use(createOrders).all()[30]
  await app.open({as: 'marina'})
  await expect(app.page.getByTestId(/^order_snippet_view_/).first()).toBeVisible()

  await app.page.mouse.move(200, 500)
  await expect(async () => {
    await app.page.mouse.wheel(0, 700)
    await expect(app.page.getByTestId(`order_snippet_view_${far?.id}`)).toBeInViewport({timeout: 200})
  }).toPass()
})
