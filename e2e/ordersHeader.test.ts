import {Board} from './Board'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {requests} from './writes'

const COMFORT = 'KePrepComfortSubscription'

test('the comfort button leads to the subscription, and on return shows what the server says then', async ({
  app,
  stand,
}) => {
  const button = app.page.getByTestId('comfort_subscription_button')
  await new Board(app, stand).open()
  await button.getByText('Комфорт').tap()
  await app.expectRoute('ZelkoComfortSubscription', {fromPage: 'board'})
  // The board has asked once, and the screen asks for itself.
  const answers = () => requests(stand, COMFORT).filter(({status}) => status)
  await expect.poll(answers).toHaveLength(2)
  await app.page.getByTestId('comfort_tariff_basic').hover({trial: true})

  // An active subscription leaves the button without its text. An action that this version doesn't know does nothing,
  // and isn't reported as a click.
  const kePrepComfortSubscription = {isActive: true, entryPoint: {text: 'Комфорт', action: 'SOMETHING_NEW'}}
  stand.rules.add({name: COMFORT, data: {me: {profile: {kePrepComfortSubscription}}}})
  await app.phone(phone => phone.back())
  await expect(button).toHaveText('')
  await button.tap()

  await app.page.getByTestId('open_orders_map_toggle').tap()
  await app.expectRoute('ordersMapScreen')
  await expect
    .poll(() => sentEvents(stand, /^(WidgetInteracted|BoardMapClick)$/))
    .toMatchObject([{widget_name: 'ZelkoComfortSubscriptionEntryPoint'}, {action: 'BoardMapClick'}])
  expect(answers()).toHaveLength(3)
})
