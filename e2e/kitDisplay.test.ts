/*
 * Checks the parts of the kit that show or move something: icons, pictures, the carousel and the
 * scaling touchables. Where loading matters, the tests hold back or abort requests themselves, so
 * that each state lasts until it has been checked.
 */
import iconNames from '~/shared/ui/uikit/icons/iconNames.json'
import {expect, test} from './test'

test('every icon has a picture in both sizes', async ({app}) => {
  await app.open({with: {gallery: 'icons'}})
  const tally = app.page.getByText(/^\d+ icons/)
  // Each name is drawn in two sizes, hence twice the length of the list.
  await expect(tally).toHaveText(`${2 * iconNames.length} icons, 0 failed`, {timeout: 60_000})
})

test('an icon whose file was lost on its way comes when it is drawn later', async ({app}) => {
  const {page} = app
  const file = '**/icons/16/xClose.png'
  const draw = (disabled: boolean) =>
    app.phone((phone, disabled) => phone.kit('InputChip', {children: 'Алгебра', disabled}), disabled)
  // Only the first request is aborted; the next one goes through.
  await page.route(file, route => route.abort(), {times: 1})
  await app.open()
  // Both waits are set up before the drawing that triggers them, or a fast request could be over
  // unnoticed.
  const failure = page.waitForEvent('requestfailed')
  await draw(true)
  await failure

  const answer = page.waitForResponse(file)
  await draw(false)
  expect((await answer).ok()).toBe(true)
})

test('a picture is covered while it loads, and no longer', async ({app}) => {
  // The route handler awaits this promise, so the picture can't arrive before the test has seen
  // the cover.
  let release = () => {}
  const released = new Promise<void>(resolve => {
    release = resolve
  })
  await app.page.route('**/photos/**', async route => {
    await released
    await route.continue()
  })
  await app.open()
  await app.phone(phone =>
    phone.kit('Image', {
      hasSkeleton: true,
      source: {uri: '/photos/cake-1-w32.jpg'},
      style: {width: 64, height: 64},
    }),
  )
  const cover = app.page.getByTestId('uiSkeleton')
  await expect(cover).toHaveCSS('opacity', '1')
  release()
  await expect(cover).toHaveCSS('opacity', '0')
})

test('a swipe moves the carousel by one slide, however long it is', async ({app}) => {
  await app.open({with: {gallery: 'motion'}})
  const {page} = app
  const box = await page.getByText('Совет 1', {exact: true}).boundingBox()
  const y = box?.y ?? 0

  await page.mouse.move(380, y)
  await page.mouse.down()
  // 150px to the left already opens slide 2. The finger then goes on to 360px in all, which must
  // not open another.
  await page.mouse.move(230, y, {steps: 10})
  await expect(page.getByText('Открыт совет 2')).toBeVisible()
  await page.mouse.move(20, y, {steps: 10})
  await page.mouse.up()

  // One swipe back has to end at slide 1. Had the long one reached slide 3, this would show 2.
  await page.mouse.move(100, y)
  await page.mouse.down()
  await page.mouse.move(300, y, {steps: 10})
  await page.mouse.up()
  await expect(page.getByText('Открыт совет 1', {exact: true})).toBeVisible()
})

test('both kinds of scaling touchable take a tap once', async ({app}) => {
  await app.open({with: {gallery: 'motion'}})
  // One tap on each, so a tap that counted twice would leave more than 75%.
  await app.page.getByTestId('native').tap()
  await app.page.getByTestId('gesture').tap()
  // From 25%, by 25 at each press.
  await expect(app.page.getByTestId('native')).toHaveText('Готово 75%')
})
