/*
 * Drives the profile tab and the screens and sheets opened from it, with a simulated phone that
 * supplies photos, changes the app's state and records calls to its facilities. A test usually
 * signs in as a sample account, opens the tab through a shared step and then makes the stand fail,
 * hold or alter a named request. Results are read from the page, from the requests the stand
 * received and from the phone's recorded calls. Counts that serve as a baseline are taken before
 * the step that should raise them.
 */
import {SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {createProfiles} from '~/stand/domains/profile/createProfiles'
import type {App} from './App'
import {drag} from './gestures'
import {Login} from './Login'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {pressAgain, sent} from './writes'

/**
 * The parameters are handed to the callback as its second argument and not taken from the
 * surrounding scope.
 */
const goToProfile = (app: App, params: object = {}) =>
  app.phone((phone, given) => phone.app.navigation.goTo('profileScreen', given), params)

/**
 * Gives the first argument of the latest call to the named facility, or undefined while there has
 * been none, so it can be polled from the start.
 */
const lastCall = (app: App, facility: string) =>
  app.phone((phone, name) => phone.calls(name).at(-1)?.args[0], facility)

async function openProfile(app: App, as: SampleAccount) {
  await app.open({as})
  await expect(app.page.getByTestId('profile_tab')).toBeVisible()
  if (as === 'irina') {
    // A message of the server lies over her tabs.
    await expect(app.page.getByRole('dialog')).toBeVisible()
    // The dialog has to be closed first, or the tap on the tab below would not get through.
    await app.phone(phone => phone.back())
  }
  await app.page.getByTestId('profile_tab').tap()
  await expect(app.page.getByTestId('profile_head')).toBeVisible()
}

const photoOf = (app: App) => app.page.getByTestId('profile_avatar').locator('img')

/**
 * The phone is told which picture to hand over before the gallery button is tapped, because the
 * tap is what asks for it.
 */
async function pickPhoto(app: App, site: string) {
  await app.phone((phone, uri) => phone.pick([{uri}]), `${site}/avatars/woman-3.png`)
  await app.page.getByText('Выбрать из галереи').tap()
}

test("the tab shows the known sections in the server's order, and an edit is there on return", async ({
  app,
}) => {
  const {page} = app
  await openProfile(app, 'marina')
  const sections = page.getByTestId('profile_scrollview')
  // The s flag lets the gaps between headings span line breaks. The pattern fixes the order of the
  // sections and, by its end anchor, that the statistics come last. Text between the headings is
  // left open.
  await expect(sections).toHaveText(
    /Соколова Марина.*О себе.*Контакты.*Услуги.*Где вы работаете.*Фото работ.*Образование и опыт.*Анкета на сайте.*Моя статистика$/s,
  )
  await expect(sections).not.toContainText('Виджет')

  await page.getByTestId('general_info_header').tap()
  await app.expectRoute('ProfileInfoEdit', {item: {code: 'ugc2'}})
  await page.getByRole('textbox').fill('Коротко о себе')
  await page.getByText('Сохранить').tap()
  await expect(sections).toContainText('Коротко о себе')
  // The new text is short enough to be shown whole, so the link that unfolds a longer one must be
  // gone.
  await expect(sections).not.toContainText('Смотреть всё')
})

test('a text about oneself that the phone took away half-written comes back, and asks before it replaces a newer one', async ({
  app,
  stand,
}) => {
  const {page} = app
  // This is the stand's own record. Writing to it further down plays the part of an edit made on
  // the site.
  const profile = stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina)
  const input = page.getByTestId('profile_info_input')
  const openText = async () => {
    await page.getByTestId('general_info_header').tap()
    await app.expectRoute('ProfileInfoEdit')
  }
  await openProfile(app, 'marina')
  await openText()
  await input.fill('Двадцать лет в школе')
  // Going to the background is the last thing the app hears before it is opened anew, so the text
  // must have been kept by then.
  await app.phone(phone => phone.state('background'))

  await openProfile(app, 'marina')
  await openText()
  await expect(input).toHaveValue('Двадцать лет в школе')
  await app.expectToast('Вернули несохранённый текст')
  // A push about new orders closes it too.
  await app.follow('kedesk-react-app://zelko.example/orders')
  await app.expectRoute('OrdersBoard')

  // The stored text now differs from the one the draft was begun on. That is why the next opening
  // asks, where the previous one restored the draft with just a toast.
  profile.about = 'Написано на сайте'
  await page.getByTestId('profile_tab').tap()
  await expect(page.getByTestId('profile_scrollview')).toContainText('Написано на сайте')
  await openText()
  await expect(page.getByRole('alertdialog')).toContainText('Вернуть несохранённый текст?')
  // While the question is open the field holds the newer text, so nothing is replaced before the
  // answer.
  await expect(input).toHaveValue('Написано на сайте')
  await page.getByRole('button', {name: 'Вернуть'}).tap()
  await expect(input).toHaveValue('Двадцать лет в школе')

  // Leaving without saving gives the restored draft up. The next opening shows the site's text
  // without it, and the phone's storage must have lost it too.
  await app.phone(phone => phone.back())
  await app.expectRoute('profileScreen')
  await openText()
  await expect(input).toHaveValue('Написано на сайте')
  await expect.poll(() => app.stored('unfinished')).not.toContain('Двадцать')
})

test('a failed first opening shows one alert, whose retry brings the profile and its photos', async ({
  app,
  stand,
}) => {
  const {page} = app
  await app.open({as: 'marina'})
  await expect(page.getByTestId('profile_tab')).toBeVisible()
  // The rules are added once the tab is visible and before it is tapped, so they hit the first
  // opening of the profile.
  stand.rules.add({name: 'getProfileScreen', status: 500})
  stand.rules.add({name: 'getPfiles', status: 500})
  await page.getByTestId('profile_tab').tap()
  // Both failures must have been asked for before the rules are cleared. Otherwise a late request
  // would succeed and the alert would have less to retry.
  await expect.poll(() => sent(stand, 'getPfiles')).toHaveLength(1)
  await expect.poll(() => sent(stand, 'getProfileScreen')).toHaveLength(1)

  stand.rules.clear()
  await page.getByText('Ещё раз', {exact: true}).tap()
  await expect(page.getByTestId('profile_head')).toBeVisible()
  // Two in total, one failed and one from the retry: a single button press loads the photos along
  // with the profile.
  await expect.poll(() => sent(stand, 'getPfiles')).toHaveLength(2)
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('a block whose load has failed is there at the next visit', async ({app, stand}) => {
  const {page} = app
  const block = page.getByTestId('edu_header')
  // Fails only once, so the second visit to the tab can load the block.
  stand.rules.add({name: 'getOiOScreen', times: 1, status: 500})
  await openProfile(app, 'marina')
  await expect.poll(() => sent(stand, 'getOiOScreen')).toHaveLength(1)
  // Another section is on the page by now, so the missing block is not just a page that hasn't
  // been drawn yet.
  await expect(page.getByText('Где вы работаете')).toBeAttached()
  await expect(block).toHaveCount(0)

  await page.getByTestId('new_orders_tab').tap()
  await page.getByTestId('profile_tab').tap()
  await expect(block).toBeAttached()
})

test("the app's return to the tab shows what was changed on the site, and fails in silence", async ({
  app,
  stand,
}) => {
  const {page} = app
  const sections = page.getByTestId('profile_scrollview')
  await openProfile(app, 'marina')
  // The head may be older than the sections.
  await expect(sections).toContainText('О себе')
  stand.rules.add({name: 'getProfileScreen', status: 500})
  await app.leaveAndReturn()
  // The journal must show the failed answer before the rule is cleared, or the test could pass
  // without any failure having happened.
  await expect.poll(() => stand.journal.entries.some(({status}) => status === 500)).toBe(true)
  stand.rules.clear()

  stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina).about = 'Готовлю к олимпиадам'
  // A return that comes before the failure shares it.
  await expect(async () => {
    await app.leaveAndReturn()
    await expect(sections).toContainText('Готовлю к олимпиадам', {timeout: 2000})
  }).toPass()
  // Looked at after the successful return, so an alert left over from the failed one would still
  // be found.
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('a restored profile gets pushes at once, even when it cannot be reloaded', async ({app, stand}) => {
  stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina).activ = -3
  // The first start doesn't know the profile yet and opens the board. It must not leave the phone bound to pushes.
  stand.rules.add({name: 'PpnsDeviceLogin', status: 500})
  await app.open({as: 'marina'})
  // The second start opens the suspended screen only if the profile is already stored on the
  // phone, so the test waits for that before it opens the app again.
  await expect.poll(() => app.stored('PROFILE_KEY')).toContain('"activ":-3')
  await app.open({as: 'marina'})
  await app.expectRoute('SuspendedProfileScreen')

  stand.rules.clear()
  // Clearing the rules lets the push login succeed, while reloading the profile now fails. The
  // login must therefore not depend on that reload.
  stand.rules.add({name: 'getProfile', status: 500})
  // Failed logins from both starts may be in the list already, so exactly one more is expected and
  // not a fixed number.
  const before = sent(stand, 'PpnsDeviceLogin').length
  await app.page.getByTestId('restore_button').tap()
  await expect.poll(() => sent(stand, 'PpnsDeviceLogin').length).toBe(before + 1)
})

test('a new photo is sent again after a failure, and every link opens the sheet', async ({app, stand}) => {
  const {page} = app
  const sheet = page.getByText('Каким должно быть фото')
  await openProfile(app, 'marina')
  await goToProfile(app, {actionParam: 'ACTION_MODAL_CHANGE_AVATAR'})
  await page.getByTestId('modal_close_button').tap()
  await expect(sheet).toBeHidden()
  // The same link with the same parameter is followed a second time. It has to open the sheet
  // again, although nothing in the parameters has changed since it was closed.
  await goToProfile(app, {actionParam: 'ACTION_MODAL_CHANGE_AVATAR'})
  await expect(page.getByText('можем попросить заново пройти проверку')).toBeVisible()

  stand.rules.add({name: 'loadAvatar', times: 1, status: 500})
  await pickPhoto(app, stand.url)
  await expect(page.getByRole('alertdialog', {name: 'Не удалось загрузить фото'})).toBeVisible()
  // After the failed upload the former photo is still in place.
  await expect(photoOf(app)).toHaveAttribute('src', /woman-1/)

  // The second upload is held, so the state during sending can be seen: the button for changing
  // the photo must be away until the answer comes.
  stand.rules.add({name: 'loadAvatar', times: 1, hold: true})
  await page.getByText('Ещё раз', {exact: true}).tap()
  await expect.poll(() => sent(stand, 'loadAvatar')).toHaveLength(2)
  await expect(page.getByLabel('Изменить фото')).toBeHidden()
  // Counted while the upload is still held, so a higher number later means that the notices were
  // loaded again after it.
  const noticeLoads = sent(stand, 'KeProfileHeadInfoNotices').length
  stand.rules.release()
  await expect(photoOf(app)).toHaveAttribute('src', /uploaded-avatars/)
  // A notice may have been about the former photo.
  await expect.poll(() => sent(stand, 'KeProfileHeadInfoNotices').length).toBeGreaterThan(noticeLoads)
})

test("the passport's name counts as saved only on a clean answer", async ({app, stand}) => {
  const {page} = app
  const fix = page.getByTestId('passport_verification_button')
  const update = page.getByText('Обновить ФИО', {exact: true})
  await openProfile(app, 'andrey')

  // This answer arrives as a success but carries an error in its content. The name must not be
  // taken as saved, and the server's words are shown.
  stand.rules.add({name: 'savePrepText', times: 1, data: {error: 'Имя уже на проверке'}})
  await fix.tap()
  await update.tap()
  await expect(page.getByRole('alertdialog')).toContainText('Имя уже на проверке')
  await page.getByText('OK').tap()
  await expect(update).toBeHidden()

  stand.rules.add({name: 'savePrepText', times: 1, status: 500})
  await pressAgain(fix, () => update.isVisible())
  await update.tap()
  // The retry in the alert sends the name again without going through the notice once more.
  await page.getByText('Ещё раз', {exact: true}).tap()
  await expect(page.getByTestId('profile_head')).toContainText('Котов Андрей Петрович')
  await expect(fix).toBeHidden()
  // The retouched photo is left.
  await expect(page.getByTestId('profile_tab')).toHaveText(/^1/)
  await page.getByLabel('Изменить имя').tap()
  await expect(page.getByTestId('profile_info_input')).toHaveValue('Котов Андрей Петрович')
  // Three identical requests: one answered with an error, one failed and one from the retry that
  // was accepted.
  expect(sent(stand, 'savePrepText')).toEqual(Array(3).fill({id: 'name', text: 'Котов Андрей Петрович'}))
  await expect
    .poll(() => sentEvents(stand, /^ProfileVerificationShow$/))
    .toEqual([{action: 'ProfileVerificationShow', verification_status: 3}])
})

test('a photo unlike the passport is replaced from the notice, and then the check can start', async ({
  app,
  stand,
}) => {
  const {page} = app
  const button = page.getByTestId('passport_verification_button')
  await openProfile(app, 'irina')
  await button.tap()
  await page.getByText('Загрузить другое фото').tap()
  await pickPhoto(app, stand.url)
  await expect(button).toHaveText('Подтвердить')
  // Pressing is tied to the request it should cause, not to a change on the page.
  await pressAgain(button, () => sent(stand, 'getSumSubSdk').length > 0)
  await expect.poll(() => lastCall(app, 'identityVerification')).toBeDefined()
})

test('a notice stays after a failed action, and closing the retouched photo accepts it', async ({
  app,
  stand,
}) => {
  const ACTION = 'ProcessKeProfileHeadInfoNoticeAction'
  const notice = app.page.getByTestId('notice_AVATAR_AI')
  await openProfile(app, 'andrey')

  // The error comes inside the answer and hits only the first action, so the later closing of the
  // notice can succeed.
  stand.rules.add({name: ACTION, times: 1, errors: [{message: 'Broken'}]})
  await notice.getByText('Не нужно').tap()
  await expect.poll(() => sent(stand, ACTION)).toMatchObject([{actionId: 'CANCEL', prepId: '1002'}])
  // The same notice is used again, which proves that the failed refusal has not removed it.
  await notice.getByLabel('Закрыть').tap()
  await expect(notice).toBeHidden()
  // Closing keeps the retouched picture as the profile's photo.
  await expect(photoOf(app)).toHaveAttribute('src', /man-2-light/)
  await expect(app.page.getByTestId('profile_tab')).toHaveText('1Анкета')

  const banner = {banner_type: 'AVATAR_AI', current_page: 'profile'}
  // Events of other notices are filtered out first. The comparison is exact, so a second view or
  // click of this one would fail the test.
  await expect
    .poll(() => sentEvents(stand, /^Banner/).filter(({banner_type}) => banner_type === 'AVATAR_AI'))
    .toEqual([
      {action: 'BannerView', ...banner},
      {action: 'BannerClick', ...banner, button: 'confirm'},
      {action: 'BannerClose', ...banner},
    ])
})

test('the profile and the invitation are shared', async ({app, stand}) => {
  const {page} = app
  await openProfile(app, 'marina')
  await page.getByLabel('Поделиться анкетой').tap()
  await page.getByTestId('share_vk').tap()
  // The link for the network carries a share mark, while the plain invitation to share below sends
  // the same address without it.
  await expect.poll(() => lastCall(app, 'links')).toBe(`${stand.url}/profile/1001?share=vk`)
  await page.getByLabel('Поделиться ссылкой').tap()
  await expect.poll(() => lastCall(app, 'share')).toEqual({message: `${stand.url}/profile/1001`})
  await page.getByText('Скопировать', {exact: true}).tap()
  await app.phone(phone => phone.back())

  await goToProfile(app, {actionParam: 'ACTION_MODAL_REFERRAL'})
  await page.getByText('Пригласить', {exact: true}).tap()
  await expect.poll(() => lastCall(app, 'share')).toHaveProperty('title')
})

test('the geography is brought into view each time it is asked for', async ({app, stand}) => {
  const {page} = app
  const title = page.getByText('Где вы работаете')
  await app.open({as: 'marina'})
  await expect(page.getByTestId('profile_tab')).toBeVisible()
  // The blocks above come late, and push it down.
  stand.rules.add({name: 'getOiOScreen', times: 1, hold: true})
  // The request for the geography comes while a block is still held back, so the page scrolls
  // before its final height is known.
  await goToProfile(app, {scrollToGeo: true})
  await expect(title).toBeInViewport()
  // Long after the page has come to rest.
  await page.waitForTimeout(1500)
  stand.rules.release()
  // Once the late block is in the page, the title must still be in view. Checking earlier would
  // prove nothing about the shift.
  await expect(page.getByText('Образование', {exact: true})).toBeAttached()
  await expect(title).toBeInViewport()

  const middle = {x: 200, y: 450}
  // A quick drag upwards moves the title out of view, so the second request has something to bring
  // back.
  await drag(page, middle, {by: {y: -350}, speed: 4000})
  await expect(title).not.toBeInViewport()
  await page.getByTestId('new_orders_tab').tap()
  // Same parameters as the first time, so the scroll must follow from the request itself and not
  // from a changed value.
  await goToProfile(app, {scrollToGeo: true})
  await expect(title).toBeInViewport()
})

test("the next specialist's tab holds nothing of the former one, not even while it loads", async ({
  app,
  stand,
}) => {
  const {page} = app
  const sections = page.getByTestId('profile_scrollview')
  // Fragments of her name, her texts, an album and her school. A single one of them in the next
  // account's tab fails the test.
  const MARINAS = /Соколова|Преподаю|Геометрия|Школа № 1826/
  await openProfile(app, 'marina')
  // Waits until her details are really on the page, so that there is something that could be left
  // behind.
  await expect(sections).toContainText('Школа № 1826')
  await page.getByTestId('settings_button').tap()
  await page.getByTestId('logout_button').click()
  await page.getByRole('button', {name: 'Выйти', exact: true}).last().click()
  await new Login(app, stand).signIn('02')
  await app.expectRoute('OrdersBoard')

  // With the answer held, the tab can be examined before the new profile arrives, when remains of
  // the old one would show most easily.
  stand.rules.add({name: 'getProfileScreen', hold: true})
  await page.getByTestId('profile_tab').tap()
  await expect(sections).toBeAttached()
  await expect(sections).not.toContainText(MARINAS)
  stand.rules.clear()
  stand.rules.release()
  await expect(sections).toHaveText(/Полина Зайцева.*Фото работ.*Образование и опыт/s)
  await expect(sections).not.toContainText(MARINAS)
})
