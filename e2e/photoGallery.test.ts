/*
 * Exercises the full-screen photo viewer: turning pages, closing by a swipe, zooming and the
 * description below the photo. One-finger drags come from the shared gesture helper, while double
 * taps and pinches are sent as raw touch events over a DevTools session, which Chromium offers.
 * What a gesture has done is read from the box of the picture: its left edge tells the page, its
 * width the zoom. The viewer is opened afresh for each test, with the photo "plumbing" in front.
 */
import type {Page} from '@playwright/test'
import {drag} from './gestures'
import {expect, test} from './test'

/**
 * The middle of a screen 412 wide: 412 / 2 = 206. Pinches spread evenly around this point.
 */
const CENTRE = {x: 206, y: 457}
const SCREEN_WIDTH = 412

/**
 * Finds the picture by a part of its address, so the name has to be one that no other photo's
 * address contains.
 */
const photo = (page: Page, name: string) => page.locator(`img[src*="${name}"]`)

/** Where the photo stands once it has come to rest. */
const expectPhotoAt = (page: Page, name: string, x: number, width = SCREEN_WIDTH) =>
  expect
    .poll(() => photo(page, name).boundingBox())
    .toMatchObject({x: expect.closeTo(x, 0), width: expect.closeTo(width, 0)})

async function doubleTap(page: Page) {
  const devTools = await page.context().newCDPSession(page)
  // All at once: on a busy machine the answer to the first tap would come too late for the second.
  const tap = () => [
    devTools.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: [CENTRE]}),
    devTools.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []}),
  ]
  // The array is built in order, so start, end, start, end go out one after another without
  // waiting for answers in between.
  await Promise.all([...tap(), ...tap()])
}

/** Two fingers, 100 points apart at first. */
async function pinch(page: Page, toDistance: number) {
  const devTools = await page.context().newCDPSession(page)
  // Places the fingers half the distance to either side of the centre: a distance of 100 gives x =
  // 156 and x = 256. The ids 0 and 1 stay the same from step to step, so that each point continues
  // its own touch.
  const fingers = (distance: number) =>
    [-1, 1].map((side, id) => ({id, x: CENTRE.x + (side * distance) / 2, y: CENTRE.y}))
  await devTools.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: fingers(100)})
  for (let step = 1; step <= 20; step++) {
    // Twenty even steps from 100 to the target. Towards 300 the first step gives 110 and the last
    // exactly 300.
    const touchPoints = fingers(100 + ((toDistance - 100) * step) / 20)
    await devTools.send('Input.dispatchTouchEvent', {type: 'touchMove', touchPoints})
  }
  await devTools.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []})
}

test.beforeEach(async ({app}) => {
  await app.open({with: {gallery: 'photoGallery'}})
  await photo(app.page, 'plumbing').waitFor()
})

test('swipes turn the photos, a short one snaps back, and a missing photo says so', async ({page}) => {
  // 50 points are too few to turn the page, while the 180 used below are enough.
  await drag(page, CENTRE, {by: {x: -50}})
  await expectPhotoAt(page, 'plumbing', 0)

  await drag(page, CENTRE, {by: {x: -180}})
  await expect(page.getByText('2 из 4')).toBeVisible()
  // The first photo stays in the page one screen to the left, at x = -412. Two pages on it is
  // removed, as the last check of this test shows.
  await expectPhotoAt(page, 'plumbing', -SCREEN_WIDTH)

  await drag(page, CENTRE, {by: {x: -180}})
  await expect(page.getByText('Ошибка загрузки изображения')).toBeInViewport()
  await expect(photo(page, 'plumbing')).toHaveCount(0)
})

test('a long swipe down closes the viewer, a short one lets the photo settle', async ({page}) => {
  await drag(page, CENTRE, {by: {y: 80}})
  await expectPhotoAt(page, 'plumbing', 0)

  await drag(page, CENTRE, {by: {y: 200}})
  await expect(page.getByTestId('ImageGallery')).toHaveCount(0)
})

test('a zoomed photo moves as far as its edge, then turns the page and drops its zoom', async ({page}) => {
  await doubleTap(page)
  // Twice the size around the centre: the width is 824, and the left edge moves from 0 to -206.
  await expectPhotoAt(page, 'plumbing', -SCREEN_WIDTH / 2, 2 * SCREEN_WIDTH)

  // Starts near the right edge to have room for 260 points. Unchecked, the photo would go to -206
  // - 260 = -466, but it stops at -412, where its right edge meets the screen's.
  await drag(page, {...CENTRE, x: 380}, {by: {x: -260}})
  await expectPhotoAt(page, 'plumbing', -SCREEN_WIDTH, 2 * SCREEN_WIDTH)
  await expect(page.getByText('1 из 4')).toBeVisible()

  // Now that the edge is reached, the drag turns the page. The width back at 412 shows that the
  // zoom was dropped.
  await drag(page, CENTRE, {by: {x: -180}})
  await expect(page.getByText('2 из 4')).toBeVisible()
  await expectPhotoAt(page, 'plumbing', -SCREEN_WIDTH)
})

test('a pinch zooms, and springs back from below the fitted size', async ({page}) => {
  // Three times the distance between the fingers. The check asks only for more than 1.5 times the
  // width, so it does not depend on the exact factor.
  await pinch(page, 300)
  await expect
    .poll(async () => (await photo(page, 'plumbing').boundingBox())?.width)
    .toBeGreaterThan(1.5 * SCREEN_WIDTH)

  // From 100 to 10 points would shrink the photo far below the screen's width; once released it
  // must fill it again.
  await pinch(page, 10)
  await expectPhotoAt(page, 'plumbing', 0)
})

test('a long description is cut to two lines and hides the tags until it is opened', async ({page}) => {
  const tags = page.getByText('сантехника ∙ кухня')
  const more = page.getByText('Ещё', {exact: true})
  await expect(more).toBeVisible()
  await expect(tags).toHaveCount(0)

  await more.tap()
  await expect(page.getByText('Гарантия — один год.')).toBeVisible()
  await expect(tags).toBeVisible()

  // A tap on the photo folds the opened description, so "Ещё" comes back.
  await page.touchscreen.tap(CENTRE.x, CENTRE.y)
  await expect(more).toBeVisible()

  // The next photo has nothing to cut, so its tags show at once and there is no "Ещё".
  await drag(page, CENTRE, {by: {x: -180}})
  await expect(page.getByText('штукатурка')).toBeVisible()
  await expect(more).toHaveCount(0)
})
