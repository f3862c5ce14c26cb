/*
 * Exercises the older sheets, buttons, accordions and fields on gallery pages. Drags are given in
 * pixels, and the outcome is measured from boxes, scroll offsets and styles. The distances decide
 * what a drag does, and so does the place where the drag before it left the list.
 */
import type {Locator} from '@playwright/test'
import {drag, middleOf} from './gestures'
import {expect, test} from './test'

/**
 * Rounded, so that positions can be compared for equality. An element without a box gives NaN,
 * which no greater-than check accepts.
 */
const topOf = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? Number.NaN)
const scrolled = (list: Locator) => list.evaluate(element => element.scrollTop)

test('a shutter comes back from a short swipe, and closes by a long one, the backdrop and the back button', async ({
  app,
  page,
}) => {
  await app.open({with: {gallery: 'older-sheets'}})
  const header = page.getByTestId('modal_header')
  async function open() {
    await page.getByText('Короткая').tap()
    // The sheet has to finish sliding in, or the top read next would be that of a moving header.
    await expect
      .poll(() => page.getByTestId('modal_view').evaluate(sheet => sheet.getBoundingClientRect().bottom))
      .toBe(915)
  }

  await open()
  const top = await topOf(header)
  // 50 pixels are too few to close: the header follows the finger by more than 30, then returns to
  // its exact place. The 150 below are enough.
  await drag(page, header, {
    by: {y: 50},
    whileHeld: () => expect.poll(() => topOf(header)).toBeGreaterThan(top + 30),
  })
  await expect.poll(() => topOf(header)).toBe(top)
  await drag(page, header, {by: {y: 150}})
  await expect(header).toHaveCount(0)

  await open()
  await page.touchscreen.tap(200, 300)
  await expect(header).toHaveCount(0)

  await open()
  await app.phone(phone => phone.back())
  await expect(header).toHaveCount(0)
})

test('a drag in a scrolled shutter scrolls back, and a new showing starts at the top', async ({
  app,
  page,
}) => {
  await app.open({with: {gallery: 'older-sheets'}})
  const header = page.getByTestId('modal_header')
  const list = page.getByTestId('modal_scrollview')
  await page.getByText('Длинная').tap()
  await expect(page.getByText('Понятно')).toBeInViewport()

  await drag(page, list, {by: {y: -300}})
  await expect(header).toHaveCSS('border-bottom-width', '1px')
  const offset = await scrolled(list)
  // The list is scrolled, so the drag down goes to it and the sheet stays. At the top of the list,
  // as in the last drag of this test, the same 150 pixels close the sheet.
  await drag(page, list, {by: {y: 150}})
  await expect.poll(() => scrolled(list)).toBeLessThan(offset)
  await drag(page, header, {by: {y: 150}})
  await expect(header).toHaveCount(0)

  await page.getByText('Длинная').tap()
  await expect(page.getByText('Понятно')).toBeInViewport()
  await expect(header).toHaveCSS('border-bottom-width', '0px')
  await drag(page, list, {by: {y: 150}})
  await expect(header).toHaveCount(0)
})

test('a drag opens the sheet of the map before it scrolls its list', async ({app, page}) => {
  await app.open({with: {gallery: 'older-sheets'}})
  const list = page.getByTestId('map_orders')
  const title = page.getByText(/Свёрнута|Раскрыта/)

  await drag(page, list.getByText('Заказ 1', {exact: true}), {by: {y: -60}})
  await expect(title).toHaveText('Раскрыта')
  await middleOf(title)
  expect(await scrolled(list)).toBe(0)

  await drag(page, list, {by: {y: -150}})
  await expect.poll(() => scrolled(list)).toBeGreaterThan(100)
  // The list stands more than 100 down, so these 60 pixels go to it; the same drag on the title
  // folds the sheet.
  await drag(page, list, {by: {y: 60}})
  await expect(title).toHaveText('Раскрыта')
  await drag(page, title, {by: {y: 60}})
  await expect(title).toHaveText('Свёрнута')
})

test('the actions bar rises with the keyboard, less the bottom inset', async ({app, page}) => {
  await app.open({with: {gallery: 'older-buttons'}})
  const buttons = page.getByTestId('accept_button')
  const gap = async () => (await topOf(buttons.nth(1))) - (await topOf(buttons.first()))
  const closed = await gap()

  await app.phone(phone => phone.keyboard(300))
  // The 48 are the bottom inset, so a keyboard of 300 adds 252 to the gap.
  await expect.poll(gap).toBe(closed + 300 - 48)
  await app.phone(phone => phone.keyboard(0))
  await expect.poll(gap).toBe(closed)
})

test('an accordion opens to the height of its content', async ({app, page}) => {
  await app.open({with: {gallery: 'older-marks'}})
  const content = page.getByText('Комиссия зависит')
  await expect(content).not.toBeInViewport()
  await page.getByRole('button', {expanded: false}).tap()
  await expect(content).toBeInViewport({ratio: 1})
})

test('the cross that clears a field lies beside its text', async ({app, page}) => {
  await app.open({with: {gallery: 'older-fields'}})
  const field = page.locator('textarea').first()
  await field.fill('Готовлю к экзаменам по математике двенадцать лет. '.repeat(4))
  // The text ends at the right edge of the area less its padding: with 380 and 40 that is 340, and
  // the cross must begin beyond it.
  const endOfText = await field.evaluate(
    area => area.getBoundingClientRect().right - Number.parseFloat(getComputedStyle(area).paddingRight),
  )
  const cross = await field.locator('xpath=..').getByTestId('input_clear_button').boundingBox()
  expect(cross?.x).toBeGreaterThan(endOfText)
})
