/*
 * Turns a fresh session into a running app: it loads the profile, replaces what the last account
 * left behind, starts the services that need an account and then picks one of three destinations.
 * Suspended profiles and unfinished registrations return early, so the code after them, with the
 * success event at its end, runs only for a specialist who can work at once.
 */
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {API_CONFIG_KEY} from '@vandro/network/config/apiConfig'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {isTestEnv} from '@vandro/utils'
import {fetchInterfaceData} from '~/entities/interface-data'
import {fetchProfile, getIsProfileSuspended, takeOverProfile} from '~/entities/ke-profile-entity'
import {startRtp} from '~/entities/messenger'
import {connectToNotifications} from '~/entities/pushes'
import {handUnfinishedOverTo} from '~/entities/unfinished'
import {handChatsOverTo} from '~/libs/chat-widget'
import {AuthAnalytics} from '../AuthAnalytics'
import {setAnalyticsUser} from './setAnalyticsUser'
import {startPositionTracking} from './startPositionTracking'
import {startRegistration} from './startRegistration'

/** Takes the specialist who has just got a session into the app. Fails when the profile can't be loaded. */
export const initAuthAfterSuccessAuth =
  (authType: string): AppThunk<Promise<void>> =>
  async dispatch => {
    // Awaited before anything else, so a failure rejects while the last account's data is still
    // untouched. finishLogin catches it and offers a retry.
    const profile = await fetchProfile()
    DefaultAnalytics.lkLogin(profile.id)
    if (!isTestEnv) void setAnalyticsUser(profile.id, 'after login', [DomainEnum.KE_CORE, DomainEnum.KE_AUTH])
    // Has to come before the navigation below, or the new screens could find the last account's
    // answers in the cache.
    forgetAnswersOfLastAccount()
    handChatsOverTo(String(profile.id)).catch(error =>
      logger.error({error}, 'Failed to hand the stored chats over'),
    )
    handUnfinishedOverTo(String(profile.id))
    takeOverProfile(profile)
    dispatch(startRtp())
    if (!isTestEnv) void dispatch(connectToNotifications())
    void import('~/entities/payment').then(({resumePayments}) => resumePayments())

    if (getIsProfileSuspended(profile)) return rkeNavigation.goTo(NAVIGATION.SuspendedProfileStack)
    // Position tracking and the interface data aren't lost on this path: startRegistration starts
    // both once the profile says that the registration is over.
    if (profile.regState?.isRegProcess) return dispatch(startRegistration())

    startPositionTracking()
    void dispatch(fetchInterfaceData())
    rkeNavigation.goTo(NAVIGATION.AuthorizedStack)
    AuthAnalytics.AuthSuccess(authType)
  }

/** Not at log-out: the screens that are still mounted then would ask again, without a session. */
function forgetAnswersOfLastAccount() {
  // Keeps the queries that have API_CONFIG_KEY as an element of their key. The comparison is with
  // whole elements, so a longer string that merely contains it doesn't count.
  queryCache.removeQueries({predicate: ({queryKey}) => !queryKey.includes(API_CONFIG_KEY)})
  queryCache.getMutationCache().clear()
}
