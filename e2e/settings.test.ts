/*
 * Changes settings the way a specialist does and compares what the stand was sent with what the
 * screen shows afterwards. Most tests begin with `openSettings`, which follows a link to the main
 * list and goes down through its rows. Rules on the stand hold or fail single methods, which puts
 * a save, a reload and a step back into a chosen order. The journal is not cleared here, so the
 * counts taken through `sent` run from the start of a test and include the loads made while
 * opening.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {createProfiles} from '~/stand/domains/profile/createProfiles'
import {createToggles} from '~/stand/domains/settings/createToggles'
import {type App, text} from './App'
import {Login} from './Login'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {doubleTap, pressAgain, sent} from './writes'

const SAVING_ERROR = 'Что-то пошло не так. Нам не удалось сохранить последние изменения.'
const OFFERS = 'Предложения от клиентов'

const row = (page: Page, code: string) => page.getByTestId(`settings_item_${code}`)
/**
 * `hasText` finds the title anywhere in the item's text, whatever its case. It has to fit a single
 * item, as Playwright refuses to act on a locator that matches several.
 */
const switchOf = (page: Page, title: string) =>
  page.getByTestId('switch_item').filter({hasText: title}).getByRole('switch')
/**
 * Looks only within the dialog, so a button of the same name on the screen beneath isn't pressed.
 */
const dialogButton = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', {name})
const input = (page: Page) => page.getByTestId('profile_info_input')
const back = (app: App) => app.phone(phone => phone.back())

/** Opens the main list, and then the given rows one after another. */
async function openSettings(app: App, codes: string[] = [], as: SampleAccount = 'marina', os = 'android') {
  // The codes go from the outside in: with `['notifications', 'messages']` the second row is
  // sought in the list that the first has opened. `click` waits for its row, so no pause is needed
  // between them.
  await app.open({as, with: {os, link: 'kedesk-react-app://zelko.example/settings'}})
  for (const code of codes) await row(app.page, code).click()
}

test.describe('a list', () => {
  test('saves quick changes one after another, and drops a load that a change has overtaken', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app, ['notifications'])
    await expect(row(page, 'news')).toBeVisible()
    // Opening has made the first load. Going back makes the second, which is held with the values
    // from before the changes.
    stand.rules.add({name: 'getProfileSettingsScreen', hold: true, times: 1})
    await back(app)
    await expect.poll(() => sent(stand, 'getProfileSettingsScreen')).toHaveLength(2)

    stand.rules.add({name: 'setToggleChecked', hold: true, times: 1})
    const offers = switchOf(page, OFFERS)
    // `setChecked` insists on the new state after its click, so the switch has to follow at once,
    // although the first save is still held.
    for (const checked of [false, true, false]) await offers.setChecked(checked)
    // Three changes were made and one request is out: the other two wait for its answer.
    await expect.poll(() => sent(stand, 'setToggleChecked')).toEqual([{id: 'viz', checked: false}])

    // Lets go of the old load and the first save together. The old load must not turn the switch
    // back on; after the three saves a third load brings the final state.
    stand.rules.release()
    await expect.poll(() => sent(stand, 'getProfileSettingsScreen')).toHaveLength(3)
    expect(sent(stand, 'setToggleChecked')).toMatchObject([
      {checked: false},
      {checked: true},
      {checked: false},
    ])
    await expect(offers).not.toBeChecked()
  })

  test('takes back a change that was not saved, also when it cannot load again', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app, ['notifications'])
    // This save succeeds, so 7:00 is what the server has, and what a failed change has to return
    // to.
    await page.getByTestId('time_from').selectOption('с 7:00')
    await expect
      .poll(() => sent(stand, 'saveNotificationSettings'))
      .toEqual([{time: {from: '07:00', to: '22:00'}}])

    stand.rules.add({name: 'saveNotificationSettings', hold: true, status: 500, times: 1})
    await switchOf(page, 'В любое время').click()
    // The row goes away while the save is still held, so the screen shows the change without
    // waiting for the answer.
    await expect(switchOf(page, 'Откладывать')).toBeHidden()
    await expect.poll(() => sent(stand, 'saveNotificationSettings')).toHaveLength(2)
    stand.rules.release()
    await app.expectToast(SAVING_ERROR)
    await expect(page.getByTestId('time_from')).toHaveValue('с 7:00')

    stand.rules.add({name: 'saveNotificationSettings', status: 500})
    // With the reload failing too, the earlier state can't come from the server. The app has to
    // restore it from what it remembers.
    stand.rules.add({name: 'getNotificationSettingsScreen', status: 500})
    await switchOf(page, 'Откладывать').click()
    await expect.poll(() => sent(stand, 'saveNotificationSettings')).toHaveLength(3)
    await expect(switchOf(page, 'Откладывать')).toBeChecked()

    await app.leaveAndReturn()
    await expect
      .poll(() => JSON.stringify(sentEvents(stand, /SettingsTimeChange/)))
      .toContain('с 07:00 до 22:00,с 00:00 до 00:00')
  })

  for (const [code, method, expected] of [
    ['notifications', 'getNotificationSettingsScreen', 'news'],
    ['contacts', 'getProfileContactsScreen', 'email'],
  ] as const) {
    test(`of ${code} that can't be loaded names the connection, and another try brings it`, async ({
      app,
      page,
      stand,
    }) => {
      await openSettings(app)
      await expect(row(page, code)).toBeVisible()
      await app.dontRepeatLoads()
      // Without `times` the rule lasts until `clear()`, which therefore comes before the dialog's
      // button is pressed.
      stand.rules.add({name: method, drop: 'before'})
      await row(page, code).click()
      await expect(page.getByRole('alertdialog')).toContainText('нет интернета')
      stand.rules.clear()
      await dialogButton(page, 'Ещё раз').click()
      await expect(row(page, expected)).toBeVisible()
    })
  }

  test('loads again after a save that it could not wait for', async ({app, page, stand}) => {
    await openSettings(app, ['wants'])
    stand.rules.add({name: 'setPrepWants', hold: true})
    await switchOf(page, 'Брать новые заказы').click()
    // Leaves while the save is held. The load counted next goes out before the save is answered,
    // so it can't be relied on for the pause; the row must learn of it after the release.
    await back(app)
    await expect.poll(() => sent(stand, 'getProfileSettingsScreen')).toHaveLength(2)

    stand.rules.release()
    await expect(row(page, 'wants')).toContainText('Перерыв до')
  })

  test('explains a locked switch, and logs out so that the next specialist meets their own settings', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app, [], 'polina')
    // Wait for a row that does come before checking one that must not: `toBeHidden` also passes on
    // a list that is still empty.
    await expect(row(page, 'contacts')).toBeVisible()
    await expect(row(page, 'widget')).toBeHidden()
    await text(page, 'Заказы из соседних городов').click()
    await dialogButton(page, 'Понятно').click()

    // Switches off for Polina what Marina has on, so that a value left over from one to the other
    // can be seen below.
    await switchOf(page, OFFERS).click()
    await expect.poll(() => stand.use(createToggles).isOn(SAMPLE_ACCOUNTS.polina.id, 'viz')).toBe(false)
    // Visits the contacts before logging out, so that the app has Polina's name loaded and could
    // show it to Marina by mistake.
    await row(page, 'contacts').click()
    await expect(row(page, 'name')).toContainText('Полина')
    await back(app)

    await page.getByTestId('logout_button').click()
    await dialogButton(page, 'Выйти').click()
    await new Login(app, stand).signIn('00')
    await app.expectRoute('OrdersBoard')
    expect(sent(stand, 'PpnsDeviceLogout')).toHaveLength(1)

    await app.phone(({app}) => app.navigation.goTo('SettingsScreen', {}))
    await expect(switchOf(page, OFFERS)).toBeChecked()
    await row(page, 'contacts').click()
    await expect(row(page, 'name')).toContainText('Марина')
  })
})

test.describe('the channels of a notification', () => {
  const saveButton = (page: Page) => page.getByTestId('toggle_list_submit_button')

  test('keep one on where that is required, and are saved once, after a retry', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app, ['notifications', 'messages'])
    // SMS and push are on at first and mail is off, so these two clicks leave nothing on.
    await switchOf(page, 'СМС').click()
    await switchOf(page, 'Пуш').click()
    await expect(page.getByText('Оставьте хотя бы один способ')).toBeVisible()
    await expect(saveButton(page)).toHaveAttribute('aria-disabled', 'true')

    // Fails the first save only; the retry goes through.
    stand.rules.add({name: 'saveNotificationSettings', status: 500, times: 1})
    await switchOf(page, 'Почта').click()
    await doubleTap(saveButton(page))
    await text(page, 'Попробовать снова').click()

    await app.expectRoute('SettingsScreen', {code: 'notifications'})
    await expect(page.getByTestId('text_messages')).toHaveText('Почта')
    const data = {messages: {toggles: {push: false, email: true, sms: false}}}
    // One entry is the failed save and the other its retry. A second tap that got through would
    // add a third.
    expect(sent(stand, 'saveNotificationSettings')).toEqual([data, data])
  })

  test('open as they were saved, also when the list beneath could not load again', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app, ['notifications', 'messages'])
    // From here on the list can't bring the new channels, so the screen has to open with what was
    // saved by the app itself.
    stand.rules.add({name: 'getNotificationSettingsScreen', status: 500})
    await switchOf(page, 'Пуш').click()
    await saveButton(page).click()
    await app.expectRoute('SettingsScreen', {code: 'notifications'})

    await row(page, 'messages').click()
    await switchOf(page, 'Почта').click()
    await saveButton(page).click()
    await app.expectRoute('SettingsScreen', {code: 'notifications'})
    // Only mail was touched the second time. If the screen had opened with the old values, push
    // would be true here.
    expect(sent(stand, 'saveNotificationSettings')[1]).toEqual({
      messages: {toggles: {push: false, email: true, sms: true}},
    })
  })

  test('tell of a save that fails after the screen was left', async ({app, page, stand}) => {
    await openSettings(app, ['notifications', 'messages'])
    stand.rules.add({name: 'saveNotificationSettings', hold: true, status: 500})
    await switchOf(page, 'СМС').click()
    await saveButton(page).click()
    await expect.poll(() => sent(stand, 'saveNotificationSettings')).toHaveLength(1)
    // The channel was on, and a click during the save leaves it on: the switches don't react until
    // the answer is there.
    await switchOf(page, 'Пуш').click()
    await expect(switchOf(page, 'Пуш')).toBeChecked()
    await back(app)
    // The screen has to be gone before the release, so that the error must be shown by something
    // that outlives it.
    await expect(saveButton(page)).toHaveCount(0)

    stand.rules.release()
    await app.expectToast(SAVING_ERROR)
    await app.expectRoute('SettingsScreen', {code: 'notifications'})
  })

  test('show the error bar where the list names no method to save them with', async ({app, page, stand}) => {
    const toggleList = [{code: 'sms', title: 'СМС', checked: false}]
    const items = [{type: 'toggle_list', code: 'news', title: 'Новости', toggleList}]
    // Added before opening, because it replaces the main list, which is the first to load. The
    // item has its channels but says nothing of how to save them.
    stand.rules.add({name: 'getProfileSettingsScreen', data: {items}})
    await openSettings(app, ['news'])
    await switchOf(page, 'СМС').click()
    await saveButton(page).click()
    await expect(text(page, SAVING_ERROR)).toBeVisible()
    await expect(saveButton(page)).toHaveText('Сохранить')
  })

  test('turn pushes on once the phone allows them', async ({app, page}) => {
    await openSettings(app, ['notifications'])
    // Blocked before the channels are opened, so that the click on push leads to the dialog and
    // not to a change.
    await app.phone(phone => phone.permission('notifications', 'blocked'))
    await row(page, 'news').click()
    await switchOf(page, 'Пуш').click()
    await dialogButton(page, 'Настройки').click()
    await expect(switchOf(page, 'Пуш')).not.toBeChecked()

    await app.phone(phone => phone.permission('notifications', 'granted'))
    // Nobody touches the switch again: coming back with the permission granted has to be enough to
    // finish the earlier click.
    await app.leaveAndReturn()
    await expect(switchOf(page, 'Пуш')).toBeChecked()
    await expect(saveButton(page)).toBeVisible()
  })
})

test.describe('a pause', () => {
  const takesOrders = (page: Page) => switchOf(page, 'Брать новые заказы')
  const dateField = (page: Page) => page.locator('input[type=date]')

  // Both sides of UTC, at an hour when it is another day there.
  for (const [timezoneId, now] of [
    ['Asia/Vladivostok', '2030-03-05T08:00:00+10:00'],
    ['America/Los_Angeles', '2030-03-05T22:00:00-08:00'],
  ] as const) {
    test.describe(timezoneId, () => {
      test.use({timezoneId})

      test('ends on the day that was picked; cancelling the dialog saves nothing', async ({
        app,
        page,
        stand,
      }) => {
        // The clock is set before the app opens, so that the app never sees the real date.
        await page.clock.install({time: now})
        await openSettings(app, ['wants'])
        await takesOrders(page).click()
        // The proposed day is tomorrow by the local calendar. It is March 5 in both places, while
        // in UTC it is still March 4 for Vladivostok (22:00) and already March 6 for Los Angeles
        // (06:00). A day counted in UTC would miss March 6 in either case.
        await expect(page.getByTestId('date_time_picker')).toContainText('6 марта 2030')

        await page.getByTestId('date_time_picker').click()
        await page.getByRole('button', {name: 'Отмена'}).click()
        await page.getByTestId('date_time_picker').click()
        await dateField(page).fill('2030-03-20')
        await page.getByRole('button', {name: 'ОК', exact: true}).click()

        await expect(row(page, 'wants')).toContainText('до 20 марта 2030')
        // Turning the switch off saves tomorrow by itself, and the picked day is saved after it.
        // The cancelled dialog adds nothing between them.
        expect(sent(stand, 'setPrepWants')).toEqual([
          {active: false, activationDate: '2030-03-06'},
          {active: false, activationDate: '2030-03-20'},
        ])
        await row(page, 'wants').click()
        await expect(page.getByTestId('date_time_picker')).toContainText('20 марта 2030')
      })
    })
  }

  test('that the marketplace has imposed cannot be ended', async ({app, page, stand}) => {
    // Changed on the stand before the app opens, so the first load already brings it.
    stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina).wants = -2
    await openSettings(app, ['wants'])
    await takesOrders(page).click()
    await expect(page.getByRole('alertdialog')).toContainText('Возможность изменить параметр отсутствует')
    await dialogButton(page, 'Хорошо').click()
    await expect(takesOrders(page)).not.toBeChecked()
    // The switch is refused before anything is sent, not put back after an answer.
    expect(sent(stand, 'setPrepWants')).toEqual([])
  })

  test('on an iPhone gets its last day by a button; a refusal keeps the screen', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app, ['wants'], 'marina', 'ios')
    await takesOrders(page).click()
    await dateField(page).fill('2099-01-15')

    // The request itself gets its answer, and only `success` in the data says no, so the app has
    // to read it to notice the refusal.
    stand.rules.add({name: 'setPrepWants', data: {success: false}, times: 1})
    await page.getByTestId('wants_submit_button').click()
    await app.expectToast(SAVING_ERROR)
    await app.expectRoute('WantsScreen')

    await doubleTap(page.getByTestId('wants_submit_button'))
    await expect(row(page, 'wants')).toContainText('до 15 января 2099')
    await app.expectRoute('SettingsScreen')
    // One for the switch, one for the refused press and one for the double tap, whose second touch
    // must send nothing.
    expect(sent(stand, 'setPrepWants')).toHaveLength(3)
  })
})

test.describe('personal data', () => {
  const saveButton = (page: Page) => page.getByTestId('accept_button')

  test('a section opened by a link is checked, saved once and not opened again', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app)
    await expect(row(page, 'contacts')).toBeVisible()
    await app.phone(({app}) => app.navigation.goTo('profileInfoScreen', {preopenedSectionCode: 'email'}))
    await expect(input(page)).toHaveValue('marina.sokolova@example.ru')
    // The button isn't offered as long as nothing has been changed.
    await expect(saveButton(page)).toBeHidden()

    // The three are stopped at different points. The empty address and "marina@mail" never leave
    // the app, as the list of saves below shows, while the one with a space is sent, and the
    // complaint comes after that.
    for (const [typed, complaint] of [
      ['', null],
      ['marina@mail', 'Убедитесь, что правильно ввели адрес'],
      ['моя marina@example.ru', 'В адресе не может быть пробелов'],
    ] as const) {
      await input(page).fill(typed)
      await saveButton(page).click()
      if (complaint) await expect(text(page, complaint)).toBeVisible()
    }
    await input(page).fill('marina@example.ru')
    await doubleTap(saveButton(page))

    await expect(row(page, 'email')).toContainText('marina@example.ru')
    // The row can be reached only if the section named by the link has not opened again on top of
    // the list.
    await row(page, 'bdt').click()
    await expect(input(page)).toHaveValue('12.03.1990')
    // Typed without dots, as digits only. April has no 31st, so this is refused in the app;
    // February 29 of 2000 exists and is sent as "2000-02-29".
    await input(page).fill('31042020')
    await saveButton(page).click()
    await app.expectToast('Введите корректную дату в формате дд.мм.гггг')
    await input(page).fill('29022000')
    await saveButton(page).click()

    await expect(row(page, 'bdt')).toContainText('29 февраля 2000')
    // The array has to match in length too, so neither the refused inputs nor the second tap may
    // have added a save.
    expect(sent(stand, 'savePrepText')).toMatchObject([
      {id: 'email', text: 'моя marina@example.ru'},
      {id: 'email', text: 'marina@example.ru', p_id: SAMPLE_ACCOUNTS.marina.id},
      {id: 'bdt', text: '2000-02-29'},
    ])
    expect(sent(stand, 'setModerationViewed')).toEqual([{profileItemCode: 'email'}])
  })

  test('a link to a section shows what the moderators have said since the last visit', async ({
    app,
    page,
    stand,
  }) => {
    const moderComment = 'Письма на этот адрес не доходят'
    await openSettings(app, ['contacts'])
    // The contacts are loaded once without any comment, so the app has an older email at hand.
    // After the minute that passes below, the link has to show the new answer and not that one.
    await expect(row(page, 'email')).toBeVisible()
    await back(app)
    await app.letTimePass(60_000)

    const status = {text: 'Не прошло проверку', moderStatus: 60, moderComment}
    const email = {code: 'email', title: 'Почта', text: 'marina@example.ru', status}
    stand.rules.add({name: 'getProfileContactsScreen', data: {items: [email]}})
    await app.phone(({app}) => app.navigation.goTo('profileInfoScreen', {preopenedSectionCode: 'email'}))
    await expect(page.getByText(moderComment)).toBeVisible()
  })

  test('a rejected name can be sent as it is; its late answer closes no other screen', async ({
    app,
    page,
    stand,
  }) => {
    await openSettings(app, ['contacts', 'name'], 'andrey')
    await expect(page.getByText('Отчество не совпадает с паспортом')).toBeVisible()
    await expect(text(page, 'Не прошло проверку')).toHaveCSS('color', 'rgb(224, 41, 53)')
    stand.rules.add({name: 'savePrepText', hold: true})
    // Nothing was typed: unlike an accepted value, a rejected one has its save button from the
    // start.
    await saveButton(page).click()
    await expect.poll(() => sent(stand, 'savePrepText')).toHaveLength(1)
    await back(app)
    // The step back closes the section and stays on the list. The late answer must not take
    // another step back from here, which the last check makes sure of.
    await app.expectRoute('profileInfoScreen')

    stand.rules.release()
    await dialogButton(page, 'Закрыть').click()
    await expect(row(page, 'name')).toContainText('На проверке')
    await app.expectRoute('profileInfoScreen')
  })
})

test.describe('on a small screen', () => {
  const size = {width: 360, height: 640}
  test.use({viewport: size, screen: size})

  // Where the field is null, the codes alone lead to the input; otherwise a field of the group has
  // to be opened first.
  for (const [codes, field, locator, button] of [
    [['contacts', 'name'], null, 'profile_info_input', 'accept_button'],
    [['visibleMarks'], 'Налоговый статус', 'select_pinf_comment_input', 'pinf_modal_submit_button'],
  ] as const) {
    test(`${locator} stays above the save button when the keyboard comes`, async ({app, page}) => {
      // The table is `as const` and its codes are readonly, so they are copied into an array that
      // `openSettings` accepts.
      await openSettings(app, [...codes], 'andrey')
      if (field) await text(page, field).click()
      await page.getByTestId(locator).click()
      await app.phone(phone => phone.keyboard(300))

      const bottomOf = (id: string) =>
        page.getByTestId(id).evaluate(element => element.getBoundingClientRect().bottom)
      // With a height of 640 and a keyboard of 300, the bottom of the button has to be above 340.
      // Polled, since the layout may take a moment to move.
      await expect.poll(() => bottomOf(button)).toBeLessThan(size.height - 300)
      // Compares the two bottoms: with the button ending at 330, the input would have to end above
      // 290, clear of the button and not behind it.
      await expect.poll(async () => (await bottomOf(button)) - (await bottomOf(locator))).toBeGreaterThan(40)
    })
  }
})

test.describe('the questionnaire', () => {
  test('a field is edited above its group, and opens again as the server has it', async ({
    app,
    page,
    stand,
  }) => {
    const comment = page.getByTestId('select_pinf_comment_input')
    const saveButton = page.getByTestId('pinf_modal_submit_button')
    await openSettings(app, ['visibleMarks'], 'polina')
    await text(page, 'Налоговый статус').click()
    await text(page, 'Нет данных').click()
    await page.getByTestId('select_item').getByText('ИП').tap()
    await saveButton.click()
    // This option requires a comment, so the first press is answered with a complaint and the
    // field stays open.
    await expect(text(page, 'Введите комментарий')).toBeVisible()

    await comment.fill('Выставлю счёт')
    await pressAgain(saveButton, () => sent(stand, 'SetPrepSelectOptionPinfSetting').length > 0)
    await app.expectRoute('portalHost', {name: 'PinfListModal'})
    // A single entry: the press without a comment sent nothing, and neither did the one repeated
    // after the save.
    expect(sent(stand, 'SetPrepSelectOptionPinfSetting')).toEqual([
      {code: 'taxStatus', option: 2, comment: 'Выставлю счёт'},
    ])

    await text(page, 'Языки общения').click()
    await text(page, 'Татарский').click()
    await saveButton.click()
    await app.expectRoute('portalHost', {name: 'PinfListModal'})
    expect(sent(stand, 'SetPrepMultiSelectPinfSetting')).toEqual([{code: 'languages', values: [4]}])

    // Opened a second time, the field has to show the saved comment and not what it was first
    // loaded with.
    await text(page, 'Налоговый статус').click()
    await expect(comment).toHaveValue('Выставлю счёт')
    // Closes the field only; the group beneath it is closed by its own button.
    await back(app)
    await text(page, 'Готово').click()
    await app.expectRoute('SettingsScreen')
  })

  test("a field that can't be loaded says so, and another try brings it", async ({app, page, stand}) => {
    stand.rules.add({name: 'PrepAnketaPinfFieldByType', times: 1, status: 500})
    await openSettings(app, ['visibleMarks'], 'polina')
    // The rule fails one load. If the app repeated it by itself, the second would succeed and the
    // message would never be seen.
    await app.dontRepeatLoads()
    await text(page, 'Налоговый статус').click()
    await expect(text(page, 'Обновить')).toBeVisible()
    await expect(page.getByTestId('pinf_modal_submit_button')).toHaveCount(0)
    await text(page, 'Обновить').click()
    await expect(page.getByTestId('select_pinf_comment_input')).toBeVisible()
  })

  test('a group that fails to load says so, and another try brings it', async ({app, page, stand}) => {
    // Held first and failed afterwards, so that the loader can be seen before the error takes its
    // place.
    stand.rules.add({name: 'PrepSettingsPinfsScreenItems', times: 1, hold: true, status: 500})
    await openSettings(app)
    await app.dontRepeatLoads()
    await row(page, 'visibleMarks').click()
    await expect(page.getByTestId('pinf_list_loader')).toBeVisible()
    // The request has to be at the stand before the release, or there would be nothing to let go.
    await expect.poll(() => sent(stand, 'PrepSettingsPinfsScreenItems')).toHaveLength(1)
    stand.rules.release()
    await text(page, 'Обновить').click()
    await expect(text(page, 'Налоговый статус')).toBeVisible()
  })
})
