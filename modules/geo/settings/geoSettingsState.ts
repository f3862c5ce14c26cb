// No screen reaches this: the geo screens read the query cache, by `GeoSettingsService.ts`.
import {$$_startPerf, $$_stopPerf} from '@vandro/analytics/performance'
import {PerfKeysGeoSettings as Marks} from '@vandro/analytics/performance/perfKeys'
import {accountAtom, createAttempts} from '@vandro/ke-common/account/accountState'
import {
  withErrorLogging,
  withJotaiBlockingLoadingIndicator,
  withJotaiLoadingIndicator,
  withPerformanceLogging,
  withThunkAfterAsync,
} from '@vandro/ke-common/actionWrappers'
import type {ThunkCreator} from '@vandro/ke-common/actionWrappers/thunks'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import type {DataOf} from '@vandro/network/mobileApi/mobileContract'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {type Atom, atom, getDefaultStore} from 'jotai'
import type {HintPlaces} from '~/entities/geo'
import {
  type AddressToSave,
  type ConfirmTexts,
  type GeoSettingsScreenData,
  isShownGeneralNotification,
} from './GeoSettingsScreenData'
import {GeoSettingsHintPlaces, GeoSettingsService} from './GeoSettingsService'

export const initialHintPlaces: HintPlaces = {history: []}

/**
 * A factory, because each operation needs a separate atom. Forgetting the account brings the state
 * back to `UNKNOWN`.
 */
const loadingStateAtom = () => accountAtom<LoadingState>(LoadingState.UNKNOWN)
const isLoadingAtom = (state: Atom<LoadingState>) => atom(get => get(state) === LoadingState.LOADING)

export const profileScreenGeoSettingsAtom = accountAtom<GeoSettingsScreenData | null>(null)
export const profileScreenGeoSettingsHintPlacesAtom = accountAtom(initialHintPlaces)
/** The move to another region that waits for the specialist's consent. */
export const profileScreenGeoSettingsTryToSavePrepAddressAlertAtom = accountAtom<ConfirmTexts | null>(null)

export const profileScreenGeoSettingsLoadingStateAtom = loadingStateAtom()
/**
 * Written both by silent screen loads and by `toggleGeoSettingsBlock`, so it shows the state of
 * whichever wrote last.
 */
export const profileScreenGeoSettingsSilentLoadingStateAtom = loadingStateAtom()
/**
 * Shared by the check of an address and by its save, which the check may start from within.
 */
export const profileScreenGeoSettingsModalSavingLoadingStateAtom = loadingStateAtom()
export const profileScreenGeoSettingsHintPlacesLoadingStateAtom = loadingStateAtom()

export const isProfileScreenGeoSettingsLoadingAtom = isLoadingAtom(profileScreenGeoSettingsLoadingStateAtom)
export const isProfileScreenGeoSettingsSilentlyLoadingAtom = isLoadingAtom(
  profileScreenGeoSettingsSilentLoadingStateAtom,
)
export const isProfileScreenGeoSettingsModalSavingAtom = isLoadingAtom(
  profileScreenGeoSettingsModalSavingLoadingStateAtom,
)
export const areHintPlacesLoadingAtom = isLoadingAtom(profileScreenGeoSettingsHintPlacesLoadingStateAtom)
/**
 * Without a record there are no blocks to look at, and `every` over an empty list is true, so the
 * value is also true before the first load.
 */
export const isGeoSettingsGeneralNotificationShown = atom(get =>
  isShownGeneralNotification(get(profileScreenGeoSettingsAtom)),
)

/**
 * One counter serves loud and silent loads alike, so a new load of either kind outdates the one
 * before it.
 */
const screenLoads = createAttempts()

/** It never rejects: after a failure the former record stays. */
export const fetchGeoSettingsScreen =
  (isLoud = true) =>
  async () => {
    const {set} = getDefaultStore()
    const state = isLoud
      ? profileScreenGeoSettingsLoadingStateAtom
      : profileScreenGeoSettingsSilentLoadingStateAtom
    const load = screenLoads.begin()
    $$_startPerf(Marks.GetGeoSettingsScreenRequest)
    set(state, LoadingState.LOADING)
    try {
      const record = await GeoSettingsService.fetchPrepGeoSettingsScreen()
      // If a first load answers after a second has begun, its record is dropped, and older data
      // can't replace newer.
      if (load.isCurrent()) set(profileScreenGeoSettingsAtom, record)
      set(state, LoadingState.SUCCESS)
    } catch (error) {
      // After a log-out the state isn't turned to `ERROR`, so the value set by the reset stays.
      // The error is still logged.
      if (!isLoggedOutError(error)) set(state, LoadingState.ERROR)
      logger.error(
        {error, tags: [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_GEO]},
        `${LogTags.GeoSettings} Unable to load geo settings screen`,
      )
    }
    // Reached after success and failure alike, since the `catch` block doesn't rethrow.
    $$_stopPerf(Marks.GetGeoSettingsScreenRequest)
  }

/**
 * Wraps a thunk creator in two performance marks, the request mark around the load mark, with
 * error logging outside both. `failure` becomes the text of the log entry after the common tag.
 */
const watched = <Args extends unknown[], Result>(
  [requestMark, loadMark]: [string, string],
  failure: string,
  step: ThunkCreator<Args, Promise<Result>>,
) =>
  withErrorLogging(`${LogTags.GeoSettings} ${failure}`)(
    withPerformanceLogging(requestMark)(withPerformanceLogging(loadMark)(step)),
  )

/**
 * The thunk is built once with `false`, so reloads after a change don't touch the loud loading
 * state.
 */
const withSilentReload = withThunkAfterAsync(fetchGeoSettingsScreen(false))

/**
 * If the request rejects, `set` isn't reached and the former places stay.
 */
export const baseFetchGeoSettingsHintPlaces = () => async () => {
  const places = await GeoSettingsHintPlaces.queryFn()
  getDefaultStore().set(profileScreenGeoSettingsHintPlacesAtom, places)
}

export const fetchGeoSettingsHintPlaces = withJotaiLoadingIndicator(
  profileScreenGeoSettingsHintPlacesLoadingStateAtom,
)(
  watched(
    [Marks.GetGeoSettingsHintPlacesRequest, Marks.GetGeoSettingsHintPlacesLoad],
    'fetchGeoSettingsHintPlaces error',
    baseFetchGeoSettingsHintPlaces,
  ),
)

/**
 * The wrappers apply from the inside out: the request, its marks and logging, the saving state,
 * then the silent reload. As the reload is outermost, the saving state covers the save alone.
 */
export const saveGeoSettingsPrepAddress = withSilentReload(
  withJotaiLoadingIndicator(profileScreenGeoSettingsModalSavingLoadingStateAtom)(
    watched(
      [Marks.SavePrefAddressRequest, Marks.SavePrefAddressLoad],
      'saveGeoSettingsPrepAddress',
      (address: AddressToSave) => async () => {
        await GeoSettingsService.savePrepAddress(address)
        // The waiting move is cleared only once the save has succeeded, so after a failure the
        // consent texts are still there.
        getDefaultStore().set(profileScreenGeoSettingsTryToSavePrepAddressAlertAtom, null)
      },
    ),
  ),
)

/**
 * The blocking indicator rejects a second check while the first is running. The save inside uses
 * the plain indicator on the same atom: a blocking one would find it already loading and refuse
 * the save.
 */
export const tryToSaveGeoSettingsPrepAddress = withJotaiBlockingLoadingIndicator(
  profileScreenGeoSettingsModalSavingLoadingStateAtom,
)(
  watched(
    [Marks.TryToSavePrefAddressRequest, Marks.TryToSavePrefAddressLoad],
    'tryToSaveGeoSettingsPrepAddress',
    (address: AddressToSave) => async (dispatch: AppDispatch) => {
      const answer = await GeoSettingsService.tryToSavePrepAddress(address)
      // Here the answer is returned only after the save has ended. In the other branch nothing is
      // saved; the texts go to the alert atom, or null where the server gave none, and the save
      // has to be dispatched separately after consent.
      if (answer.canBeSavedImmediately) await dispatch(saveGeoSettingsPrepAddress(address))
      else
        getDefaultStore().set(
          profileScreenGeoSettingsTryToSavePrepAddressAlertAtom,
          answer.transferInfo ?? null,
        )
      return answer
    },
  ),
)

/**
 * The toggle reports its progress through the silent state, the same one that the reload after it
 * uses.
 */
export const toggleGeoSettingsBlock = withSilentReload(
  withJotaiLoadingIndicator(profileScreenGeoSettingsSilentLoadingStateAtom)(
    watched(
      [Marks.ToggleGeoSettingsRequest, Marks.ToggleGeoSettingsCompleteLoad],
      'toggleGeoSettingsBlock error',
      (toggle: DataOf<'toggleGeoSettings'>) => () => GeoSettingsService.toggleSettingsBlock(toggle),
    ),
  ),
)

/**
 * Has no loading state for the request itself; only the reload that follows shows in the silent
 * state.
 */
export const deletePrepAddress = withSilentReload(
  watched(
    [Marks.DeletePrepAddressRequest, Marks.DeletePrepAddressCompleteLoad],
    'deletePrepAddress error',
    (address: {id: number}) => () => GeoSettingsService.deletePrepAddress(address),
  ),
)
