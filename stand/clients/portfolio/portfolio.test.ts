/*
 * Checks the portfolio's photos and albums through a Redux store built anew for each test, with
 * the stand answering the requests. Thunks change the gallery on the stand, and later loads bring
 * the result back into the store, where selectors read it. Loads can overlap with deletions, with
 * newer loads and with a log-out, so several tests hold an answer and release it late. Failures
 * surface in two ways: loads and uploads raise an alert with a retry button, album changes put a
 * message in the snackbar queue.
 */
import '../browserDrivers'
import {combineReducers, configureStore, type UnknownAction} from '@reduxjs/toolkit'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {UNKNOWN_ERROR_TEXT} from '@vandro/ke-common/constants/appConstants'
import {logOutReact} from '@vandro/ke-common/store/appActions'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import {UINotifications} from '@vandro/ke-common/store/snackbarQueue'
import type {AppStore, AppThunk} from '@vandro/ke-common/store/types'
import {removeTokens} from '@vandro/network/session/AuthTokenService'
import {profileAtom} from '~/entities/ke-profile-entity/profileAtoms'
import * as albums from '~/modules/portfolio/data/albumThunks'
import * as photos from '~/modules/portfolio/data/photoThunks'
import {currentProfile, portfolio} from '~/modules/portfolio/data/portfolioState'
import {AlbumSortType, newPhoto, PHOTO_ITEM_DEFAULT} from '~/modules/portfolio/data/records'
import {
  createAlbumByIdGetter,
  getAlbums,
  getIsPortfolioLoading,
  getPhotos,
} from '~/modules/portfolio/data/selectors'
import {alert} from '~/platform/alert'
import {askAnew} from '~/platform/http/underWay'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {atoms, ordersOnStand, until} from '../orders/ordersOnStand'

jest.mock('~/platform/alert', () => ({alert: {show: jest.fn()}}))

const {stand, sent, hold, failNext, answerNext} = ordersOnStand()

let store: AppStore
const run = <Result>(thunk: AppThunk<Result>) => store.dispatch(thunk)
/**
 * Arguments are the callback, left out here, and the flag, so load() and load(false) differ only
 * in the second one.
 */
const load = (withFlag?: boolean) => run(photos.loadProfileGalleryPhotos(undefined, withFlag))
const photoIds = () => getPhotos(store.getState()).map(({id}) => id)
const album = (id: string) => createAlbumByIdGetter(id)(store.getState())
const isLoading = () => getIsPortfolioLoading(store.getState())
const snackbars = () => store.getState().UINotifications.snackbarMessageQueue.map(({message}) => message)
const alerts = () => jest.mocked(alert.show).mock.calls.map(([content]) => content)
/**
 * The retry is the last button of the newest alert. When there is no such button nothing happens,
 * and the waiting that follows in the test would fail.
 */
const pressRetry = () => alerts().at(-1)?.buttons?.at(-1)?.onPress?.()

beforeEach(() => {
  // currentProfile and UINotifications are needed beside the portfolio, since uploads set a flag
  // in the one and failed album changes queue messages in the other.
  const reducer = combineReducers({currentProfile, portfolio, UINotifications, shutters: shuttersReducers})
  store = configureStore({
    // On log-out the slices get undefined as their state and so start again from their initial
    // values.
    reducer: (state: ReturnType<typeof reducer> | undefined, action: UnknownAction) =>
      reducer(logOutReact.match(action) ? undefined : state, action),
    middleware: defaults => defaults({serializableCheck: false, immutableCheck: false}),
  }) as unknown as AppStore
  // This hook is registered after that of ordersOnStand and so runs after it, when the former
  // account is forgotten and Marina is signed in. Set earlier, the profile could be cleared again.
  atoms.set(profileAtom, {id: SAMPLE_ACCOUNTS.marina.id} as never)
})

describe('loading', () => {
  test('albums get text ids, and photos the address of their picture', async () => {
    await load()
    // The ids are in the order of the album: ASC gives 31, 17, 12 here, which later tests build
    // on.
    expect(album('4')).toMatchObject({name: 'Геометрия', pfileIds: [31, 17, 12], sortType: AlbumSortType.ASC})
    const {uriFile, host, original} = getPhotos(store.getState())[0] ?? {}
    expect(uriFile).toEqual({uri: expect.stringContaining(`://${host}${original}`), type: '', name: ''})
  })

  test('an older answer does not bring a deleted photo back', async () => {
    // The stand prepares this answer before the deletion, so it still contains photo 60.
    const older = await hold('getPfiles', load)
    await run(photos.deletePhotos([60]))
    await load(false)
    // The flag was raised by the older load, yet falls with the newer one, though the older answer
    // is still held.
    expect(isLoading()).toBe(false)

    await older.release()
    // An overtaken load ends together with the newest, so release may return before the old answer
    // has come. A status on every entry shows that the stand has answered them all.
    await until(() => stand().journal.entries.every(({status}) => status))
    // One more round trip gives the app time to handle the late answer. Checked sooner, photo 60
    // could be missing merely because that answer had not been read yet.
    await run(photos.deletePhotos([1]))
    expect(photoIds()).not.toContain(60)
  })

  test('an overtaken load ends, and the flag falls, only with the newest', async () => {
    // The delay leaves time to start the second load before the first one fails.
    stand().rules.add({name: 'getPfiles', times: 1, delay: 100, errors: [{title: 'Broken'}]})
    const hasEnded = jest.fn()
    void load().then(hasEnded)
    await until(() => sent('getPfiles').length === 1)
    // As a pull does: else both would share one answer.
    askAnew()
    const newest = await hold('getPfiles', () => load(false))
    // From here on the first load has its error answer. The deletion after it is a round trip in
    // which the app can deal with that error.
    await until(() => stand().journal.entries.some(({status}) => status))
    await run(photos.deletePhotos([1]))
    // The failure of an overtaken load neither ends it for its caller nor lowers the flag; both
    // wait for the newest load.
    expect([isLoading(), hasEnded.mock.calls.length]).toEqual([true, 0])

    await newest.release()
    expect([isLoading(), hasEnded.mock.calls.length, photoIds().length]).toEqual([false, 1, 60])
    // The newest load succeeded, so the error of the older one is not reported.
    expect(alerts()).toEqual([])
  })

  test("after a log-out the former account's photos are dropped", async () => {
    const late = await hold('getPfiles', load)
    // Both steps of a log-out are needed: this one forgets the account, the next one resets the
    // store. The held answer then belongs to nobody and must not fill the fresh state.
    forgetAccount()
    store.dispatch(logOutReact())
    await late.release()
    expect([photoIds(), isLoading()]).toEqual([[], false])
  })

  test('a failed load keeps the gallery, and its retry has the same callback', async () => {
    await load()
    const onLoad = jest.fn()
    // An answer with no categories at all counts as a failed load, not as an empty gallery, so the
    // 60 photos stay.
    answerNext('getPfiles', {categories: []})
    await run(photos.loadProfileGalleryPhotos(onLoad))
    expect([photoIds().length, isLoading(), alerts()[0]?.title]).toEqual([60, false, 'Что-то сломалось'])
    expect(onLoad).not.toHaveBeenCalled()

    pressRetry()
    // The rule was for one answer, so the retry succeeds and reaches the same onLoad.
    await until(() => onLoad.mock.calls.length)
  })

  test('without a session nothing is asked', async () => {
    // Undoes the sign-in of the common hook. Without a token both thunks end quietly, with neither
    // a request nor an alert.
    await removeTokens()
    await load()
    await run(photos.deletePhotos([1]))
    expect([stand().journal.entries, alerts()]).toEqual([[], []])
  })
})

describe('photos', () => {
  test('a refused upload is reported, and its retry stores the photo in its album', async () => {
    const events = recordEvents()
    const onDone = jest.fn()
    // The content of the file is the text 'cake', which the end of the test reads back from the
    // stored picture.
    const file = {uri: 'data:image/png,cake', name: 'cake.png', type: 'image/png'}
    const photo = {...newPhoto(file), title: 'Торт', albumIds: ['4'], pservices: [{id: 203, name: 'маляр'}]}
    // Refuses the first upload only, so that the retry goes through.
    stand().rules.add({name: 'uploadPfile', times: 1, errors: [{detail: 'Файл повреждён'}]})
    await run(photos.uploadProfileGalleryPhoto(photo, onDone))
    expect(alerts()).toMatchObject([{title: 'Не удалось загрузить фото'}])
    expect(events.paramsOf('PortfolioFileLoadingError')).toMatchObject([{error_message: 'Файл повреждён'}])

    pressRetry()
    await until(() => onDone.mock.calls.length)
    await load()
    const [uploaded] = onDone.mock.calls[0]
    // Membership is kept by the album: the finished photo has no albumIds, but its id appears
    // among the ids of album 4 below.
    expect(uploaded).not.toHaveProperty('albumIds')
    expect(getPhotos(store.getState())[0]).toMatchObject({
      id: uploaded.id,
      title: 'Торт',
      pservices: photo.pservices,
    })
    expect(album('4')?.pfileIds).toContain(uploaded.id)
    // A stored photo has an address without size or extension, and the ending added here asks for
    // a concrete picture.
    const picture = await fetch(`${stand().url}${getPhotos(store.getState())[0]?.original}-h347.jpg`)
    expect(await picture.text()).toBe('cake')
    // The flag must be down at the end although the first attempt failed.
    expect(store.getState().currentProfile.editedPhotoIsUploading).toBe(false)
  })

  test('a photo without a file and an empty list of ids send nothing', async () => {
    const onDone = jest.fn()
    await run(photos.uploadProfileGalleryPhoto({...PHOTO_ITEM_DEFAULT, id: -1}, onDone))
    await run(photos.deletePhotos([], onDone))
    // Both callbacks run although nothing was sent: the upload hands over the default photo, the
    // deletion passes no argument.
    expect(onDone.mock.calls).toEqual([[PHOTO_ITEM_DEFAULT], []])
    expect(stand().journal.entries).toEqual([])
  })

  test('an album goes with its last photo', async () => {
    // These are all the photos of album 4. They go in one request, and the album is gone from the
    // next load.
    await run(photos.deletePhotos([31, 17, 12]))
    await load()
    expect(sent('delPfiles')).toEqual([[31, 17, 12]])
    expect(getAlbums(store.getState()).map(({id}) => id)).toEqual(['5', '6', '7', '8'])
  })
})

describe('albums', () => {
  // This load counts as the first getPfiles request of each test here, which matters where
  // requests are counted.
  beforeEach(() => load())

  // These helpers build a new thunk at each call, so one change can be run twice in a test.
  const sort = () => albums.changeAlbumPfileSort('4', 'OLD')
  const link = () =>
    albums.changePfileLinks({links: [{albumId: '4', pfileIdsToLink: [5, 7], pfileIdsToUnlink: [12]}]})
  const rename = () => albums.editAlbum({albumId: '4', params: {name: 'Столовые'}})
  const create = () => albums.createAlbum({name: 'Полы', pfileIds: ['8', '14']})
  const remove = () => albums.deleteAlbum('4')

  test('each change is followed by a reload that shows it', async () => {
    await run(sort())
    await until(() => album('4')?.sortType === AlbumSortType.DESC)
    // The order is reversed through the sort numbers: 31 gets 3, 17 gets 2 and 12 gets 1.
    expect(sent('ChangeAlbumPfileSort')).toMatchObject([
      {input: {relations: [31, 17, 12].map((id, place) => ({pfileId: String(id), sort: 3 - place}))}},
    ])

    await run(link())
    // The change resolves before its reload is done, hence the waiting. 12 has left, 5 and 7 have
    // joined, and with the reversed sort the ids now rise.
    await until(() => album('4')?.pfileIds.join() === '5,7,17,31')

    const created = await run(create())
    // The ids go in as the texts '8' and '14' and come back as numbers, in the ASC order of a new
    // album.
    expect(created).toMatchObject({name: 'Полы', pfileIds: [14, 8], sortType: AlbumSortType.ASC})
    await until(() => album(created.id))

    expect(await run(albums.confirmed(remove()))).toBe(true)
    await until(() => !album('4'))
    expect(snackbars()).toEqual([])
  })

  test('a new album is there although the load after it fails', async () => {
    // Hits the load that follows the creation, so the album can only be in the store because the
    // creation itself put it there.
    answerNext('getPfiles', {categories: []})
    const created = await run(create())
    await until(() => alerts().length)
    expect(album(created.id)).toEqual(created)
  })

  test('an album whose answer is lost is created once, also when the gallery could not tell of it at first', async () => {
    // The album is made on the stand, but its answer is lost. The app then looks for it in the
    // gallery, and the next rule makes that fail too, so the first attempt has to reject.
    stand().rules.add({name: 'CreatePfileAlbum', times: 1, drop: 'after'})
    stand().rules.add({name: 'getPfiles', times: 1, status: 500})
    await expect(run(create())).rejects.toThrow()
    // The second attempt finds the album that exists already and returns it, so the single
    // CreatePfileAlbum request below still holds.
    const created = await run(create())
    await load()
    expect(getAlbums(store.getState()).filter(({name}) => name === 'Полы')).toEqual([created])
    expect(sent('CreatePfileAlbum')).toHaveLength(1)
  })

  // The last column is the number of gallery loads: 1 is the load of the hook alone, and creation
  // needs 2.
  test.each<[string, () => AppThunk<Promise<unknown>>, string[], loads?: number]>([
    ['ChangeAlbumPfileSort', sort, ['Не удалось поменять сортировку фотографий']],
    ['ChangeAlbumPfileLink', link, ['Не удалось добавить фотографию в альбом']],
    // It looks whether the album is there all the same.
    ['CreatePfileAlbum', create, [UNKNOWN_ERROR_TEXT], 2],
    ['EditPfileAlbum', rename, [UNKNOWN_ERROR_TEXT]],
    ['DeletePfileAlbum', remove, [UNKNOWN_ERROR_TEXT]],
  ])('an error code of %s fails it, without a reload', async (name, change, shown, loads = 1) => {
    // The field in the answer is the request's name with a small first letter: 'EditPfileAlbum'
    // gives editPfileAlbum.
    answerNext(name, {[name.charAt(0).toLowerCase() + name.slice(1)]: {success: false, errorCode: 'LIMIT'}})
    await expect(run(change())).rejects.toThrow('LIMIT')
    expect(snackbars()).toEqual(shown)
    expect(sent('getPfiles')).toHaveLength(loads)
  })

  // confirmed turns the outcome into true or false instead of rejecting, so a caller need not
  // catch anything.
  test('neither a failure nor a bare "no success" is confirmed, and each is shown once', async () => {
    failNext('ChangeAlbumPfileLink')
    expect(await run(albums.confirmed(link()))).toBe(false)
    // No error code comes with it, so the general text is shown.
    answerNext('DeletePfileAlbum', {deletePfileAlbum: {success: false}})
    expect(await run(albums.confirmed(remove()))).toBe(false)
    expect(snackbars()).toEqual(['Не удалось добавить фотографию в альбом', UNKNOWN_ERROR_TEXT])
    // Waits for the reload that the deletion has started.
    await load()
  })

  test('an album can be deleted again after a lost answer', async () => {
    // The album is already gone on the stand when the second deletion comes. That one must count
    // as done, or the user could not get past the lost answer.
    stand().rules.add({name: 'DeletePfileAlbum', times: 1, drop: 'after'})
    expect(await run(albums.confirmed(remove()))).toBe(false)
    expect(await run(albums.confirmed(remove()))).toBe(true)
    // Waits for the reload that the deletion has started.
    await load()
  })

  test('a rename is refused while a deletion runs', async () => {
    const deletion = await hold('DeletePfileAlbum', () => run(remove()))
    // Changes share one loading state, so a second one is rejected before anything is sent. The
    // state still says 'loading' for the deletion, which the refusal must not disturb.
    await expect(run(rename())).rejects.toThrow('Loading is already in progress.')
    expect([sent('EditPfileAlbum'), store.getState().portfolio.albumLoadingState]).toEqual([[], 'loading'])
    expect(await deletion.release()).toBe(true)
    // Waits for the reload that the deletion has started.
    await load()
  })
})
