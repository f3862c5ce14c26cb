import {expect, test} from './test'

test('orders come back after a failure', async ({app, stand}) => {
  stand.rules.add({name: 'KeSearchBoardItems', status: 500, times: 1})
  await app.open({as: 'marina'})

  await expect(app.page.getByText('Не получилось загрузить заказы')).toBeVisible()
  await app.page.getByRole('button', {name: 'Ещё раз'}).tap()

  await expect(app.page.getByTestId(/^order_snippet_view_/).first()).toBeVisible()
})
