/*
 * Checks how sheets, sheets with snap points, context menus and notifications answer to fingers
 * and to the phone keyboard, using the app's own gallery screens. A test opens a gallery, presses
 * an entry by its exact title and measures where the overlay stands. Drags differ in distance and
 * speed, and a check can run while the finger is still down, which tells following the finger
 * apart from moving after release. Positions are polled where an animation has to end, and read
 * once where nothing may move.
 */
import type {Locator, Page} from '@playwright/test'
import {drag, middleOf} from './gestures'
import {expect, test} from './test'

const SCREEN_HEIGHT = 915
const SYSTEM_BAR = 48
const BESIDE_THE_SHEET = {x: 200, y: 100}

/**
 * An element without a box gives NaN, which equals no expected position and is not greater than
 * one, so a poll goes on until the element is there. Rounding removes fractions of a point.
 */
const topOf = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? Number.NaN)
const scrolled = (list: Locator) => list.evaluate(element => element.scrollTop)
/**
 * The match is exact because titles can contain one another, as "По содержимому" could be part of
 * a longer text.
 */
const press = (page: Page, text: string) => page.getByText(text, {exact: true}).tap()

/** Opens a sheet of the gallery, and tells where its handle comes to rest. */
async function openSheet(page: Page, title: string) {
  const handle = page.getByTestId('modal_header')
  await press(page, title)
  await expect(handle).toBeInViewport()
  await middleOf(handle)
  return {handle, top: await topOf(handle)}
}

test('a sheet follows the finger, comes back from a short drag and closes after a long or a fast one', async ({
  app,
  page,
}) => {
  await app.open({with: {gallery: 'sheets'}})
  const {handle, top} = await openSheet(page, 'Во всю высоту')
  // Just below the status bar.
  expect(top).toBe(26)

  // The handle rests at 26, so a drag by 200 brings it to about 226 if the sheet follows. The
  // limit of 150 leaves room for the distance lost before a drag is recognised.
  await drag(page, handle, {
    by: {y: 200},
    whileHeld: () => expect.poll(() => topOf(handle)).toBeGreaterThan(150),
  })
  await expect.poll(() => topOf(handle)).toBe(top)

  // The same 200 points that just sprang back now close the sheet, so speed alone makes the
  // difference.
  await drag(page, handle, {by: {y: 200}, speed: 3000})
  await expect(handle).toHaveCount(0)

  await openSheet(page, 'Во всю высоту')
  // This drag starts on the content instead of the handle, and 1200 points are more than the
  // screen is high.
  await drag(page, page.getByText('Отклик отправлен'), {by: {y: 1200}})
  await expect(handle).toHaveCount(0)
})

for (const kind of ['FlatList', 'FlashList', 'SectionList', 'VirtualizedList']) {
  test(`a ${kind} scrolls in its sheet, and from its top the finger pulls the sheet`, async ({app, page}) => {
    await app.open({with: {gallery: 'sheets'}})
    const {handle, top} = await openSheet(page, kind)
    const list = page.getByTestId('sheet_list')
    // Reads the position once, without polling: a sheet that moved and came back would satisfy a
    // poll.
    const sheetStands = async () => expect(await topOf(handle)).toBe(top)

    await drag(page, list, {by: {y: -300}, whileHeld: sheetStands})
    await expect.poll(() => scrolled(list)).toBeGreaterThan(200)
    // The way back is longer than the 300 points upwards, so the list can reach its top while the
    // finger still moves. Even then this drag must not pull the sheet.
    await drag(page, list, {by: {y: 400}, whileHeld: sheetStands})
    await expect.poll(() => scrolled(list)).toBe(0)

    // A new drag begins with the list at its top, and this time the sheet takes it and closes.
    await drag(page, {x: 200, y: 200}, {by: {y: 600}})
    await expect(handle).toHaveCount(0)
  })
}

test('a sheet whose content takes no drag follows its handle after its list was scrolled', async ({
  app,
  page,
}) => {
  await app.open({with: {gallery: 'sheets'}})
  const {handle} = await openSheet(page, 'Список, только за ручку')
  const list = page.getByTestId('sheet_list')

  // Scrolling comes first on purpose: the handle has to work while the list is away from its top.
  await drag(page, list, {by: {y: -300}})
  await expect.poll(() => scrolled(list)).toBeGreaterThan(200)
  await drag(page, handle, {by: {y: 600}})
  await expect(handle).toHaveCount(0)
})

test('a sheet as high as its content rises with the keyboard, and a tap beside it closes it', async ({
  app,
  page,
}) => {
  await app.open({with: {gallery: 'sheets'}})
  const {handle, top} = await openSheet(page, 'По содержимому')

  await app.phone(phone => phone.keyboard(300))
  // The keyboard's height includes the system bar, above which the sheet already stood, so it
  // rises by 300 - 48 = 252.
  await expect.poll(() => topOf(handle)).toBe(top - (300 - SYSTEM_BAR))
  // Higher than there is room for: the sheet stops below the status bar.
  await app.phone(phone => phone.keyboard(800))
  await expect.poll(() => topOf(handle)).toBe(28)
  await app.phone(phone => phone.keyboard(0))
  await expect.poll(() => topOf(handle)).toBe(top)

  await page.touchscreen.tap(BESIDE_THE_SHEET.x, BESIDE_THE_SHEET.y)
  await expect(handle).toHaveCount(0)
})

test.describe('in a split screen', () => {
  // About half of the 915 points of the full screen, at the same width.
  const HALF = {width: 412, height: 450}
  test.use({viewport: HALF})

  test('sheets end with their half', async ({app, page}) => {
    await app.open({with: {gallery: 'sheets'}})
    const {handle} = await openSheet(page, 'По содержимому')
    await page.getByText('Понятно').tap()
    await expect(handle).toHaveCount(0)

    await openSheet(page, 'FlatList')
    const list = await page.getByTestId('sheet_list').boundingBox()
    // A missing box counts as 0 and fails against 450. The lower edge must meet the end of the
    // half exactly, or the last rows of the list would be out of reach.
    expect((list?.y ?? 0) + (list?.height ?? 0)).toBe(HALF.height)
  })
})

test('a sheet with snap points fits its content, and its footer steps aside for the keyboard', async ({
  app,
  page,
}) => {
  await app.open({with: {gallery: 'snappingSheets'}})
  const rules = page.getByTestId('rules')
  await press(page, 'По содержимому')
  await expect
    .poll(() => rules.evaluate(element => Math.round(element.getBoundingClientRect().bottom)))
    .toBe(SCREEN_HEIGHT)
  // 100 points are a short way, so it is the speed that closes this sheet.
  await drag(page, rules, {by: {y: 100}, speed: 2000})
  await expect(rules).toHaveCount(0)

  const field = page.getByTestId('autoSuggestInputComponent')
  await press(page, 'Поиск адреса')
  await expect(field).toBeInViewport()
  await field.tap()
  await app.phone(phone => phone.keyboard(300))
  // The footer is taken out of the page while the keyboard is up, not merely covered by it.
  await expect(page.getByText('Сохранить')).toHaveCount(0)
  await field.pressSequentially('Лесная')
  await expect(field).toHaveValue('Лесная')
  await app.phone(phone => phone.keyboard(0))
  await expect(page.getByText('Сохранить')).toBeInViewport()
  // Hiding the keyboard has to take the focus as well as bring the footer back.
  await expect(field).not.toBeFocused()
})

test('a context menu opens under its anchor, and a touch beside it closes it and presses nothing', async ({
  app,
  page,
}) => {
  await app.open({with: {gallery: 'popups'}})
  const anchor = page.getByTestId('context_menu_modal').last()
  const option = page.getByText('Пожаловаться')
  // Measured before the menu opens, while the entry is free. The later touch at this point must
  // close the menu without opening the camera popup beneath.
  const covered = await middleOf(page.getByText('Доступ к камере'))

  await anchor.tap()
  // The menu's first visible sign is the option, expected 24 points below the top of its anchor.
  await expect.poll(() => topOf(option)).toBe((await topOf(anchor)) + 24)
  await page.touchscreen.tap(covered.x, covered.y)
  await expect(option).toHaveCount(0)

  // A popup that the touch had opened would lie over the anchor now.
  await anchor.tap()
  await expect(option).toBeVisible()
})

test('a notification leaves after a tap, a fling or a slow drag upwards', async ({app, page}) => {
  await app.open({with: {gallery: 'popups'}})
  const card = page.getByText('Нажмите или смахните вверх')
  const show = async () => {
    await press(page, 'Показать уведомление')
    await expect(card).toBeInViewport()
  }

  await show()
  await card.tap()
  await expect(card).toHaveCount(0)

  // The first round is a fling; the second leaves the speed undefined, so drag falls back to its
  // own pace over the same 60 points.
  for (const speed of [2000, undefined]) {
    await show()
    await drag(page, card, {by: {y: -60}, speed})
    await expect(card).toHaveCount(0)
  }
})
