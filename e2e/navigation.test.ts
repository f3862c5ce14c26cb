/*
 * Drives the running app through its navigation: the tabs, the screens stacked over them, and the
 * windows that cover both. A test starts the app as a sample account, moves by taps, by goTo
 * inside the phone or by the back button, and then checks the current route or what the page
 * shows. Answers of the server are arranged on the stand before the start that is to meet them.
 * What no screen shows is read from the app's store or from the events the stand has received.
 */
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {createProfiles} from '~/stand/domains/profile/createProfiles'
import type {App} from './App'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'

const goTo = (app: App, name: string, params?: object) =>
  app.phone((phone, to) => phone.app.navigation.goTo(to.name, to.params), {name, params})
const pressBack = (app: App) => app.phone(phone => phone.back())

/**
 * Waits for the bar, so that no later step runs before the tabs are there. A second call starts
 * the app again, which the test of the server's window relies on.
 */
async function openTabs(app: App) {
  await app.open({as: 'marina'})
  await expect(app.page.getByTestId('new_orders_tab')).toBeVisible()
}

test('the tabs show what waits in them, and report every change of tab once', async ({app, stand}) => {
  const tab = (name: string) => app.page.getByTestId(`${name}_tab`)
  await app.open({as: 'andrey'})
  await expect(tab('balance')).toHaveText('-480 ₽')
  // One change under moderation and one notice.
  await expect(tab('profile')).toHaveText('2Анкета')
  await app.dispatch({type: 'SET_SUPPORT_CHAT_UNREAD_COUNT', payload: 120})
  await expect(tab('help')).toHaveText('99+Поддержка')

  // Seven taps, yet five changes of tab: new_orders is already open at the first tap, and the
  // second tap on balance stays where it is. With the opening at the start that makes six tab
  // events, and the balance page adds its banner.
  for (const name of ['new_orders', 'my_orders', 'profile', 'help', 'balance', 'balance', 'new_orders']) {
    await tab(name).tap()
  }
  await expect
    .poll(() =>
      sentEvents(stand, /(?<!Chat)TabOpen$|^BannerView$/).filter(
        // These two are reported by the pages, as they come into view.
        ({banner_type}) => banner_type !== 'Referral' && banner_type !== 'AVATAR_AI',
      ),
    )
    .toEqual([
      {action: 'NewOrdersTabOpen', from_page: '', tab_badge_counter: 0},
      {action: 'MyOrdersTabOpen'},
      {action: 'ProfileTabOpen'},
      {action: 'SupportTabOpen'},
      {action: 'BalanceTabOpen'},
      {action: 'BannerView', current_page: 'balance', banner_type: 'bonus'},
      {action: 'NewOrdersTabOpen', from_page: 'balance', tab_badge_counter: 0},
    ])
})

test('screens stack over the tabs, and every way back leads down through them and out of the app', async ({
  app,
}) => {
  await openTabs(app)
  await app.page.getByTestId('profile_tab').tap()
  await app.page.getByTestId('settings_button').tap()
  await expect(app.page.getByRole('heading', {name: 'Настройки'})).toBeVisible()
  await goTo(app, 'orderDetailsScreen', {orderId: orderIdOf('plain')})
  await goTo(app, 'orderDetailsScreen', {orderId: '2', shouldReloadOrderOnFocus: false})
  await app.expectRoute('orderDetailsScreen', {orderId: '2', shouldReloadOrderOnFocus: false})

  await pressBack(app)
  // The second card went on top instead of replacing the first. The first was opened without the
  // flag and still carries true, while the second kept the false it was given.
  await app.expectRoute('orderDetailsScreen', {orderId: orderIdOf('plain'), shouldReloadOrderOnFocus: true})
  await app.page.getByRole('button', {name: 'Назад'}).tap()
  await app.expectRoute('SettingsScreen', {code: 'main'})
  await app.page.getByRole('button', {name: 'Назад'}).tap()
  await app.expectRoute('profileScreen')
  // From a tab other than the board, back leads to the board first, and the next press leaves the
  // app. That leaves no route to check, so the date of hiding in the store is the proof.
  await pressBack(app)
  await app.expectRoute('OrdersBoard')

  await pressBack(app)
  await expect
    .poll(() => app.phone(async phone => (await phone.app.getStore()).getState().appLastHideDate))
    .not.toBe('')
})

test('a tab bar that fails to draw ends in the error screen', async ({app, stand}) => {
  stand.rules.add({name: 'KeProfileHeadInfoNotices', data: {me: {profile: {keProfileHeadInfoNotices: {}}}}})
  await app.open({as: 'marina'})
  await expect(app.page.getByText('У нас что-то сломалось')).toBeVisible()
  await expect(app.page.getByText('Попробовать еще раз')).toBeVisible()
})

test('going to a tab closes the screens above the tabs', async ({app}) => {
  await openTabs(app)
  await goTo(app, 'fillUpBalanceScreen')
  await goTo(app, 'orderDetailsScreen', {orderId: orderIdOf('plain')})
  await goTo(app, 'helpScreen')

  await expect(app.page.getByRole('heading', {name: 'Поддержка'})).toBeVisible()
  // One press reaches the board. Had goTo kept the order or the top-up below the tab, the press
  // would have ended there.
  await pressBack(app)
  await app.expectRoute('OrdersBoard')
})

test('a failure offers the support chat, and who comes back from it is thanked', async ({app}) => {
  const offer = app.page.getByText('У нас что-то сломалось')
  const thanks = app.page.getByText('Спасибо, что указали на ошибку')
  await openTabs(app)
  await goTo(app, 'fillUpBalanceScreen')

  // The flag in the store stands in for a failed request. The back button takes away the offer
  // alone, so the flag has to be raised again for the second half.
  await app.dispatch({type: 'SET_IS_RETRY_ERROR', payload: true})
  await expect(offer).toBeInViewport()
  await pressBack(app)
  await expect(offer).toBeHidden()
  await app.expectRoute('fillUpBalanceScreen')

  await app.dispatch({type: 'SET_IS_RETRY_ERROR', payload: true})
  await app.page.getByText('Написать в поддержку').tap()
  await app.expectRoute('supportChat')
  await expect(offer).toBeHidden()
  await expect(thanks).toBeHidden()

  // What the chat does when it is closed.
  await app.phone(
    async phone => void Object((await phone.app.navigation.getCurrentRoute())?.params).onGoBack(),
  )
  // The test itself calls onGoBack from the params of the chat's route; if the param were absent,
  // the call would throw and fail the test.
  await expect(thanks).toBeVisible()
  await app.page.getByText('Хорошо', {exact: true}).tap()
  await expect(thanks).toBeHidden()
})

test("the server's window comes on the second start when it is due on every other one, and its button opens the top-up", async ({
  app,
  stand,
}) => {
  stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina).startModal = {
    title: 'Скоро сгорят бонусы',
    frequency_of_occurrence: 2,
    blocks: [
      {
        items: [
          {
            type: 'PARAM',
            label: 'Сгорит',
            value: [{type: 'TEXT', text: '100 бонусов'}],
            valueType: 'DEFAULT',
          },
        ],
      },
    ],
    button: {text: 'Пополнить', action: 'bill'},
  }
  // The first start is not due, the second is. The window is set up before both, so that both are
  // counted.
  await openTabs(app)
  await openTabs(app)

  await expect(app.page.getByText('100 бонусов')).toBeVisible()
  await app.page.getByTestId('accept_button').tap()
  await expect(app.page.getByRole('heading', {name: 'Пополнить баланс'})).toBeVisible()
  await expect(app.page.getByText('Скоро сгорят бонусы')).toBeHidden()
})

test('the prompt for notifications notes that it was shown, and its button asks the phone', async ({app}) => {
  const requests = () =>
    app.phone(
      phone => phone.calls('permissions').filter(call => JSON.stringify(call).includes('request')).length,
    )
  await openTabs(app)
  await goTo(app, 'permissionStack')
  await expect(app.page.getByText('Узнавайте о новых заказах')).toBeVisible()
  expect(
    await app.phone(async phone => (await phone.app.getStore()).getState().notificationPermission.date),
  ).not.toBeNull()

  await app.phone(phone => phone.permission('notifications', 'denied'))
  // Taken after the permission is set, the count leaves out earlier requests, and the tap has to
  // add exactly one.
  const before = await requests()
  await app.page.getByText('Включить уведомления').tap()
  await expect.poll(requests).toBe(before + 1)
})

test('a suspended profile has the support chat, and no way back to the tabs', async ({app}) => {
  await openTabs(app)
  await goTo(app, 'suspendedProfileStack')
  await goTo(app, 'supportChat')
  await expect(app.page.getByText('С чем вам помочь?')).toBeVisible()
  await app.page.getByTestId('back_button').tap()

  await expect(app.page.getByRole('heading', {name: 'Анкета отключена'})).toBeVisible()
  // The tabs were opened before this stack. Had they stayed under it, this press would lead to the
  // board.
  await pressBack(app)
  await app.expectRoute('SuspendedProfileScreen')
})
