/*
 * Runs the geo settings thunks against spied requests and reads the outcome from the default Jotai
 * store. The first test leads an address through the check, the wait for consent and the confirmed
 * save. The second lets a log-out overtake three requests and expects the initial values. Both
 * share that store, so the account is forgotten after each test.
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {LoggedOutError} from '@vandro/network/networkErrors'
import {createManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {GeoService} from '~/entities/geo'
import {PrepGeoSettingsCode} from './GeoSettingsScreenData'
import {GeoSettingsService} from './GeoSettingsService'
import * as geo from './geoSettingsState'

const {get} = getDefaultStore()
/**
 * Calls the thunk at once and passes itself on, so thunks dispatched from inside other thunks run
 * the same way.
 */
const dispatch = ((thunk: AppThunk) => thunk(dispatch, jest.fn(), undefined)) as AppDispatch

const ADDRESS = {lat: 59.9, lon: 30.3, code: PrepGeoSettingsCode.PREP_ADDRESS}
const RECORD = {isCityWeb: false, details: []}
const transferInfo = {title: 'Другой регион', description: 'Переехать?'}

afterEach(() => {
  jest.restoreAllMocks()
  forgetAccount()
})

test('an address in another region waits for consent; its save reloads the record silently', async () => {
  // This answer sends the thunk down the consent branch: `transferInfo` goes to the alert atom and
  // no save follows.
  jest
    .spyOn(GeoSettingsService, 'tryToSavePrepAddress')
    .mockResolvedValue({canBeSavedImmediately: false, transferInfo})
  const save = jest.spyOn(GeoSettingsService, 'savePrepAddress').mockResolvedValue({})
  const load = jest.spyOn(GeoSettingsService, 'fetchPrepGeoSettingsScreen').mockResolvedValue(RECORD)

  // Not awaited, because the second call is refused only while the first is still in progress.
  const first = dispatch(geo.tryToSaveGeoSettingsPrepAddress(ADDRESS))
  await expect(dispatch(geo.tryToSaveGeoSettingsPrepAddress(ADDRESS))).rejects.toThrow('already in progress')
  await first
  expect(get(geo.profileScreenGeoSettingsTryToSavePrepAddressAlertAtom)).toEqual(transferInfo)
  expect(save).not.toHaveBeenCalled()

  await dispatch(geo.saveGeoSettingsPrepAddress({...ADDRESS, isTransfer: true}))
  expect(get(geo.profileScreenGeoSettingsTryToSavePrepAddressAlertAtom)).toBeNull()
  // One load belongs to the save. The check before it triggers none.
  expect(load).toHaveBeenCalledTimes(1)
  // The reload writes to the silent loading state, so the loud one keeps its initial value.
  expect(get(geo.profileScreenGeoSettingsLoadingStateAtom)).toBe('unknown')
})

test('requests that a log-out ends write nothing', async () => {
  const late = createManageablePromise<void>()
  // Each request hangs on the same promise and then rejects, which lets the test put the log-out
  // in the middle of all three.
  const end = () => late.promise.then(() => Promise.reject(new LoggedOutError()))
  jest.spyOn(GeoSettingsService, 'fetchPrepGeoSettingsScreen').mockImplementation(end)
  jest.spyOn(GeoSettingsService, 'tryToSavePrepAddress').mockImplementation(end)
  jest.spyOn(GeoService, 'fetchHintPlaces').mockImplementation(end)
  const atoms = [
    geo.profileScreenGeoSettingsAtom,
    geo.profileScreenGeoSettingsLoadingStateAtom,
    geo.profileScreenGeoSettingsHintPlacesAtom,
    geo.profileScreenGeoSettingsHintPlacesLoadingStateAtom,
    geo.profileScreenGeoSettingsTryToSavePrepAddressAlertAtom,
    geo.profileScreenGeoSettingsModalSavingLoadingStateAtom,
  ]

  const work = Promise.allSettled([
    dispatch(geo.fetchGeoSettingsScreen()),
    dispatch(geo.fetchGeoSettingsHintPlaces()),
    dispatch(geo.tryToSaveGeoSettingsPrepAddress(ADDRESS)),
  ])
  // The order matters: the atoms are reset first and the requests fail afterwards, so a late write
  // would show up in the values compared below.
  forgetAccount()
  late.res()
  await work
  expect(atoms.map(atom => get<unknown>(atom))).toEqual([
    null,
    'unknown',
    {history: []},
    'unknown',
    null,
    'unknown',
  ])
})
