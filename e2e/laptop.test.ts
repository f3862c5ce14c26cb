/*
 * Opens the app in a wide desktop window without touch, where it runs in a frame of a phone's
 * width, and goes through sign-in, the order list and the settings with mouse and keyboard alone.
 */
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {PIN} from '~/stand/domains/login/steps'
import {expect, test} from './test'
import {sent} from './writes'

const WINDOW = {width: 1440, height: 800}

test.use({viewport: WINDOW, screen: WINDOW, isMobile: false, hasTouch: false})

test('a wide window shows a phone, which works with mouse, wheel and keys', async ({app, page, stand}) => {
  await app.open()
  const screen = page.frameLocator('#screen')
  await screen.getByTestId('enter_button').click()
  await screen.getByTestId('auth_phone_input').fill(`+${SAMPLE_ACCOUNTS.marina.phone}`)
  await screen.getByTestId('auth_phone_get_sms_button').click()
  await expect(screen.getByTestId('auth_pin_input')).toBeFocused()
  await page.keyboard.type(PIN)

  const rows = screen.getByTestId(/^order_snippet_view_/)
  await expect(rows.first()).toBeVisible()
  expect((await rows.first().boundingBox())?.width).toBe(412)
  // The kit takes its sizes from the screen, and the logs need an isolated page.
  expect(await rows.first().evaluate(() => [globalThis.screen.width, crossOriginIsolated])).toEqual([
    412,
    true,
  ])

  // The wheel acts on what lies under the pointer, so it has to be over the frame first.
  await page.mouse.move(WINDOW.width / 2, 500)
  // Turns the wheel again at each try, until a second request for board items shows that the list
  // has scrolled far enough to load more.
  await expect(async () => {
    await page.mouse.wheel(0, 800)
    expect(sent(stand, 'KeSearchBoardItems').length).toBeGreaterThan(1)
  }).toPass({intervals: [200]})

  await screen.getByTestId('profile_tab').click()
  await screen.getByTestId('settings_button').click()
  await app.expectRoute('SettingsScreen')
  // This button belongs to the page around the frame, hence page and not screen.
  await page.getByRole('button', {name: '◁ Назад'}).click()
  await app.expectRoute('profileScreen')
})
