import {watchAccount} from '@vandro/ke-common/account/accountState'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {obtainNativeAuthorizationToken} from '@vandro/network/session/nativeAuthorizationToken'
import {afterFirstScreen} from '@vandro/rke-navigation/afterFirstScreen'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {IS_IOS} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {getIsProfileSuspended, loadProfile, profileAtom, profileIdAtom} from '~/entities/ke-profile-entity'
import {startRtp} from '~/entities/messenger'
import {connectToNotifications} from '~/entities/pushes'
import {startPositionTracking, startRegistration} from '~/modules/auth'
import {showNotificationPermission} from '~/modules/notification-permission'
import {setInitialNavigationScreen} from './firstStack'
import type {Visitor} from './whoIsThere'

/** Chooses the stack that the app opens on, and starts what that stack needs. Never fails. */
export async function initializeApp(visitor: Visitor) {
  try {
    const {dispatch, getState} = await getAppStore()
    if (IS_IOS) await adoptNativeToken()
    const isPromptDue = await showNotificationPermission(getState().notificationPermission)
    setInitialNavigationScreen(isPromptDue ? NAVIGATION.PermissionStack : NAVIGATION.AuthStack)

    if (getIsProfileSuspended(getDefaultStore().get(profileAtom))) openSuspended(dispatch)
    else if (visitor === 'registering') await resumeRegistration(dispatch)
    else if (visitor !== 'nobody') openAuthorized(dispatch)
  } catch (error) {
    logger.warn({msgData: {error}, tags: [DomainEnum.KE_TECH]}, 'Error initializeApp!')
  }
}

/** The script and the native part must use the same token. */
async function adoptNativeToken() {
  const token = await obtainNativeAuthorizationToken()
  if (token) await AuthTokenService.saveNewJwtToken(token)
}

function openSuspended(dispatch: AppDispatch) {
  setInitialNavigationScreen(NAVIGATION.SuspendedProfileStack)
  afterFirstScreenOfAccount(() => dispatch(startRtp()))
}

async function resumeRegistration(dispatch: AppDispatch) {
  if (!getDefaultStore().get(profileIdAtom)) await dispatch(loadProfile({withScreen: false}))
  // Where the specialist ends up when the profile could not be loaded.
  rkeNavigation.goTo(NAVIGATION.AuthStack)
  dispatch(startRegistration())
  setInitialNavigationScreen(null)
  // As after a login: the form leads straight to the board, and nothing there would connect.
  if (getDefaultStore().get(profileIdAtom)) afterFirstScreenOfAccount(() => connect(dispatch))
}

function openAuthorized(dispatch: AppDispatch) {
  setInitialNavigationScreen(NAVIGATION.AuthorizedStack)
  afterFirstScreenOfAccount(() => {
    connect(dispatch)
    startPositionTracking()
    void import('~/entities/payment').then(({resumePayments}) => resumePayments())
  })
}

function connect(dispatch: AppDispatch) {
  dispatch(startRtp())
  void dispatch(connectToNotifications())
}

/** A session that has ended meanwhile starts nothing. */
function afterFirstScreenOfAccount(start: () => void) {
  const account = watchAccount()
  void afterFirstScreen().then(() => account.isCurrent() && start())
}
