/*
 * Checks, against the events the stand has received, that an order is reported once the sheet is
 * dragged up and once more after a tap loads the list again.
 */
import {drag} from './gestures'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'

test("the map's orders are reported when its sheet opens, and again after each load", async ({
  app,
  stand,
}) => {
  const {page} = app
  // An event without an order_id stands in this list under its action.
  const viewed = () =>
    sentEvents(stand, /BoardOrderView|BoardBack/).map(({action, order_id}) => order_id ?? action)
  await app.open({as: 'marina', with: {gallery: 'mapRows'}})
  await expect(page.getByTestId('order_snippet_view_1')).toBeVisible()
  await page.getByText('Список').tap()

  await drag(page, {x: 200, y: 800}, {by: {y: -500}})
  await expect.poll(viewed, {timeout: 10_000}).toEqual(['BoardBack', '1'])

  await page.getByText('Заказы', {exact: true}).tap()
  await expect.poll(viewed, {timeout: 10_000}).toEqual(['BoardBack', '1', '1'])
})
