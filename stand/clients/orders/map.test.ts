/*
 * Checks the map of orders: the sheet with its list, the single order behind a pin, and the
 * placemarks. These loads write to shared atoms and may overtake one another, so most tests hold
 * one answer, let a newer load finish, and then release the old one. What counts is that the
 * sheet, cursor, session and loading flag belong to the newest load. Failures are injected as
 * one-time rules and must either empty the sheet or leave it as it was, depending on which load
 * failed.
 */
import '../browserDrivers'
import {tellOfFailedLoad} from '@vandro/ke-common/loading/checkNetworkConnection'
import {errorStateAtom} from '@vandro/ke-common/loading/errorState'
import {fetchMapPlacemarks} from '~/entities/ke-orders-entity/map/fetchMapPlacemarks'
import {INITIAL_MAP_BOUNDARIES} from '~/entities/ke-orders-entity/map/geometry'
import {getMapSnippets} from '~/entities/ke-orders-entity/map/getMapSnippets'
import {getSingleSnippet} from '~/entities/ke-orders-entity/map/getSingleSnippet'
import {loadMoreMapSnippets} from '~/entities/ke-orders-entity/map/loadMoreMapSnippets'
import * as placemarks from '~/entities/ke-orders-entity/map/placemarkAtoms'
import * as sheet from '~/entities/ke-orders-entity/map/sheetAtoms'
import {setSearchQueryAtom} from '~/entities/ke-orders-entity/query/searchQueryAtoms'
import {viewedSnippetsTracker} from '~/entities/ke-orders-entity/service/viewedSnippetsTracker'
import {mapSessionDataAtom} from '~/entities/ke-orders-entity/session/sessionAtoms'
import {createOrders} from '../../domains/board/createOrders'
import {atoms, FILTERS, ordersOnStand, PAGE} from './ordersOnStand'

// Jest moves this call above the imports, so the loaders get the stub and a failure can be counted
// without showing anything.
jest.mock('@vandro/ke-common/loading/checkNetworkConnection', () => ({tellOfFailedLoad: jest.fn()}))

const PIN = 'KeSearchSingleSnippet'
const PLACEMARKS = 'KeSearchMapPlacemarks'
const AREA = {searchArea: INITIAL_MAP_BOUNDARIES, zoom: 9}

const {stand, sent, hold, failNext, answerNext} = ordersOnStand()

/**
 * The mocked return value replaces the real tracking, so nothing is queued or sent from here.
 */
const track = jest.spyOn(viewedSnippetsTracker, 'track').mockReturnValue()
const setLoading = jest.fn()
/**
 * Puts the arguments of all calls in one list, so [[true], [false]] reads as [true, false]. The
 * loads share one setter, which makes the order across loads visible.
 */
const loadingCalls = () => setLoading.mock.calls.flat()
const rows = () => atoms.get(sheet.ordersMapPositionListAtom).map(({id}) => id)
/**
 * A negative index counts from the end, so -1 is the last order on the stand.
 */
const orderId = (index: number) => stand().use(createOrders).all().at(index)?.id ?? ''
const pins = (key: string) => ({pins: [{key, coordinates: {lat: 55, lon: 37}}]})
const loadArea = () =>
  getMapSnippets({
    searchArea: AREA,
    useBackendSavedFilter: true,
    cancellable: true,
    isLoadingSetter: setLoading,
  })

test('a next page repeats the first, whatever the query is by then, and one goes at a time', async () => {
  const service = {id: '1', title: 'Математика', type: 'PSERVICE'}
  atoms.set(setSearchQueryAtom, {searchQuery: [service]})
  await getMapSnippets({searchArea: AREA, useBackendSavedFilter: false})
  // The query is emptied between the pages to prove that the next page uses the variables of the
  // first, not the current atoms.
  atoms.set(setSearchQueryAtom, {searchQuery: []})
  // Read before the next page is loaded, since that load may replace the cursor.
  const nextCursor = atoms.get(sheet.mapSnippetsCursorAtom)
  const more = () => loadMoreMapSnippets({isLoadingSetter: setLoading})
  // The second call comes while the first is under way and must send nothing.
  await Promise.all([more(), more()])

  const first = {
    allVerticals: true,
    pageSize: 10,
    useSavedFilter: false,
    filter: {price: {}},
    coordinates: AREA,
    searchQuery: service.title,
    searchEntities: [service],
  }
  expect(sent(PAGE)).toEqual([first, {...first, nextCursor}])
  expect(rows().length).toBeGreaterThan(10)
  // The first page was loaded without a setter, so this one pair comes from the further page. The
  // refused second call leaves the flag alone.
  expect(loadingCalls()).toEqual([true, false])
})

test('without the list of filters the map takes the saved filter, not an empty one', async () => {
  failNext(FILTERS)
  // No choice of filter is passed here, so the fallback after the failed list of filters decides.
  await getMapSnippets({cluster: {key: 'c1'}})

  expect(sent(PAGE)).toMatchObject([{useSavedFilter: true, clusterId: 'c1'}])
})

test.each([
  ['an area', PAGE, loadArea],
  ['another pin', PIN, () => getSingleSnippet(orderId(1), setLoading)],
])('the late answer for %s leaves the sheet and the flag to the pin tapped last', async (_, name, start) => {
  // The result type is unknown because the two rows of the table start loads with different
  // results.
  const old = await hold<unknown>(name, start)
  await getSingleSnippet(orderId(0), setLoading)
  const session = atoms.get(mapSessionDataAtom)
  await old.release()

  // The first true is from the held load, then true and false from the newer pin. The overtaken
  // load must not add a false, as that would end the loading of a load that is not its own.
  expect([rows(), loadingCalls()]).toEqual([[orderId(0)], [true, true, false]])
  // Compared by identity: even an equal new object would show that the late answer had written the
  // session.
  expect(atoms.get(mapSessionDataAtom)).toBe(session)
  expect(track.mock.calls).toEqual([[orderId(0)]])
})

test('a next page is dropped when the list was replaced meanwhile', async () => {
  await loadArea()
  const more = await hold(PAGE, () => loadMoreMapSnippets({isLoadingSetter: setLoading}))
  // One order replaces the whole list and leaves no cursor. It gets no setter, so the final false
  // below must come from the dropped page.
  await getSingleSnippet(orderId(-1))
  await more.release()

  expect([rows(), atoms.get(sheet.mapSnippetsCursorAtom)]).toEqual([[orderId(-1)], null])
  expect(setLoading).toHaveBeenLastCalledWith(false)
  expect(track).not.toHaveBeenCalled()
})

test('an area that comes while a placemark is active leaves the sheet alone, and is still reported', async () => {
  atoms.set(placemarks.setMapPlacemarksAtom, pins('7'))
  // With an active placemark the sheet belongs to that pin, so the area's list must not fill it.
  // The caller still gets the number of orders found, and the flag still falls.
  atoms.set(placemarks.setActivePlacemarkAtom, '7')

  expect((await loadArea()).ordersFound).toBeGreaterThan(10)
  expect([rows(), loadingCalls()]).toEqual([[], [true, false]])
})

test('a next page that failed shows no error and is asked for again', async () => {
  await loadArea()
  failNext(PAGE)
  await loadMoreMapSnippets()
  await loadMoreMapSnippets()

  // As the repeat equals the failed request, the cursor has stayed where it was.
  expect(sent(PAGE)[2]).toEqual(sent(PAGE)[1])
  expect(rows().length).toBeGreaterThan(10)
  expect(atoms.get(errorStateAtom)).toEqual({})
})

// The last two columns are the number of toasts and the type of the screen error: a failed pin
// gives one toast and no error, a failed area the reverse.
test.each([
  ['a pin empties the sheet and says so', PIN, () => getSingleSnippet(orderId(0)), 1, undefined],
  ['an area empties the sheet and shows an error', PAGE, loadArea, 0, 'default'],
])('the failure of %s', async (_, name, load, toasts, error) => {
  // Fills the sheet first, so that the empty list below is the work of the failure.
  await loadArea()
  failNext(name)
  await load()

  expect([rows(), atoms.get(sheet.mapSnippetsCursorAtom)]).toEqual([[], null])
  expect(tellOfFailedLoad).toHaveBeenCalledTimes(toasts)
  expect(atoms.get(errorStateAtom).MAP_SCREEN_ID?.type).toBe(error)
})

test('the pins of an area that was left do not replace those of the new one', async () => {
  const load = (zoom = 9) => fetchMapPlacemarks({coordinates: {...AREA, zoom}, useSavedFilter: true})
  // The third argument gives the held request its own answer. hold returns after that request has
  // arrived, so its one-time rule is used up and the next rule meets the second load.
  const old = await hold(PLACEMARKS, () => load(12), {data: {keSearchMapPlacemarks: pins('old')}})
  answerNext(PLACEMARKS, {keSearchMapPlacemarks: pins('new')})
  await load()
  await old.release()
  failNext(PLACEMARKS)

  // The failed load gives undefined and keeps the pins already on the map.
  expect(await load()).toBeUndefined()
  expect(atoms.get(placemarks.mapPlacemarksPositionListAtom)).toEqual([{key: 'new', type: 'pin'}])
})
