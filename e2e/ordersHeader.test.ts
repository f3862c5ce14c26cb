import {Board} from './Board'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'

const COMFORT = 'KePrepComfortSubscription'

test('the comfort button leads to the subscription, and on return shows what the server says then', async ({
  app,
  stand,
}) => {
  const button = app.page.getByTestId('comfort_subscription_button')
  await new Board(app, stand).open()
  await button.getByText('Комфорт').tap()
  await app.expectRoute('ZelkoComfortSubscription', {fromPage: 'board'})

  const kePrepComfortSubscription = {isActive: true, entryPoint: {text: 'Комфорт', action: 'SOMETHING_NEW'}}
  stand.rules.add({name: COMFORT, data: {me: {profile: {kePrepComfortSubscription}}}})
  await app.phone(phone => phone.back())
  await expect(button).toHaveText('')
  await button.tap()

  await app.page.getByTestId('open_orders_map_toggle').tap()
  await app.expectRoute('ordersMapScreen')
  await expect
    .poll(() => sentEvents(stand, /^(WidgetInteracted|BoardMapClick)$/), {timeout: 15_000})
    .toMatchObject([{widget_name: 'ZelkoComfortSubscriptionEntryPoint'}, {action: 'BoardMapClick'}])
  expect(stand.journal.entries.filter(({name}) => name === COMFORT)).toHaveLength(2)
})
