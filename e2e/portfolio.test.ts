/*
 * Covers a specialist's portfolio from picking files to sorting, renaming, deleting and restoring
 * albums, with the stress on failures, late answers and double taps. A test acts in the app and
 * then compares two records of the stand: the photos and albums it has stored, and the requests it
 * was sent. Rules on the stand make a request fail, wait or lose its answer; they have to be added
 * before the action that sends the request. Some steps move through the app's own navigation or
 * store, to reach states that taps alone reach slowly or not at all.
 */
import type {Page} from '@playwright/test'
import {appLink} from '~/stand/appLink'
import type {Stand} from '~/stand/startStand'
import {type App, text} from './App'
import {openGallery, stored, tile} from './portfolioSteps'
import {expect, test} from './test'
import {doubleTap, pressAgain, sent} from './writes'

/**
 * Three files, so that one can fail or be removed while others around it go through. The numbers
 * of uploads and photos in the tests rest on this count.
 */
const PICTURES = ['walls-3', 'floor-4', 'room-5']

/**
 * Several screens can be in the page at once with the same icon; the last one belongs to the
 * screen opened latest.
 */
const headerIcon = (page: Page, icon: string) => page.getByTestId(`header_${icon}`).last()
const saveButton = (page: Page) => page.getByTestId('photo_save')
const description = (page: Page) => page.getByTestId('photo_editor').getByRole('textbox')
const answerAlert = (page: Page, button: string) =>
  page.getByRole('alertdialog').getByText(button, {exact: true}).click()

const storedAlbum = (stand: Stand, name: string) => stored(stand).albums.find(album => album.name === name)
const storedPhoto = (stand: Stand, photoId: number) => stored(stand).photos.find(({id}) => id === photoId)
/**
 * Counts requests, not stored photos: a failed upload and its repetition make two.
 */
const uploads = (stand: Stand) => sent(stand, 'uploadPfile').length

/**
 * Reads the album names from the app's own store, which tells when a reload has arrived there even
 * if the screen shows no sign of it.
 */
const albumNames = (app: App) =>
  app.phone(async phone => {
    const {currentProfile} = (await phone.app.getStore()).getState()
    return currentProfile.profileGalleryPhotos.albums.map(({name}: {name: string}) => name)
  })

async function openProfile(app: App) {
  await app.open({as: 'marina'})
  await app.page.getByTestId('profile_tab').click()
}

/** «Геометрия» shows the photos 31, 17 and 12. */
async function openGeometry(app: App) {
  await openGallery(app)
  // Goes straight to the album instead of looking for its cover. The title is awaited, so callers
  // can tap tiles right away.
  await app.phone(phone => phone.app.navigation.goTo('portfolioAlbum', {albumId: '4'}))
  await expect(app.page.getByTestId('album_title')).toHaveText('Геометрия')
}

/** The browser's own file dialog stands for the phone's gallery. What it returns chooses three real files there. */
async function openPhoneGallery(page: Page, stand: Stand) {
  // The pictures are fetched before the menu is opened, so the returned function has only to hand
  // them over.
  const files = await Promise.all(
    PICTURES.map(async name => {
      const picture = await fetch(`${stand.url}/photos/${name}-w620.jpg`)
      const mimeType = picture.headers.get('content-type') ?? ''
      return {name: `${name}.jpg`, mimeType, buffer: Buffer.from(await picture.arrayBuffer())}
    }),
  )
  await page.getByTestId('PortfolioGalleryAdd').click()
  // The wait for the dialog must be in place before the click that opens it.
  const [dialog] = await Promise.all([
    page.waitForEvent('filechooser'),
    text(page, 'Загрузить из галереи').click(),
  ])
  // Choosing is left to the caller, who may first go to another screen or close the menu and so
  // decide when the files arrive.
  return () => dialog.setFiles(files)
}

/**
 * Leaves the editor open with three unsaved photos, one description and one service for all of
 * them. Nothing has been uploaded at this point.
 */
async function pickAndDescribe(page: Page, stand: Stand) {
  const choose = await openPhoneGallery(page, stand)
  await choose()

  await description(page).fill('Детская на Соколе')
  await text(page, 'Услуги на фото').click()
  const choice = page.getByTestId('service_choice')
  await choice.getByRole('textbox').fill('плит')
  // The search may find several services, and the first will do: the tests count services and do
  // not look at their names.
  await choice.getByText(/плит/i).first().click()
  await choice.getByText('Сохранить').click()
  await expect(choice).toBeHidden()
}

async function nameNewAlbum(page: Page, name: string) {
  await page.getByTestId('photo_selection').getByText('Добавить в альбом').click()
  await expect(page.getByTestId('album_name')).toHaveValue('')
  await page.getByTestId('album_name').fill(name)
  // Tapped twice on purpose: the test of the new album expects a single creation request in spite
  // of it.
  await doubleTap(page.getByTestId('album_screen').getByText('Сохранить'))
  await expect(page.getByTestId('album_title')).toHaveText(name)
}

/**
 * Works for a new photo's editor as well as for a stored one, as long as an editor is open. It
 * ends at the photo selection, before the album has a name.
 */
async function startAlbumFromEditor(page: Page) {
  await page.getByTestId('photo_editor').getByText('Добавить в альбом').click()
  await text(page, 'Создать новый альбом').click()
}

test('album covers come no larger than they are drawn, and whole where the picture host has no smaller ones', async ({
  app,
  page,
}) => {
  const cover = page.getByTestId('album_preview').first().locator('img')
  await openProfile(app)
  await expect(cover).toHaveAttribute('src', /-h\d+\.jpg$/)

  // From here on the smaller pictures are missing, so the cover has to fall back to the one 620
  // wide. The route is added before the profile is opened again, as the covers load with it.
  await page.route(/-h\d+\.jpg$/, route => route.fulfill({status: 404}))
  await openProfile(app)
  await expect(cover).toHaveAttribute('src', /-w620\.jpg$/)
})

test('three picked files are described and uploaded once each, although one fails at first', async ({
  app,
  page,
  stand,
}) => {
  await openProfile(app)
  await page.getByText(/^Фотографии \d+$/).click()
  await pickAndDescribe(page, stand)

  // The first upload is let through.
  stand.rules.add({name: 'uploadPfile', times: 1})
  // Rules are used up in the order they were added: the first upload passes, the second fails, and
  // the third meets no rule.
  stand.rules.add({name: 'uploadPfile', times: 1, errors: [{detail: 'Сервер занят'}]})
  await doubleTap(saveButton(page))
  const retry = page.getByLabel('Повторить загрузку')
  await expect(page.getByTestId('upload_tile').nth(1).getByLabel('Повторить загрузку')).toBeVisible()
  // Only the failed tile can still be removed; the two uploaded ones no longer offer it.
  await expect(page.getByLabel('Убрать фото')).toHaveCount(1)
  await app.expectToast('Сервер занят')
  await retry.click()
  // The gallery starts with 60 photos, so 63 means that all three have arrived.
  await expect.poll(() => stored(stand).photos.length).toBe(63)
  await pressAgain(saveButton(page), () => text(page, 'Вы добавили 3 фото в анкету').isVisible())
  await app.expectRoute('portfolioGallery')
  // Three photos and one failed attempt make four. A fifth request would mean that the double tap
  // or the repetition sent a photo again.
  expect(uploads(stand)).toBe(4)
  // New photos stand at the head of the stored list.
  const added = stored(stand).photos.slice(0, 3)
  expect(added.map(({title, serviceIds}) => [title, serviceIds.length])).toEqual(
    Array(3).fill(['Детская на Соколе', 1]),
  )
})

test('photos that come late open their editor also when the menu was closed, but not over another screen', async ({
  app,
  page,
  stand,
}) => {
  await openGallery(app)
  const chooseElsewhere = await openPhoneGallery(page, stand)
  // The dialog is still open when the app moves to another screen, so the files come back to a
  // place that did not ask for them.
  await app.follow(appLink('balance'))
  await app.expectRoute('balance')
  await chooseElsewhere()
  // The file input disappears once the choice has been dealt with. Only after that does the
  // unchanged route prove that no editor was opened.
  await expect(page.locator('input[type=file]')).toHaveCount(0)
  await app.expectRoute('balance')

  await openGallery(app)
  const choose = await openPhoneGallery(page, stand)
  // Closes the menu but stays in the gallery, where the late files are still welcome.
  await app.phone(phone => phone.back())
  await expect(text(page, 'Загрузить из галереи')).toBeHidden()
  await choose()
  await expect(page.getByTestId('photo_editor')).toBeVisible()
})

test('what is changed after a partly failed upload reaches the uploaded photos too', async ({
  app,
  page,
  stand,
}) => {
  // A click on an album in the menu switches it, so naming an album that is already ticked takes
  // the tick away.
  const tickAlbums = async (...names: string[]) => {
    await page.getByTestId('photo_editor').getByText('Добавить в альбом').click()
    for (const name of names) await page.getByTestId('menu_item').getByText(name).click()
    await page.keyboard.press('Escape')
  }
  const retry = page.getByLabel('Повторить загрузку')
  await openGallery(app)
  await pickAndDescribe(page, stand)
  await tickAlbums('Геометрия')
  // The first of the three uploads fails and the other two pass, which gives 60 + 2 = 62 stored
  // photos.
  stand.rules.add({name: 'uploadPfile', times: 1, errors: [{detail: 'Сервер занят'}]})
  await saveButton(page).click()
  await expect.poll(() => stored(stand).photos.length).toBe(62)

  await description(page).fill('Балкон на Соколе')
  // «Геометрия» was ticked before and is unticked here, while «Олимпиады» is added. The two photos
  // already uploaded have to follow both changes.
  await tickAlbums('Геометрия', 'Олимпиады')
  stand.rules.add({name: 'changePfile', times: 1, errors: [{detail: 'Сервер занят'}]})
  // Three uploads from the first save and the repeated one make four. The photos already on the
  // server must be changed, not uploaded again.
  await pressAgain(saveButton(page), () => uploads(stand) === 4)
  // The second photo is on the server with its old description: it can be repeated, but not removed.
  await expect(page.getByTestId('upload_tile').nth(1).locator(retry)).toBeVisible()
  await expect(page.getByLabel('Убрать фото')).toHaveCount(0)
  await expect(description(page)).toBeEditable()
  await pressAgain(saveButton(page), () => text(page, 'Вы добавили 3 фото в анкету').isVisible())

  const added = stored(stand).photos.filter(({id}) => id > 60)
  expect(added.map(({title}) => title)).toEqual(Array(3).fill('Балкон на Соколе'))
  // Both sides are sorted the same way, because only membership matters here and not the order in
  // the album.
  expect(storedAlbum(stand, 'Олимпиады')?.pfileIds.sort()).toEqual(added.map(({id}) => id).sort())
  // The album is back to its original three photos in their old order, although two new ones had
  // been uploaded with it ticked.
  expect(storedAlbum(stand, 'Геометрия')?.pfileIds).toEqual([31, 17, 12])
  // Of the three changes two are for the photos uploaded at first, and one repeats the change that
  // failed. The photo uploaded last already carried the new text and needs none.
  expect([uploads(stand), sent(stand, 'changePfile').length]).toEqual([4, 3])
})

test('a new album is named and sorted, loses a photo and gets it back, and is deleted and restored', async ({
  app,
  page,
  stand,
}) => {
  // The newest photos come first in the selection, so the tiles 0, 1 and 2 are 60, 59 and 58.
  const photoIds = [60, 59, 58]
  await openProfile(app)
  await page.getByText(/^Альбомы \d+$/).click()
  await page.getByTestId('add_album').click()
  for (const index of [0, 1, 2]) await tile(page, 'photo_selection', index).click()
  await nameNewAlbum(page, 'Детская')
  expect(sent(stand, 'CreatePfileAlbum')).toHaveLength(1)
  expect(storedAlbum(stand, 'Детская')?.pfileIds).toEqual(photoIds)

  await doubleTap(headerIcon(page, 'sortAsc'))
  await expect(headerIcon(page, 'sortDesc')).toBeVisible()
  // Counted once and at once: a check that waits would also pass after a passing error had gone.
  // The second tap of the pair must not cause a failed sorting.
  expect(await page.getByText('Не удалось поменять сортировку').count()).toBe(0)

  await headerIcon(page, 'select').click()
  // The sorting is reversed by now, so the first tile is photo 58, the last of photoIds. That is
  // why the stored album keeps the first two.
  await tile(page, 'album_screen', 0).click()
  await doubleTap(headerIcon(page, 'delete'))
  await expect(text(page, '1 фото удалено из альбома')).toBeVisible()
  expect(storedAlbum(stand, 'Детская')?.pfileIds).toEqual(photoIds.slice(0, 2))
  await text(page, 'Отменить').click()
  // The undo has to put the photo back in its old place, not just anywhere in the album.
  await expect.poll(() => storedAlbum(stand, 'Детская')?.pfileIds).toEqual(photoIds)
  // A trial click does everything but click: it waits until the third tile is there and nothing
  // covers it.
  await tile(page, 'album_screen', 2).click({trial: true})

  await headerIcon(page, 'more').click()
  await text(page, 'Удалить альбом').click()
  await answerAlert(page, 'Удалить')
  await app.expectRoute('portfolioAlbums')
  expect(storedAlbum(stand, 'Детская')).toBeUndefined()

  // The restored album opens before the reload has brought it.
  stand.rules.add({name: 'getPfiles', hold: true})
  await text(page, 'Восстановить').click()
  await app.expectRoute('portfolioAlbum')
  // The rule has no limit, so it is cleared before the release; otherwise a later reload would be
  // held again.
  stand.rules.clear()
  stand.rules.release()
  await expect(page.getByTestId('album_title')).toHaveText('Детская')
  await expect(tile(page, 'album_screen', 2)).toBeVisible()
  // The id is read from the stand after the restoration, so the test does not depend on which one
  // the album gets.
  await app.expectRoute('portfolioAlbum', {albumId: String(storedAlbum(stand, 'Детская')?.id)})
})

test('a tile that is removed while others upload is not sent, nor counted', async ({app, page, stand}) => {
  await openGallery(app)
  await pickAndDescribe(page, stand)
  stand.rules.add({name: 'uploadPfile', times: 1, hold: true})
  await saveButton(page).click()
  // With the first upload held, the count stays at one: the photos are sent one after another,
  // which leaves time to remove the second.
  await expect.poll(() => uploads(stand)).toBe(1)
  // A text typed now would reach no photo.
  await expect(description(page)).not.toBeEditable()
  await page.getByTestId('upload_tile').nth(1).getByLabel('Убрать фото').click()
  stand.rules.release()

  await app.expectToast('Вы добавили 2 фото в анкету')
  // The first and the third were sent. The removed tile causes no request, and the message counts
  // two photos as well.
  expect(uploads(stand)).toBe(2)
})

test('photos that reached the server appear in the gallery when the editor is left, even if no answer came', async ({
  app,
  page,
  stand,
}) => {
  await openGallery(app)
  const firstPicture = tile(page, 'PortfolioGallery', 0).locator('img')
  // Remembered before the upload, as the only sign of success in the gallery will be a different
  // picture in the first place.
  const formerAddress = String(await firstPicture.getAttribute('src'))
  await pickAndDescribe(page, stand)
  // The server handles the upload but its answer is lost, so the app sees three failures while the
  // photos are in fact stored.
  stand.rules.add({name: 'uploadPfile', drop: 'after'})
  await saveButton(page).click()
  await expect(page.getByLabel('Повторить загрузку')).toHaveCount(3)

  await page.getByTestId('back_button').last().click()
  // Leaving the editor has to reload the gallery, or the tile would go on showing the former
  // picture.
  await expect(firstPicture).not.toHaveAttribute('src', formerAddress)
  await tile(page, 'PortfolioGallery', 0).click()
  await expect(description(page)).toHaveValue('Детская на Соколе')
})

test('photos from a review are taken over with the services of the order', async ({app, page, stand}) => {
  await app.openAt('order_review?order_id=77')
  await expect(page.getByTestId('review_photos').getByTestId('PhotoGridCell')).toHaveCount(2)
  await page.getByTestId('review_photos').getByText('Сохранить').click()
  await expect(page.getByTestId('upload_tile')).toHaveCount(2)
  await saveButton(page).click()

  await expect(page.getByTestId('review_photos')).toHaveCount(0)
  // The third entry guards the count: an old photo has an id of at most 60 and gives false, so
  // exactly two were added, both with the two services of the order.
  expect(
    stored(stand)
      .photos.slice(0, 3)
      .map(({id, serviceIds}) => id > 60 && serviceIds),
  ).toEqual([[101, 10102], [101, 10102], false])

  // The other order's photos cannot be loaded, and the app has to say so instead of opening an
  // editor.
  await app.follow('kedesk-react-app://zelko.example/order_review?order_id=78')
  await expect(text(page, 'Не удалось загрузить фотографии')).toBeVisible()
})

test('a save is sent once, and its late answer does not close the screen below', async ({
  app,
  page,
  stand,
}) => {
  await openGeometry(app)
  await tile(page, 'album_screen', 0).click()
  await description(page).fill('Угловая кухня')
  stand.rules.add({name: 'changePfile', hold: true})
  await doubleTap(saveButton(page))
  // The request must be on its way before the back press, so that its answer comes when the editor
  // has gone.
  await expect.poll(() => sent(stand, 'changePfile')).toHaveLength(1)
  await app.phone(phone => phone.back())
  await expect(page.getByTestId('photo_editor')).toHaveCount(0)
  stand.rules.release()

  // The change of albums follows the answer to the first request. Its arrival shows that the app
  // has dealt with the late answer, so the checks after it are not made too early.
  await expect.poll(() => sent(stand, 'ChangeAlbumPfileLink')).toHaveLength(1)
  // The tile can be reached, so the album is still the top screen and was not closed in place of
  // the editor.
  await tile(page, 'album_screen', 0).click({trial: true})
  await app.expectRoute('portfolioAlbum')
  expect(sent(stand, 'changePfile')).toHaveLength(1)
})

test('a saved description is shown although the change of albums after it fails', async ({
  app,
  page,
  stand,
}) => {
  await openGeometry(app)
  await tile(page, 'album_screen', 0).click()
  await description(page).fill('Угловая кухня')
  // Only the second step of the save is lost; the description has been changed by then.
  stand.rules.add({name: 'ChangeAlbumPfileLink', drop: 'before'})
  await saveButton(page).click()
  await expect(text(page, 'Не удалось добавить фотографию в альбом')).toBeVisible()
  await expect(page.getByTestId('photo_editor')).toHaveCount(0)
  // Checks that the support button can be pressed, without leaving for the support screen.
  await text(page, 'Написать в поддержку').click({trial: true})
  await app.phone(phone => phone.back())

  // Opened anew, the editor has to take the saved text from the app's data, not from what was left
  // in its field.
  await tile(page, 'album_screen', 0).click()
  await expect(description(page)).toHaveValue('Угловая кухня')
})

test('an album opened above a photo selection does not get the choice made there', async ({app, page}) => {
  await openGallery(app)
  await app.phone(phone => phone.app.navigation.goTo('portfolioAlbums'))
  await page.getByTestId('add_album').click()
  // One photo is chosen here and the selection stays open below the album that is opened next.
  await tile(page, 'photo_selection', 0).click()
  // As the snackbars' «Восстановить» and «Перейти в альбом» do.
  await app.phone(phone => phone.app.navigation.goTo('portfolioAlbum', {albumId: '4'}))
  await text(page, 'Добавить еще фото').click()
  await app.expectRoute('photoSelection')
  // «Геометрия» has three photos, and its selection must start with these three. The single photo
  // chosen below must not replace or join them.
  await expect(page.getByTestId('navigation_bar').getByText('3 фото')).toBeVisible()
})

test("a new album made from an album's photo starts afresh, and the typed description is kept", async ({
  app,
  page,
  stand,
}) => {
  await openGeometry(app)
  await tile(page, 'album_screen', 0).click()
  await description(page).fill('Угловая кухня')
  await startAlbumFromEditor(page)
  await nameNewAlbum(page, 'Угловые')

  // The new album holds only the photo it was started from. The other photos of «Геометрия», from
  // which the editor was opened, are not carried over.
  expect(storedAlbum(stand, 'Угловые')?.pfileIds).toEqual([31])
  expect(storedAlbum(stand, 'Геометрия')?.pfileIds).toContain(31)
  // Making the album also saves the text that was typed but not yet saved in the editor.
  expect(storedPhoto(stand, 31)?.title).toBe('Угловая кухня')
})

test('an open editor takes over the album made from it, and starts afresh for another photo', async ({
  app,
  page,
  stand,
}) => {
  await openGallery(app)
  await tile(page, 'PortfolioGallery', 0).click()
  await startAlbumFromEditor(page)
  await tile(page, 'photo_selection', 1).click()
  await nameNewAlbum(page, 'Свежие')
  // Returns from the new album to the editor it was started from, which is still open.
  await app.phone(phone => phone.back())
  await description(page).fill('Гостиная')
  await saveButton(page).click()
  await app.expectRoute('portfolioGallery')
  // The photo is in the album already, and the editor knows it. Saving therefore changes no album;
  // with a stale list it would ask for the photo to be added or removed.
  await expect.poll(() => sent(stand, 'ChangeAlbumPfileLink')).toMatchObject([{links: []}])

  await tile(page, 'PortfolioGallery', 0).click()
  await page.getByTestId('album_row').click()
  // The album holds the photos 60 and 59, so the second tile is 59. Its own title has to appear,
  // not the text typed for 60.
  await tile(page, 'album_screen', 1).click()
  await expect(description(page)).toHaveValue(storedPhoto(stand, 59)?.title ?? '')
})

test('a removal that the server does not confirm is not reported as done', async ({app, page, stand}) => {
  await openGeometry(app)
  // The request itself succeeds, and only the field in its answer says no. An app that looked at
  // nothing but errors would report a removal.
  stand.rules.add({
    name: 'ChangeAlbumPfileLink',
    data: {changeAlbumPfileLink: {success: false, errorCode: null}},
  })
  await headerIcon(page, 'select').click()
  await tile(page, 'album_screen', 0).click()
  await headerIcon(page, 'delete').click()

  // Snackbars queue: one about a removal would stand before it, with its undo.
  await expect(page.getByText(/что-то пошло не так|из альбома/)).toHaveText(/что-то пошло не так/)
})

test('an album that the server does not have leads to the profile', async ({app}) => {
  await openGallery(app)
  await app.phone(phone => phone.app.navigation.goTo('portfolioAlbum', {albumId: '404'}))
  await app.expectRoute('profileScreen')
})

test("an album that couldn't be loaded says so, and another try shows it", async ({app, page, stand}) => {
  // Begins on the orders board, not in the gallery, so that the album has to be loaded when it is
  // opened.
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  // Without a limit the rule fails each attempt until it is cleared, so automatic repetitions
  // cannot get past it.
  stand.rules.add({name: 'getPfiles', status: 500})
  await app.phone(phone => phone.app.navigation.goTo('portfolioAlbum', {albumId: '4'}))
  // Closes the message first; the button for another try is on the screen itself.
  await page.getByText('Отмена', {exact: true}).click()

  stand.rules.clear()
  await page.getByText('Обновить', {exact: true}).click()
  await expect(page.getByTestId('album_title')).toHaveText('Геометрия')
})

test('the editor wants a service, respects a full album and deletes the photo after asking', async ({
  app,
  page,
  stand,
}) => {
  await openGallery(app)
  // The second tile is photo 59, whose id is used in the checks further down.
  await tile(page, 'PortfolioGallery', 1).click()
  await page.getByTestId('single_photo').click()
  await expect(page.getByTestId('ImageGallery')).toBeVisible()
  await app.phone(phone => phone.back())
  await expect(page.getByTestId('ImageGallery')).toHaveCount(0)

  await page.getByTestId('photo_editor').getByText('Добавить в альбом').click()
  await text(page, 'Подготовка к ЕГЭ').click()
  // The pattern uses \s for the gaps after the numbers, which also matches a non-breaking space.
  await expect(page.getByText(/50\sфото\. Больше 50\sдобавить нельзя/)).toBeVisible()
  await page.getByTestId('menu_item').getByText('Геометрия').click()
  // The three photos of the album and this one make four, counted before anything is saved.
  await expect(page.getByTestId('menu_item').filter({hasText: 'Геометрия'})).toContainText('4 фото')
  await page.keyboard.press('Escape')
  await expect(page.getByTestId('album_row')).toHaveText([/Геометрия/])
  await page.getByLabel('Убрать из альбома «Геометрия»').click()
  await expect(page.getByTestId('album_row')).toHaveCount(0)

  // Clicks once for each service the photo has on the stand. The first chip is taken each time,
  // since the others move up after a removal.
  for (const _ of storedPhoto(stand, 59)?.serviceIds ?? [])
    await page.getByTestId('ServiceChipRemove').first().click()
  await saveButton(page).click()
  await app.expectToast('Укажите услуги на фото')
  // The refusal happens in the app: without a service no change is sent at all.
  expect(sent(stand, 'changePfile')).toEqual([])

  await page.getByTestId('photo_delete').click()
  await answerAlert(page, 'Удалить')
  await app.expectRoute('portfolioGallery')
  // One request with one id, so the confirmed deletion reaches this photo and no other.
  await expect.poll(() => sent(stand, 'delPfiles')).toEqual([[59]])
})

test('an album is renamed, and takes no more than 50 photos', async ({app, page, stand}) => {
  await openGallery(app)
  await app.phone(phone => phone.app.navigation.goTo('portfolioAlbum', {albumId: '6'}))
  await page.getByTestId('album_title').click()
  const save = page.getByTestId('album_screen').getByText('Сохранить')
  // Differs from «Геометрия» in its first letter's case and by a space at the end, and still
  // counts as the same name.
  await page.getByTestId('album_name').fill('геометрия ')
  await save.click()
  await expect(page.getByText('Альбом с таким названием уже существует.')).toBeVisible()
  await page.getByTestId('album_name').fill('Всё лучшее')
  // Holds the reload that follows the renaming, so that it can be let go in the middle of the next
  // edit.
  stand.rules.add({name: 'getPfiles', hold: true, times: 1})
  await pressAgain(save, () => page.getByTestId('album_title').isVisible())
  expect(storedAlbum(stand, 'Всё лучшее')?.id).toBe(6)

  // The gallery's reload ends while the next name is being typed.
  await page.getByTestId('album_title').click()
  await page.getByTestId('album_name').fill('Самое')
  stand.rules.release()
  // Once the new name is in the store the reload has arrived. Checked earlier, the field below
  // would keep its text for lack of any change.
  await expect.poll(() => albumNames(app)).toContain('Всё лучшее')
  await expect(page.getByTestId('album_name')).toHaveValue('Самое')
  // Goes back to the present name, which must not be refused as taken by the album itself.
  await page.getByTestId('album_name').fill('Всё лучшее')
  await pressAgain(save, () => page.getByTestId('album_title').isVisible())
  // Grey is only for a pressed title.
  await expect(page.getByTestId('album_title').locator('..')).toHaveCSS('background-color', /255, 255, 255/)

  await text(page, 'Добавить еще фото').click()
  await tile(page, 'photo_selection', 0).click()
  const confirm = page.getByTestId('photo_selection').getByText('Добавить в альбом')
  await confirm.click()
  // The album is full, so adding the first tile, photo 60, makes 51 and is refused.
  await expect(text(page, 'Нельзя загрузить больше 50 фото')).toBeVisible()
  // Tiles count down from 60, so tile 10 is photo 50. It was in the album, and the click takes it
  // out, which makes room for the new one.
  await tile(page, 'photo_selection', 10).click()
  // The snackbar lies over the button for some seconds.
  await confirm.dispatchEvent('click')
  await app.expectRoute('portfolioAlbum')
  // Only the differences are sent: one photo added and one deleted, without the 49 that stay.
  await expect
    .poll(() => sent(stand, 'ChangeAlbumPfileLink'))
    .toMatchObject([
      {
        links: [
          {operation: 'ADD', pfileId: '60'},
          {operation: 'DELETE', pfileId: '50'},
        ],
      },
    ])
})
