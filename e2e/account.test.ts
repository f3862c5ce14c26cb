/*
 * Takes a specialist's account through its riskiest changes: a new phone, suspension, restoring
 * and deletion. A test opens a screen, bends an answer of the stand with a rule, acts on the page,
 * and then compares what the app shows with the requests that `sent` reads back. A rule has to be
 * added before the tap that causes its request, and one with `times: 1` leaves later requests to
 * the stand's usual answer. A held request stays unanswered until `stand.rules.release()`, so
 * whatever a test wants to happen meanwhile has to come before that call.
 */
import type {Page} from '@playwright/test'
import {createAccounts, SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {PIN} from '~/stand/domains/login/steps'
import {createProfiles} from '~/stand/domains/profile/createProfiles'
import {type App, text} from './App'
import {Login} from './Login'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {sent} from './writes'

/**
 * The number in the spelling in which the app shows and sends it. One test types it as 89165554433
 * and still expects this text, so the leading 8 has to become +7 and the spaces have to be put in.
 */
const NEW_PHONE = '+7 916 555 44 33'

const dialog = (page: Page) => page.getByRole('alertdialog')
/**
 * Looks only inside the dialog, so a button with the same words on the screen beneath is not hit.
 * The name matches as a part of the label, whatever its case.
 */
const press = (page: Page, name: string) => dialog(page).getByRole('button', {name}).tap()
const pinField = (page: Page) => page.getByTestId('sms_pin_input')
const continueButton = (page: Page) => page.getByTestId('phone_editor_continue')
/**
 * More than one of these buttons can be in the page, and Playwright refuses to tap a locator with
 * several matches, so the last one is taken.
 */
const confirmButton = (page: Page) => page.getByTestId('confirm_button').last()

/**
 * Comes in by the link to the profile and waits for that screen before it goes on to the wanted
 * one. The order matters to the tests: a changed phone and a cancelled deletion are both expected
 * to end on `profileInfoScreen`.
 */
async function openScreen(
  app: App,
  route: 'phoneEditor' | 'ProfileSuspendAndDeleteFlowScreen',
  as: SampleAccount,
) {
  await app.open({as, with: {link: 'kedesk-react-app://zelko/profile_info'}})
  await app.expectRoute('profileInfoScreen')
  await app.phone((phone, name) => phone.app.navigation.goTo(name), route)
}

const openRemoval = (app: App, as: SampleAccount) => openScreen(app, 'ProfileSuspendAndDeleteFlowScreen', as)

/**
 * Gives one choice per step and confirms each, the last one too. With 'Анкета создана по ошибке'
 * as the reason, that last confirmation already asks for the suspension, or opens the question
 * about an immediate deletion; with 'Дорогие отклики' one more step follows. A test that has to
 * stop before a confirmation taps the choice by itself.
 */
async function answer(page: Page, ...choices: string[]) {
  for (const choice of choices) {
    await text(page, choice).tap()
    await confirmButton(page).tap()
  }
}

test('the phone is changed by two codes, each checked once', async ({app, page, stand}) => {
  await openScreen(app, 'phoneEditor', 'marina')
  await expect(page.getByText('Пришлём его на: +7 999 000 •• ••')).toBeVisible()
  await continueButton(page).tap()

  // Only the first check gets this bare refusal, which shows as a general failure. The second code
  // reaches the stand's own check and is called wrong, so both messages are seen in one go.
  stand.rules.add({
    name: 'validateOldPrepsPhone',
    data: {validateOldPrepsPhone: {success: false}},
    times: 1,
  })
  await pinField(page).fill('9999')
  await expect(page.getByTestId('step_error')).toContainText('Что-то сломалось')
  await pinField(page).fill('0042')
  await expect(page.getByTestId('step_error')).toContainText('Неверный код')
  // A tap on the field after a failed code empties it, so the next code does not have to be typed
  // over the old one.
  await pinField(page).tap()
  await expect(pinField(page)).toHaveValue('')

  // While the check hangs, the same code arrives by SMS. The field is locked by then, and the
  // message must not start another check: 9999, 0042 and the right code make three.
  stand.rules.add({name: 'validateOldPrepsPhone', hold: true, times: 1})
  await pinField(page).fill(PIN)
  await expect(pinField(page)).not.toBeEditable()
  await app.phone((phone, code) => phone.sms(code), PIN)
  await expect.poll(() => sent(stand, 'validateOldPrepsPhone')).toHaveLength(3)
  stand.rules.release()

  const numberField = page.getByTestId('new_phone_input')
  // This number belongs to another sample account, so it is refused and the screen stays at the
  // number field.
  await numberField.fill(SAMPLE_ACCOUNTS.andrey.phone)
  await continueButton(page).tap()
  await expect(page.getByTestId('step_error')).toHaveText('Этот номер указан в другой анкете')

  // The number is edited while its code is on the way.
  stand.rules.add({name: 'requestCodeForPrepAction', hold: true, times: 1})
  await numberField.fill('89165554433')
  await continueButton(page).tap()
  await continueButton(page).tap()
  await numberField.fill('8916')
  await expect.poll(() => sent(stand, 'requestCodeForPrepAction')).toHaveLength(3)
  stand.rules.release()
  // The code belongs to the number that was in the field when it was asked for, so the screen
  // names that one and not the 8916 typed since.
  await expect(page.getByText(`На номер ${NEW_PHONE} отправлен`)).toBeVisible()
  // The number is changed all the same.
  stand.rules.add({name: 'changePrepsPhone', drop: 'after'})
  await pinField(page).fill(PIN)

  await app.expectRoute('profileInfoScreen')
  await expect(page.getByText(/916.+555.44.33/)).toHaveCount(1)
  // The poll above stops as soon as it sees three requests. A fourth that came later would slip by
  // it, so the count is taken again at the end.
  expect(sent(stand, 'requestCodeForPrepAction')).toHaveLength(3)
  // Codes of the phone change go out as numbers, which is why 0042 arrives as 42.
  expect(sent(stand, 'validateOldPrepsPhone')).toEqual([{pin: 9999}, {pin: 42}, {pin: 1234}])
  expect(sent(stand, 'changePrepsPhone')).toEqual([{oldPin: 1234, newPin: 1234, newPhone: NEW_PHONE}])
})

test('a code that was not sent is not announced', async ({app, page, stand}) => {
  stand.rules.add({name: 'requestCodeForPrepAction', status: 500, times: 1})
  await openScreen(app, 'phoneEditor', 'marina')
  await continueButton(page).tap()
  await expect(dialog(page)).toBeVisible()
  // An absent field counts as hidden, so this would pass at once on a screen that is still
  // loading. It tells something only after the dialog has shown that the failure was handled.
  await expect(pinField(page)).toBeHidden()
  await press(page, 'Ещё раз')
  await expect(pinField(page)).toBeFocused()
})

test('a profile without a phone starts at the new number', async ({app, page, stand}) => {
  // Has to be emptied before the app opens and loads the profile.
  stand.use(createProfiles).of(SAMPLE_ACCOUNTS.polina).phone = ''
  await openScreen(app, 'phoneEditor', 'polina')
  await page.getByTestId('new_phone_input').fill(NEW_PHONE)
  await expect(page.getByTestId('step_error')).toBeHidden()
  await continueButton(page).tap()
  await pinField(page).fill(PIN)
  await app.expectRoute('profileInfoScreen')
  // There was no old phone to confirm, so the request carries no `oldPin`.
  expect(sent(stand, 'changePrepsPhone')).toEqual([{newPin: 1234, newPhone: NEW_PHONE}])
})

test('a profile is suspended and restored, and the next visit starts from the first step', async ({
  app,
  page,
  stand,
}) => {
  stand.rules.add({name: 'suspendProfile', data: {result: 'error', message: 'Есть заказ в работе'}, times: 1})
  await openRemoval(app, 'marina')
  await answer(page, 'Отключить на время', 'Анкета создана по ошибке')
  await expect(dialog(page)).toContainText('Есть заказ в работе')
  await press(page, 'Закрыть')
  // The refusal leaves the step with its answer still chosen: confirming again is enough, and the
  // stand gets the same comment twice.
  await confirmButton(page).tap()
  await app.expectRoute('SuspendedProfileScreen')

  stand.rules.add({name: 'restoreProfile', status: 500, times: 1})
  await page.getByTestId('restore_button').tap()
  await press(page, 'Ещё раз')
  await app.expectRoute('profileScreen')
  // The stored record is text, and the pattern takes the digit after `"activ":` with its minus, if
  // any: 1 for a working profile, -3 for a suspended one. A missing record gives undefined and the
  // poll goes on.
  await expect
    .poll(() => app.stored('PROFILE_KEY').then(record => record?.match(/"activ":(-?\d)/)?.[1]))
    .toBe('1')

  await app.phone(phone => phone.app.navigation.goTo('ProfileSuspendAndDeleteFlowScreen'))
  await expect(text(page, 'Что сделать с анкетой?')).toBeVisible()
  expect(sent(stand, 'suspendProfile')).toEqual([{comment: 'mistake'}, {comment: 'mistake'}])
})

test('a suspended profile gets nothing of the app back, by no link and no restart', async ({
  app,
  page,
  stand,
}) => {
  await openRemoval(app, 'marina')
  await answer(page, 'Отключить на время', 'Дорогие отклики')
  // Only the answer is lost, and the analytics never give one.
  stand.rules.add({name: 'suspendProfile', drop: 'after'})
  stand.rules.add({name: 'logAnalytics', hold: true})
  await confirmButton(page).tap()
  await app.expectRoute('SuspendedProfileScreen')

  // No later load reminds the app of the suspension.
  stand.rules.add({name: 'getProfile', hold: true})
  // The last link is there for its visible effect. Its dialog about the confirmed mail proves that
  // links are still handled, while the route stays where it was.
  for (const path of ['orders', 'ke_forms?type=client_review', 'orders?emailConfirm=5'])
    await app.follow(`kedesk-react-app://zelko/${path}`)
  await expect(dialog(page)).toContainText('Почта подтверждена')
  await app.expectRoute('SuspendedProfileScreen')

  // Starts again from what the phone has stored. With `getProfile` still held, the suspension
  // cannot be learnt from a fresh profile.
  await app.open()
  await app.expectRoute('SuspendedProfileScreen')
  // Stricter than hidden: the board must not even be mounted beneath the suspended screen.
  await expect(page.getByTestId('new_orders_tab')).not.toBeAttached()
})

test('a profile that was restored elsewhere gets the app back, and so does one whose restore went unanswered', async ({
  app,
  page,
  stand,
}) => {
  const profile = stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina)
  // Suspends the profile on the stand, behind the app's back, and then leaves and returns until
  // the app has noticed. The short timeout inside ends a fruitless round early, so that the next
  // return can trigger another load.
  async function suspend() {
    profile.activ = -3
    // A load that was under way before tells nothing of it yet.
    await expect(async () => {
      await app.leaveAndReturn()
      await expect(page.getByTestId('restore_button')).toBeVisible({timeout: 2000})
    }).toPass()
  }
  await app.open({as: 'marina', with: {link: 'kedesk-react-app://zelko/profile'}})
  await app.expectRoute('profileScreen')

  await suspend()
  await text(page, 'Написать в поддержку').tap()
  await app.expectRoute('supportChat')
  // Restored while the support chat covers the suspended screen, so the way back has to lead into
  // the app.
  profile.activ = 1
  await app.phone(phone => phone.back())
  await app.expectRoute('profileScreen')

  await suspend()
  profile.activ = 1
  await app.open()
  await app.expectRoute('profileScreen')

  await suspend()
  profile.activ = 1
  await app.follow('kedesk-react-app://zelko/profile_info')
  await app.expectRoute('profileInfoScreen')
  // The link opened a screen of its own; going back shows that the usual screens lie beneath it
  // again.
  await app.phone(phone => phone.back())
  await app.expectRoute('profileScreen')

  await suspend()
  // Without `times` each attempt loses its answer, so the app has to learn of the restored profile
  // in some other way than from this request.
  stand.rules.add({name: 'restoreProfile', drop: 'after'})
  await page.getByTestId('restore_button').tap()
  await app.expectRoute('profileScreen')
})

test('a deletion whose answer is lost logs out, and waits for no silent server', async ({
  app,
  page,
  stand,
}) => {
  await openRemoval(app, 'polina')
  await answer(page, 'Удалить навсегда', 'Анкета создана по ошибке')
  stand.rules.add({name: 'deleteProfile', drop: 'after'})
  // Neither request is ever answered here, so a logout that waited for one of them would not reach
  // the onboarding. A held request still counts as sent, which the last check relies on.
  for (const name of ['logAnalytics', 'PpnsDeviceLogout']) stand.rules.add({name, hold: true})
  await press(page, 'Удалить')
  await app.expectRoute('onboarding')
  expect(await app.stored('secure.STORAGE_JWT_TOKEN')).toBeNull()
  expect(sent(stand, 'PpnsDeviceLogout')).toHaveLength(1)
})

test('a refused session leads to the login, with no retry left over it', async ({app, page, stand}) => {
  await openRemoval(app, 'marina')
  await answer(page, 'Отключить на время', 'Дорогие отклики')
  // The session may end only once this last step is loaded. Ended sooner, it would make the
  // loading of the step fail instead of the suspension.
  await expect(text(page, 'Отключить анкету?')).toBeVisible()
  stand.use(createAccounts).endSessions(SAMPLE_ACCOUNTS.marina.id)
  await confirmButton(page).tap()
  await app.expectRoute('onboarding')
  expect(sent(stand, 'suspendProfile')).toHaveLength(1)
  await expect(dialog(page)).toBeHidden()
})

test('a failed step is asked for again with the same answers', async ({app, page, stand}) => {
  await openRemoval(app, 'marina')
  await text(page, 'Удалить навсегда').tap()
  stand.rules.add({name: 'getSuspensionAndDeleteInfo', status: 500, times: 1})
  await confirmButton(page).tap()
  await press(page, 'Отмена')
  await confirmButton(page).tap()
  await expect(text(page, 'Расскажите, почему уходите')).toBeVisible()
  // The empty request loads the first step when the screen opens. The other two are the failed one
  // and its repetition, both with the choice made before.
  expect(sent(stand, 'getSuspensionAndDeleteInfo')).toEqual([{}, {intent: 'delete'}, {intent: 'delete'}])
})

test('a step that comes after the screen was left does not run its action', async ({app, page, stand}) => {
  await openRemoval(app, 'marina')
  await answer(page, 'Отключить на время')
  await text(page, 'Анкета создана по ошибке').tap()
  stand.rules.add({name: 'getSuspensionAndDeleteInfo', hold: true, times: 1})
  await confirmButton(page).tap()
  // The third request follows the opening and the first answer. It has to be under way before the
  // screen is left, or there would be no late step to arrive.
  await expect.poll(() => sent(stand, 'getSuspensionAndDeleteInfo')).toHaveLength(3)
  await app.phone(phone => phone.back())
  stand.rules.release()

  await app.phone(phone => phone.app.navigation.goTo('ProfileSuspendAndDeleteFlowScreen'))
  await expect(text(page, 'Что сделать с анкетой?')).toBeVisible()
  // With this reason the step that arrives would suspend the profile at once, as an earlier test
  // shows, so an empty list proves that it was ignored.
  expect(sent(stand, 'suspendProfile')).toEqual([])
})

test('a deletion by code logs out only after the right one', async ({app, page, stand}) => {
  stand.rules.add({name: 'requestDeleteProfile', status: 500, times: 1})
  await openRemoval(app, 'marina')
  await answer(page, 'Удалить навсегда', 'Дорогие отклики')
  await text(page, 'Удалить анкету').tap()
  await expect(dialog(page)).toBeVisible()
  await expect(pinField(page)).toBeHidden()
  await press(page, 'Ещё раз')

  stand.rules.add({name: 'deleteProfile', data: {result: 'error'}, times: 1})
  await pinField(page).fill('1111')
  await expect(page.getByTestId('step_error')).toContainText('Что-то сломалось')
  await pinField(page).fill('2222')
  await expect(page.getByTestId('step_error')).toContainText('Неверный код')
  await pinField(page).fill(PIN)
  await app.expectRoute('onboarding')
  expect(await app.stored('secure.STORAGE_JWT_TOKEN')).toBeNull()
  // The last of three attempts. Here the code goes out as text, unlike in the change of the phone.
  expect(sent(stand, 'deleteProfile').at(-1)).toEqual({pin: PIN, reason: 'expensive'})
  // Each of the three codes gives a submit, a confirm and an outcome: two errors, then a success.
  // The failed request for the code leaves no second start behind.
  expect(sentEvents(stand, /^(ProfileRemove|SmsVerification)/).map(({action}) => action)).toEqual([
    'ProfileRemoveOpen',
    'ProfileRemoveReasonOpen',
    'ProfileRemoveReasonSubmit',
    'ProfileRemoveWarningOpen',
    'SmsVerificationStart',
    'SmsVerificationSubmit',
    'ProfileRemoveConfirm',
    'SmsVerificationError',
    'SmsVerificationSubmit',
    'ProfileRemoveConfirm',
    'SmsVerificationError',
    'SmsVerificationSubmit',
    'ProfileRemoveConfirm',
    'SmsVerificationSuccess',
    'ProfileRemoveSuccess',
  ])
})

test('a refused deletion stays on its step, and cancelling an immediate one leaves', async ({
  app,
  page,
  stand,
}) => {
  stand.rules.add({name: 'deleteProfile', data: {result: 'error'}, times: 1})
  await openRemoval(app, 'polina')
  await answer(page, 'Удалить навсегда', 'Анкета создана по ошибке')
  await press(page, 'Удалить')
  await expect(dialog(page)).toContainText('Что-то сломалось')
  await press(page, 'Закрыть')
  await confirmButton(page).tap()
  // Cancelling this question leaves the whole screen, whereas closing the refusal before it only
  // went back to the step.
  await press(page, 'Отмена')
  await app.expectRoute('profileInfoScreen')
  expect(sent(stand, 'deleteProfile')).toEqual([{reason: 'mistake'}])
})

test('a refused restore offers the support chat, and leaving takes the phone off the pushes', async ({
  app,
  page,
  stand,
}) => {
  stand.rules.add({name: 'restoreProfile', data: {result: 'error'}})
  await app.open()
  await new Login(app, stand).signIn('08')
  await page.getByTestId('restore_button').tap()
  await press(page, 'Чат с поддержкой')
  await app.expectRoute('supportChat')
  await app.phone(phone => phone.back())

  await text(page, 'Выйти').tap()
  await app.expectRoute('onboarding')
  // The array has to match in length too: exactly one request with logout in its name, and it was
  // answered with 200.
  expect(stand.journal.entries.filter(({name}) => /logout/i.test(name))).toMatchObject([{status: 200}])
})
