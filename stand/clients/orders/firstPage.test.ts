import '../browserDrivers'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {tellOfFailedLoad} from '@vandro/ke-common/loading/checkNetworkConnection'
import {errorStateAtom} from '@vandro/ke-common/loading/errorState'
import {getOrdersList} from '~/entities/ke-orders-entity/board/getOrdersList'
import {getInitialOrdersList, preloadOrdersList} from '~/entities/ke-orders-entity/board/initialLoad'
import {
  boardItemsPositionListAtom,
  boardSnippetsCountAtom,
  byIdAtom,
} from '~/entities/ke-orders-entity/board/itemAtoms'
import {hideOrderAtom, sentBidAtom, setOrderSeenAtom} from '~/entities/ke-orders-entity/board/markAtoms'
import {boardAnalyticsDataAtom} from '~/entities/ke-orders-entity/board/pageAtoms'
import {refreshOrdersList} from '~/entities/ke-orders-entity/board/refreshOrdersList'
import * as screen from '~/entities/ke-orders-entity/board/screenAtoms'
import {sessionDataAtom, sessionIdAtom} from '~/entities/ke-orders-entity/session/sessionAtoms'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Rule} from '../../control/rules'
import {createSavedFilters} from '../../domains/filters/createSavedFilters'
import {atoms, FILTERS, ordersOnStand, PAGE, searchFor, until} from './ordersOnStand'

jest.mock('@vandro/ke-common/loading/checkNetworkConnection', () => ({tellOfFailedLoad: jest.fn()}))

const {stand, signIn, sent, hold, failNext} = ordersOnStand()

const checkNetworkConnection = jest.fn(async () => false)
const LOADS = {
  load: () => getOrdersList(),
  refresh: () => refreshOrdersList({checkNetworkConnection}),
}
const FLAGS = {
  loading: screen.isLoadingOrdersAtom,
  saving: screen.isSavingQuickFiltersAtom,
  refreshing: screen.isRefreshingOrdersAtom,
}

const raisedFlags = () => Object.entries(FLAGS).flatMap(([name, flag]) => (atoms.get(flag) ? [name] : []))
const boardError = () => atoms.get(errorStateAtom).BOARD_SCREEN_ID?.type
const shownQuery = () => atoms.get(boardAnalyticsDataAtom).boardSearchQuery

test('the page is shown before the filters have come, and its session waits for them', async () => {
  stand()
    .use(createSavedFilters)
    .save(SAMPLE_ACCOUNTS.marina.id, {price: {from: 500}})
  const load = await hold(FILTERS, getOrdersList)
  await until(() => atoms.get(boardSnippetsCountAtom) === 10)

  expect(raisedFlags()).toEqual(['loading', 'saving'])
  expect(atoms.get(sessionIdAtom)).toBe('')

  await load.release()
  expect(raisedFlags()).toEqual([])
  expect(atoms.get(sessionDataAtom).filtersForAnalytics).toEqual({filter_p_from: '500'})
})

test.each(Object.entries(LOADS))(
  'a bid that was sent during a %s is not forgotten by its page, which left before',
  async (_name, start) => {
    await getOrdersList()
    const [answered = '', opened = ''] = Object.keys(atoms.get(byIdAtom))
    const load = await hold(PAGE, start)
    atoms.set(sentBidAtom, {order_id: answered})
    atoms.set(setOrderSeenAtom, opened)
    await load.release()

    expect(atoms.get(byIdAtom)).toMatchObject({[answered]: {isBidded: true}, [opened]: {isViewed: true}})
  },
)

test('the server applies the saved filter, and the list of filters is asked for only once', async () => {
  await getOrdersList()
  searchFor('ремонт')
  await getOrdersList({isHistoryFirst: true})

  const common = {allVerticals: true, pageSize: 10, useSavedFilter: true, filter: {}, searchEntities: []}
  expect(sent(PAGE)).toEqual([
    {...common, searchQuery: '', sort: 'DEFAULT'},
    {...common, searchQuery: 'ремонт', sort: 'HISTORY'},
  ])
  expect(sent(FILTERS)).toHaveLength(1)
  expect(atoms.get(sessionDataAtom)).toMatchObject({searchQuery: 'ремонт', isHistoryFirst: true})
  expect(atoms.get(screen.isHistoryFirstAtom)).toBe(false)
})

test('filters that never come are waited for 20 seconds, and fail nothing', async () => {
  const load = await hold(FILTERS, getOrdersList)
  await until(() => atoms.get(boardSnippetsCountAtom))
  jest.advanceTimersByTime(20_000)
  await load.ended

  expect(atoms.get(sessionIdAtom)).not.toBe('')
  expect([raisedFlags(), boardError()]).toEqual([[], undefined])
})

describe.each(['load', 'refresh'] as const)('a %s', kind => {
  test.each<[Partial<Rule>, number, string]>([
    [{errors: [{message: 'Broken'}]}, 0, 'default'],
    [{}, 20_000, 'network'],
  ])('that meets %j after %i ms keeps the board and shows the %s error', async (rule, ms, error) => {
    await getOrdersList()
    const session = atoms.get(sessionIdAtom)
    searchFor('ремонт')
    const load = await hold(PAGE, LOADS[kind], rule)
    jest.advanceTimersByTime(ms)
    await load.release()

    expect([boardError(), raisedFlags()]).toEqual([error, []])
    expect([shownQuery(), atoms.get(sessionIdAtom)]).toEqual(['', session])
    // Before the request and after its failure.
    expect(checkNetworkConnection).toHaveBeenCalledTimes(kind === 'refresh' ? 2 : 0)
  })

  test.each<['load' | 'refresh', Partial<Rule>]>([
    ['load', {}],
    ['refresh', {}],
    ['load', {status: 500}],
  ])('that a newer %s has overtaken writes nothing when it ends with %j', async (newer, rule) => {
    await getOrdersList()
    searchFor('уборка')
    const old = await hold(PAGE, LOADS[kind], rule)
    const flagsOfOld = raisedFlags()
    searchFor('ремонт')
    await LOADS[newer]()
    const session = atoms.get(sessionDataAtom)
    expect(raisedFlags()).toEqual(flagsOfOld)

    await old.release()
    expect([shownQuery(), session.searchQuery, boardError()]).toEqual(['ремонт', 'ремонт', undefined])
    expect(atoms.get(sessionDataAtom)).toBe(session)
    expect(raisedFlags()).toEqual([])
  })
})

test.each([
  ['stays beside a word about it', false, 1, undefined],
  ['gives way to the error when nothing is left on it', true, 0, 'default'],
])('after a failed refresh the board %s', async (_, isAllHidden, toasts, error) => {
  checkNetworkConnection.mockResolvedValue(true)
  await getOrdersList()
  if (isAllHidden) for (const {id} of atoms.get(boardItemsPositionListAtom)) atoms.set(hideOrderAtom, id)
  failNext(PAGE)
  await LOADS.refresh()
  expect([jest.mocked(tellOfFailedLoad).mock.calls.length, boardError()]).toEqual([toasts, error])
})

test('the next account gets nothing of the last one: no query, no filters, no late page', async () => {
  await getOrdersList()
  searchFor('ремонт')
  const old = await hold(PAGE, getOrdersList)
  forgetAccount()
  expect([atoms.get(boardSnippetsCountAtom), atoms.get(sessionIdAtom), raisedFlags()]).toEqual([0, '', []])

  await old.release()
  expect([atoms.get(boardSnippetsCountAtom), atoms.get(sessionIdAtom)]).toEqual([0, ''])

  await signIn('andrey')
  await getOrdersList()
  expect(sent(PAGE).at(-1)).toMatchObject({searchQuery: ''})
  expect(sent(FILTERS)).toHaveLength(2)
})

describe("start-up's load", () => {
  const preloadEnded = () => until(() => raisedFlags().length === 0)

  test('is taken over while it runs', async () => {
    const preload = await hold(PAGE, preloadOrdersList)
    preloadOrdersList()
    const takenOver = getInitialOrdersList()
    await preload.release()
    await takenOver

    expect([sent(PAGE).length, atoms.get(boardSnippetsCountAtom)]).toEqual([1, 10])
  })

  test('is taken over when it has ended, but only once', async () => {
    preloadOrdersList()
    await preloadEnded()
    await getInitialOrdersList()
    expect(sent(PAGE)).toHaveLength(1)

    preloadOrdersList()
    await getInitialOrdersList()
    expect(sent(PAGE)).toHaveLength(2)
  })

  test('is not taken over when it has failed: the retry asks again', async () => {
    failNext(PAGE)
    preloadOrdersList()
    await preloadEnded()
    await getInitialOrdersList()

    expect(atoms.get(boardSnippetsCountAtom)).toBe(10)
  })
})
