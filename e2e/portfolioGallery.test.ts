/*
 * Drives the photo gallery through a browser against the stand, and judges it by what the page
 * shows, what requests the stand received and which events were sent. A test prepares the stand's
 * stored photos and albums, or adds rules that fail, drop or hold a named request, before the step
 * that triggers that request. Held answers are released later, which leaves time to look at the
 * screen in between. Stored data is read back from the stand afterwards, so a message on the
 * screen is not the only proof that a change was made.
 */
import type {Locator, Page} from '@playwright/test'
import {UNKNOWN_ERROR_TEXT} from '@vandro/ke-common/constants/appConstants'
import {sampleOriginal, samplePhotos} from '~/stand/domains/portfolio/samplePortfolio'
import {text} from './App'
import {drag} from './gestures'
import {openGallery, stored, tile} from './portfolioSteps'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {COUNTS, noteCount, watchRenders} from './watchRenders'
import {sent} from './writes'

/**
 * The button stays down for 900 ms between press and release, which the gallery reports as a
 * longpress and not as a click.
 */
const LONG_PRESS = {delay: 900}

const galleryTile = (page: Page, index: number) => tile(page, 'PortfolioGallery', index)
const bar = (page: Page) => page.getByTestId('navigation_bar').last()
const spinner = (page: Page) => page.getByTestId('PortfolioGallery').getByTestId('activity_indicator')

/**
 * Enters selection through the header and then taps the tiles in the order given. Without indexes
 * it only switches the mode on. The order of taps is not the order of the result: tapping 1 and
 * then 0 still yields the photos in gallery order.
 */
async function select(page: Page, ...indexes: number[]) {
  await page.getByTestId('header_select').click()
  for (const index of indexes) await galleryTile(page, index).click()
}

test(
  'among 500 photos only near ones load, and a selection redraws its tile and the counter',
  COUNTS,
  async ({app, page, stand}) => {
    // Gives each photo an address of its own, built from its id. The requests counted below can
    // then be told apart by photo.
    stored(stand).photos = samplePhotos(500).map(photo => ({
      ...photo,
      original: `/pictures/${photo.id}`,
    }))
    // A set, so that a picture asked for twice under the same address counts once.
    const asked = new Set<string>()
    // One picture is fetched from the stand up front and answers every matched request, so the 500
    // invented addresses can load without files behind them.
    const body = await (await page.request.get(`${stand.url}${sampleOriginal('room', 1)}-h347.jpg`)).body()
    await page.route(/\/pictures\/\d+-h\d+\.jpg$/, async route => {
      asked.add(route.request().url())
      await route.fulfill({contentType: 'image/png', body})
    })
    const renders = await watchRenders(page)
    await openGallery(app)
    // The mode is switched on before anything is measured, so the later count covers the marking
    // of one tile and not the change of mode.
    await select(page)
    await expect(bar(page)).toContainText('Выберите фото')
    const grid = page.getByTestId('PortfolioGalleryGrid')
    await expect(galleryTile(page, 30)).toBeAttached()
    await expect(grid.getByRole('progressbar')).toHaveCount(0)

    // The list mounts its rows in batches, so the count is taken once nothing is drawn any more.
    await expect(async () => {
      // Each attempt wipes the record, lets a trial click wait until the tile is steady without
      // pressing it, and then demands that nothing was drawn meanwhile. The attempt that passes
      // leaves an empty record, so what follows belongs to the real click.
      await renders.forget()
      await galleryTile(page, 4).click({trial: true})
      expect(await renders.redrawnViews('PortfolioGallery')).toEqual([])
    }).toPass()
    await galleryTile(page, 4).click()
    await expect(bar(page)).toContainText('1 фото')
    const redrawn = await renders.redrawnViews('PhotoPreview_')
    // A selected tile changes its test id, so one tile can appear under two names. PhotoPreview_4
    // and PhotoPreview_4_selected both give "4" here and count as one.
    noteCount('500 photos: tiles redrawn for a selection', new Set(redrawn.map(id => id.split('_')[1])).size)
    noteCount('500 photos: pictures loaded at the top', asked.size)
    expect(redrawn.filter(id => !/^PhotoPreview_4(_selected)?$/.test(id))).toEqual([])
    // The selected tile lies inside the grid, so its own count is taken off the grid's before the
    // rest is compared with the limit.
    const inGrid = await renders.countAround('PortfolioGalleryGrid')
    const inTile = await renders.countAround('PhotoPreview_4_selected')
    // Were the list drawn again, each of its rows would count here.
    expect(inGrid.inside - inTile.inside).toBeLessThan(20)
    expect(asked.size).toBeLessThan(60)

    // Scrolls in steps of 800 pixels without a pause between attempts, until tile 120 shows up
    // within 200 ms of a step.
    await expect(async () => {
      await grid.evaluate(list => list.scrollBy(0, 800))
      await expect(galleryTile(page, 120)).toBeVisible({timeout: 200})
    }).toPass({intervals: [0]})
    // Rows left far behind must be unmounted, not just out of sight. The set of addresses has kept
    // growing since the opening, so the limit of 200 covers the top and the whole way down.
    await expect(galleryTile(page, 60)).toHaveCount(0)
    expect(asked.size).toBeLessThan(200)
  },
)

test('a deletion warns of the albums that go too, and keeps the selection until it has worked', async ({
  app,
  page,
  stand,
}) => {
  // The only album holds exactly the photos at positions 0 and 2, ids 60 and 58, so deleting these
  // two empties it and calls up the warning.
  stored(stand).albums = [{id: 4, name: 'Геометрия', pfileIds: [60, 58], sortType: 'NEW'}]
  await openGallery(app)
  await galleryTile(page, 2).click(LONG_PRESS)
  await galleryTile(page, 0).click()
  await page.getByTestId('header_delete').click()
  const question = page.getByRole('alertdialog', {name: 'Удалить 2 фото из анкеты?'})
  await expect(question).toContainText('В альбоме «Геометрия» не останется фото')

  // Only the first request is lost, so the selection must survive the failure and the retry can go
  // through.
  stand.rules.add({name: 'delPfiles', times: 1, drop: 'before'})
  await question.getByText('Удалить', {exact: true}).click()
  await expect(page.getByRole('alertdialog', {name: 'Не удалось удалить фото'})).toBeVisible()
  await expect(bar(page)).toContainText('2 фото')
  await text(page, 'Ещё раз').click()

  await expect(page.getByTestId('PortfolioGalleryAdd')).toBeVisible()
  // Tile 2 was picked before tile 0, yet the ids go out in gallery order: 60, then 58.
  expect(sent(stand, 'delPfiles').at(-1)).toEqual([60, 58])
  // The stand's first photo is read after the deletion, so the expected picture is that of photo
  // 59, which has moved up to position 0.
  await expect(galleryTile(page, 0).locator('img')).toHaveAttribute(
    'src',
    new RegExp(`${stored(stand).photos[0]?.original}-h`),
  )

  // With its only album gone, the selection goes straight to a new one.
  await select(page, 1, 0)
  await page.getByTestId('header_addToAlbum').click()
  await app.expectRoute('portfolioAlbum', {albumId: null, photosIds: [59, 57]})
  // Four tiles were picked in two selections, but only the first pick of each is reported. The
  // retry after the failed deletion adds no second confirmation either.
  await expect
    .poll(() => sentEvents(stand, /^Portfolio(FileSelect|Selected|AlbumCreate)/))
    .toEqual([
      {action: 'PortfolioFileSelect', click_type: 'longpress'},
      {action: 'PortfolioSelectedDelete', portfolio_selected_cnt: 2},
      {action: 'PortfolioSelectedDeleteConfirm', portfolio_selected_cnt: 2},
      {action: 'PortfolioFileSelect', click_type: 'click'},
      {action: 'PortfolioAlbumCreate', current_page: 'image'},
    ])
})

test('a deletion whose answer is lost takes the photo out of the gallery all the same', async ({
  app,
  page,
  stand,
}) => {
  await openGallery(app)
  const {original} = stored(stand).photos[0] ?? {}
  // The photo is followed by its picture and not by its position, because the next photo moves
  // into position 0 once this one is gone.
  const photo = page.getByTestId('PortfolioGallery').locator(`img[src*="${original}"]`)
  await expect(photo).toHaveCount(1)
  await select(page, 0)
  await page.getByTestId('header_delete').click()
  // Here the answer gets lost, not the request. The gallery has to drop the photo without showing
  // an error.
  stand.rules.add({name: 'delPfiles', drop: 'after'})
  await page.getByRole('alertdialog').getByText('Удалить', {exact: true}).click()
  await expect(photo).toHaveCount(0)
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('photos go into an album that has room', async ({app, page, stand}) => {
  await openGallery(app)
  await select(page, 0, 1)
  await page.getByTestId('header_addToAlbum').click()
  await text(page, 'Подготовка к ЕГЭ').click()
  await expect(page.getByText('Нельзя в альбом загрузить больше 50 фото')).toBeVisible()
  // The full album is refused before any request goes out, and the selection stays usable for the
  // second try.
  expect(sent(stand, 'ChangeAlbumPfileLink')).toEqual([])

  await page.getByTestId('header_addToAlbum').click()
  await text(page, 'Геометрия').click()
  await expect(page.getByText('2 фото добавлено в альбом «Геометрия»')).toBeVisible()
  // New photos are appended in gallery order: 31, 17 and 12 were there, 60 and 59 follow.
  expect(stored(stand).albums[0]?.pfileIds).toEqual([31, 17, 12, 60, 59])
  await text(page, 'Перейти в альбом').click()
  await app.expectRoute('portfolioAlbum', {albumId: '4'})
})

test('an answer without success keeps the selection and announces nothing', async ({app, page, stand}) => {
  // The request itself succeeds and only its content says no, so a check for failed requests alone
  // would miss it.
  stand.rules.add({name: 'ChangeAlbumPfileLink', data: {changeAlbumPfileLink: {success: false}}})
  await openGallery(app)
  await select(page, 0, 1)
  await page.getByTestId('header_addToAlbum').click()
  await text(page, 'Геометрия').click()
  // The menu stays open, and must not cover the message.
  const message = page.getByText(UNKNOWN_ERROR_TEXT)
  // An element without a box gives NaN, and a comparison with NaN fails, so an invisible message
  // can't pass as lying above the menu.
  const topOf = async (element: Locator) => (await element.boundingBox())?.y ?? Number.NaN
  expect(await topOf(message)).toBeLessThan(await topOf(text(page, 'Добавить в альбом')))
  await expect(bar(page)).toContainText('2 фото')
  await expect(page.getByText('добавлено в альбом')).toHaveCount(0)
})

test('an edit is saved, and its late answer closes no other screen', async ({app, page, stand}) => {
  await openGallery(app)
  await galleryTile(page, 0).click()
  await page.getByPlaceholder('Описание').fill('Спальня в светлых тонах')
  // The first answer is the editor's, the second the gallery's.
  stand.rules.add({name: 'changePfile', times: 1})
  // Each rule serves one request, in the order they were added. The first lets the editor's answer
  // through unchanged, the second holds the gallery's until the release.
  stand.rules.add({name: 'changePfile', times: 1, hold: true})
  await text(page, 'Сохранить').click()
  await expect.poll(() => sent(stand, 'changePfile')).toHaveLength(2)
  const loads = () => sent(stand, 'getPfiles').length
  // Waits for the reload that follows the first answer, so that it isn't mistaken later for the
  // one caused by the held answer.
  await expect.poll(loads).toBeGreaterThan(1)
  await app.phone(phone => phone.back())
  await app.expectRoute('portfolioGallery')

  // The count is taken just before the release. Its growth shows that the late answer has been
  // handled, and only then does the tap on the tile prove that the gallery is still the open
  // screen.
  const loadsBefore = loads()
  stand.rules.release()
  await expect.poll(loads).toBeGreaterThan(loadsBefore)
  await galleryTile(page, 0).click()
  await expect(page.getByPlaceholder('Описание')).toHaveValue('Спальня в светлых тонах')
})

test('a closed tip is remembered, and a pull loads the gallery again, which ends the selection of a photo that has gone', async ({
  app,
  page,
  stand,
}) => {
  await openGallery(app)
  await page.getByTestId('TipBlockClose').click()
  await expect(page.getByTestId('TipBlock')).toHaveCount(0)
  await expect.poll(() => app.stored('IS_PORTFOLIO_TIP_HIDDEN')).toBe('true')

  await select(page, 0)
  // The selected photo disappears on the stand only, so the gallery can learn of it just by the
  // pull that follows.
  stored(stand).photos = []
  await drag(page, galleryTile(page, 1), {by: {y: 300}})
  await expect(text(page, 'Фотографий пока нет')).toBeVisible()
  await expect(bar(page).getByTestId('back_button')).toBeVisible()
})

test("a gallery that can't be loaded doesn't claim to be empty, and another try fills it", async ({
  app,
  page,
  stand,
}) => {
  // The gallery is reached by hand here, since the shared opening step waits for a first tile that
  // a failed load can't bring.
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  stand.rules.add({name: 'getPfiles', status: 500})
  await app.phone(phone => phone.app.navigation.goTo('portfolioGallery'))
  await text(page, 'Отмена').click()
  await expect(text(page, 'Обновить')).toBeVisible()
  // Checked after the reload button has appeared, when the load has already failed and the screen
  // has settled.
  await expect(text(page, 'Фотографий пока нет')).toBeHidden()

  stand.rules.clear()
  await text(page, 'Обновить').click()
  await expect(galleryTile(page, 0)).toBeVisible()
})

test("the profile's block leaves rejected photos out, and leads to albums and the gallery", async ({
  app,
  page,
  stand,
}) => {
  await app.openAt('profile')
  const block = page.getByTestId('PortfolioBlock')
  await expect(block).toContainText('Альбомы 5')
  await block.getByText('Геометрия').click()
  await app.expectRoute('portfolioAlbum', {albumId: '4'})
  await app.phone(phone => phone.back())
  await block.getByText('Фотографии 58').click()
  await app.expectRoute('portfolioGallery')
  await app.phone(phone => phone.back())
  await block.getByText('Все фото').click()

  // The stand holds 60 photos, 2 of them rejected, so the block shows 58. The two ways into the
  // gallery report different counts, 60 with 2 rejected and 58 with none. Events may carry further
  // fields, but their number and order must match.
  await expect
    .poll(() => sentEvents(stand, /^Portfolio(Open|FilesOpen|FileEditingOpen)$/))
    .toMatchObject([
      {action: 'PortfolioOpen', from_page: 'profile', portfolio_file_cnts: [5, 60]},
      {action: 'PortfolioFileEditingOpen', portfolio_file_type: 'album', pfile_id: '4'},
      {action: 'PortfolioFilesOpen', portfolio_file_cnt: 60, portfolio_file_rejected_cnt: 2},
      {action: 'PortfolioFilesOpen', portfolio_file_cnt: 58, portfolio_file_rejected_cnt: 0},
    ])
})

test('without photos an album begins in the gallery, which says it is empty only after its load', async ({
  app,
  page,
  stand,
}) => {
  stand.rules.add({name: 'getPfiles', hold: true})
  await app.openAt('profile', 'polina')
  await page.getByTestId('PortfolioBlock_album').click()
  await expect(spinner(page)).toBeVisible()
  await expect(text(page, 'Фотографий пока нет')).toBeHidden()

  // The rule is removed before the release, so that later loads aren't held as well.
  stand.rules.clear()
  stand.rules.release()
  await page.getByTestId('EmptyStateView').getByText('Добавить фото').click()
  await expect(text(page, 'Сделать фото')).toBeVisible()
  await expect(page.getByTestId('header_select')).toHaveCount(0)
})
