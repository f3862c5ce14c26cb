import '../browserDrivers'
import {configureStore} from '@reduxjs/toolkit'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createAppStoreWith} from '@vandro/ke-common/store/getAppStore'
import {setIsRetryError, setLastRetryError, shuttersReducers} from '@vandro/ke-common/store/shutters'
import type {AppStore} from '@vandro/ke-common/store/types'
import {removeTokens} from '@vandro/network/session/AuthTokenService'
import {isLoadingOrdersAtom, isSavingQuickFiltersAtom} from '~/entities/ke-orders-entity/board/screenAtoms'
import {applyFilters, applyQuickFilters} from '~/entities/ke-orders-entity/filters/applyFilters'
import * as list from '~/entities/ke-orders-entity/filters/filterListAtoms'
import {loadAndSetOrdersFilters, loadOrdersFilter} from '~/entities/ke-orders-entity/filters/loadFilters'
import {savedSelection} from '~/entities/ke-orders-entity/filters/savedSelection'
import {returnToSavedFilters} from '~/entities/ke-orders-entity/filters/saveFilters'
import {
  filterSelectedValuesAtom,
  rangeFiltersAtom,
  setListFiltersAtom,
  setRangeFiltersAtom,
  setToggleFiltersAtom,
} from '~/entities/ke-orders-entity/filters/selectionAtoms'
import {filtersForAnalyticsAtom, sessionIdAtom} from '~/entities/ke-orders-entity/session/sessionAtoms'
import {alert} from '~/platform/alert'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createSavedFilters} from '../../domains/filters/createSavedFilters'
import {atoms, FILTERS, ordersOnStand, PAGE, SAVE_FILTERS, until} from './ordersOnStand'

jest.mock('~/platform/alert', () => ({alert: {show: jest.fn()}}))

const {stand, sent, hold, failNext} = ordersOnStand()

const store = configureStore({reducer: {shutters: shuttersReducers}})
createAppStoreWith(async () => store as unknown as AppStore)

const savedFilters = () => stand().use(createSavedFilters)
const savedPrice = () => savedFilters().of(SAMPLE_ACCOUNTS.marina.id).price?.from
const selectedPrice = () => atoms.get(rangeFiltersAtom).price?.fromValue
const listed = () => savedSelection(atoms.get(list.ordersFilterParamsSafeAtom))
const listedPrice = () => listed().rangeFilters.price?.fromValue
const choosePrice = (fromValue: string) =>
  atoms.set(setRangeFiltersAtom, {filterCode: 'price', fromValue, toValue: ''})
const flags = () => [atoms.get(isLoadingOrdersAtom), atoms.get(isSavingQuickFiltersAtom)]
const reloaded = () => until(() => atoms.get(sessionIdAtom))

async function press(text: string) {
  await until(() => jest.mocked(alert.show).mock.lastCall)
  const buttons = jest.mocked(alert.show).mock.lastCall?.[0].buttons
  buttons?.find(button => button.text === text)?.onPress?.()
}

beforeEach(() => {
  savedFilters().save(SAMPLE_ACCOUNTS.marina.id, {price: {from: 500}})
  store.dispatch(setLastRetryError(0))
  store.dispatch(setIsRetryError(false))
})

test('a quick filter is saved, then the board starts over; its flags stay up all the way', async () => {
  await loadAndSetOrdersFilters()
  choosePrice('900')
  const changes: boolean[] = []
  const stop = atoms.sub(isLoadingOrdersAtom, () => changes.push(atoms.get(isLoadingOrdersAtom)))
  const apply = await hold(SAVE_FILTERS, () => applyQuickFilters({}))
  expect([flags(), sent(PAGE)]).toEqual([[true, true], []])

  await apply.release()
  await reloaded()
  stop()
  expect([savedPrice(), changes, flags()]).toEqual([900, [true, false], [false, false]])
  expect(atoms.get(filtersForAnalyticsAtom)).toEqual({filter_p_from: '900'})
})

test('of two saves that overlap only the last reloads, and a list from before them is dropped', async () => {
  await loadAndSetOrdersFilters()
  const oldList = await hold(FILTERS, loadAndSetOrdersFilters)
  choosePrice('700')
  const first = applyQuickFilters({})
  choosePrice('900')
  await Promise.all([first, applyQuickFilters({})])
  await until(() => listedPrice() !== '500')
  await oldList.release()
  await reloaded()

  expect([savedPrice(), listedPrice(), selectedPrice()]).toEqual([900, '900', '900'])
  expect(sent(PAGE)).toHaveLength(1)
})

test.each([
  ['stays chosen when its list comes', '900', () => {}],
  ['gives way to what was saved once it is dropped', '700', returnToSavedFilters],
])('what is chosen while a save is under way %s', async (_, expected, leave) => {
  await loadAndSetOrdersFilters()
  choosePrice('700')
  const save = await hold(SAVE_FILTERS, () => applyQuickFilters({}))
  choosePrice('900')
  leave()
  await save.release()
  await until(() => listedPrice() === '700')
  await reloaded()

  expect(selectedPrice()).toBe(expected)
})

test.each([{}, {status: 500}])(
  'a newer save waits for one that ends with %j, has the last word and reloads once, without a question',
  async rule => {
    await loadAndSetOrdersFilters()
    choosePrice('700')
    const older = await hold(SAVE_FILTERS, () => applyQuickFilters({}), rule)
    choosePrice('900')
    const newer = applyQuickFilters({})
    await older.release()
    await newer
    await reloaded()

    expect(sent(SAVE_FILTERS)).toMatchObject([{filter: {price: {from: 700}}}, {filter: {price: {from: 900}}}])
    expect([savedPrice(), selectedPrice(), listedPrice()]).toEqual([900, '900', '900'])
    expect([sent(PAGE).length, jest.mocked(alert.show).mock.calls]).toEqual([1, []])
  },
)

test('when the list fails after a save, the held one tells what was saved', async () => {
  await loadAndSetOrdersFilters()
  choosePrice('900')
  atoms.set(setListFiltersAtom, {filterCode: 'places', selectedItems: [{id: '3', name: 'Дистанционно'}]})
  atoms.set(setToggleFiltersAtom, {filterId: 'is_price_free', description: 'Цена договорная'})
  failNext(FILTERS)
  await applyQuickFilters({})
  await until(() => listedPrice() !== '500')
  await reloaded()

  expect(listed()).toEqual(atoms.get(filterSelectedValuesAtom))
})

test('"Отмена" after a save whose answer was lost shows what the server has saved', async () => {
  await loadAndSetOrdersFilters()
  choosePrice('900')
  stand().rules.add({name: SAVE_FILTERS, drop: 'after'})
  await applyQuickFilters({})
  await press('Отмена')
  await reloaded()

  expect([savedPrice(), listedPrice(), selectedPrice()]).toEqual([900, '900', '900'])
})

describe('a submit before the list of filters has come', () => {
  test('keeps what the specialist had saved', async () => {
    const navigateBack = jest.fn()
    applyFilters({navigateBack})
    expect(navigateBack).toHaveBeenCalled()
    await reloaded()

    expect(sent(SAVE_FILTERS)).toEqual([{filter: {price: {from: 500}}}])
  })

  test('saves nothing when the list fails, and no empty selection at the retry', async () => {
    failNext(FILTERS)
    await applyQuickFilters({})
    expect([sent(SAVE_FILTERS), flags()]).toEqual([[], [false, false]])

    await loadAndSetOrdersFilters()
    await press('Ещё раз')
    await reloaded()
    expect(savedPrice()).toBe(500)
  })
})

describe('after a failed save', () => {
  beforeEach(async () => {
    await loadAndSetOrdersFilters()
    choosePrice('900')
    failNext(SAVE_FILTERS)
    await applyQuickFilters({})
  })

  test('"Ещё раз" saves the same selection, though a load has rebuilt it meanwhile', async () => {
    expect([flags(), sent(PAGE)]).toEqual([[false, false], []])
    await loadOrdersFilter({isInitial: true})
    await press('Ещё раз')
    await reloaded()

    expect(savedPrice()).toBe(900)
  })

  test('"Отмена" returns the selection and the chips to what is saved', async () => {
    const before = atoms.get(list.ordersFilterParamsAtom)
    await press('Отмена')

    expect(selectedPrice()).toBe('500')
    expect(atoms.get(list.ordersFilterParamsAtom)).not.toBe(before)
  })

  test('a second failure, which offers support and no "Отмена", returns it too', async () => {
    failNext(SAVE_FILTERS)
    await press('Ещё раз')
    await until(() => store.getState().shutters.isRetryError)

    expect(selectedPrice()).toBe('500')
  })
})

test.each([
  ['the map', () => loadOrdersFilter({isInitial: true})],
  ['the board', loadAndSetOrdersFilters],
])('a load of %s spares what was chosen meanwhile, and gives the next account nothing', async (_, start) => {
  const load = await hold(FILTERS, start)
  choosePrice('900')
  await load.release()
  expect([selectedPrice(), atoms.get(list.hasFilterListAtom)]).toEqual(['900', true])

  await start()
  expect(selectedPrice()).toBe('500')

  const late = await hold(FILTERS, start)
  void removeTokens()
  forgetAccount()
  await late.release()
  expect([selectedPrice(), atoms.get(list.hasFilterListAtom)]).toEqual([undefined, false])
})

test('a failed load of the list hands over its own retry', async () => {
  const onError = jest.fn()
  const state = () => [atoms.get(list.isOrdersFilterLoadingSucceededAtom), selectedPrice()]
  failNext(FILTERS)
  await loadOrdersFilter({isInitial: true, onError})
  expect(state()).toEqual([false, undefined])

  await onError.mock.lastCall[0]()
  expect(state()).toEqual([true, '500'])
  expect(atoms.get(list.isLoadingOrdersFilterAtom)).toBe(false)
})
