/*
 * Starts the passport check, either directly or after asking whether the account may have it. Both
 * thunks share one loading atom: it turns away a second start while one runs, so the link's thunk
 * must clear it before it hands over to the direct one. The data comes through a debounced loader
 * kept per account. Each thunk remembers the account it began with and leaves the flag alone if
 * that account is no longer current.
 */
import {lazyAccountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {tiedToSession} from '@vandro/network/session/watchSession'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import debounce from 'lodash/debounce'
import {
  ACTION_MODAL_CHANGE_AVATAR,
  isLoadingSumSubApplicantDataAtom,
  loadProfile,
  profileIdAtom,
} from '~/entities/ke-profile-entity'
import {launchSumSub} from './launchSumSub'
import {logSumSubError, SumSubError, SumSubErrorType} from './SumSubError'
import {fetchIsVerificationAvailable, fetchSumSubData} from './verificationRequests'

const isLoading = () => getDefaultStore().get(isLoadingSumSubApplicantDataAtom)
const setLoading = (value: boolean) => getDefaultStore().set(isLoadingSumSubApplicantDataAtom, value)

/** Calls in quick succession share one answer, which is the account's own. */
const loaderAtom = lazyAccountAtom(() => {
  const fetchData = tiedToSession(fetchSumSubData)
  function load() {
    const request = fetchData()
    // Nobody waits for the request that follows the last call.
    request.catch(noop)
    // The caller gets the original promise, so a failure still reaches whoever awaits it; the
    // silenced one is only a side branch.
    return request
  }
  // With calls at 0, 300 and 600 ms, requests go out at 0 and at 1600 ms, and all three callers
  // hold the promise of the first.
  return {load: debounce(load, 1000, {leading: true, trailing: true})}
})

/** Opens the passport check over the app. Never fails. */
export const navigateToSumSubScreen = (): AppThunk<Promise<void>> => async dispatch => {
  if (isLoading()) return
  const account = watchAccount()
  setLoading(true)
  try {
    const data = await getDefaultStore()
      .get(loaderAtom)
      .load()
      .catch(error => {
        throw new SumSubError(SumSubErrorType.FAILED_TO_FETCH, error)
      })
    // An empty answer ends the attempt without an alert; the `finally` block still clears the
    // flag.
    if (!data) return
    if (!getDefaultStore().get(profileIdAtom)) throw new SumSubError(SumSubErrorType.NO_PROFILE_ID)
    launchSumSub(data)
    // The profile is not awaited, so the loading flag does not stay up for it.
    void dispatch(loadProfile())
  } catch (error) {
    // The alert is shown for whatever was thrown, but only a `SumSubError` is logged here. A retry
    // runs the whole thunk again.
    dispatch(showRetryAlert({error, onPressRetry: () => void dispatch(navigateToSumSubScreen())}))
    if (error instanceof SumSubError) logSumSubError(error)
  } finally {
    if (account.isCurrent()) setLoading(false)
  }
}

/** For a link. The passport is compared with the profile's photo, so who can't be checked is asked for one. */
export const navigateToSumSubScreenIfAvailable = (): AppThunk<Promise<void>> => async dispatch => {
  if (isLoading()) return
  const account = watchAccount()
  rkeNavigation.goTo(NAVIGATION.Profile, {})
  setLoading(true)
  // A failed check is logged and then goes the same way as a "no": to the request for a photo.
  const answer = await fetchIsVerificationAvailable().catch(error =>
    logSumSubError(new SumSubError(SumSubErrorType.FAILED_TO_CHECK_AVAILABILITY, error)),
  )
  if (!account.isCurrent()) return
  // Must come before the dispatch below, since `navigateToSumSubScreen` returns at once while the
  // flag is set.
  setLoading(false)

  if (answer?.isVerificationAvailable) await dispatch(navigateToSumSubScreen())
  else rkeNavigation.goTo(NAVIGATION.Profile, {actionParam: ACTION_MODAL_CHANGE_AVATAR})
}
