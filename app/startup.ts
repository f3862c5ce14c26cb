/*
 * Prepares the app's services before the first drawing. `startUp` runs straight through without
 * waiting: work marked `void` is started there and ends in its own time. `handOverToLowerRooms`
 * comes before the network, storage and analytics set-up and gives shared packages and entities
 * the functions of the app that they call but do not import. Most of what it hands over looks up
 * its data when called, so it does not matter that no profile is there yet.
 */
import {setAppSources} from '@vandro/analytics/appSources'
import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {performanceFacade} from '@vandro/analytics/performance'
import {setupAnalytics} from '@vandro/analytics/setup/setupAnalytics'
import {setupAnalyticsV2} from '@vandro/analytics/setup/setupAnalyticsV2'
import {setupLogger} from '@vandro/analytics/setup/setupLogger'
import {throttledOnLogOutNecessary} from '@vandro/ke-common/account/throttledOnLogOutNecessary'
import {setFailureToast} from '@vandro/ke-common/loading/checkNetworkConnection'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {createAppStoreWith, getAppStore} from '@vandro/ke-common/store/getAppStore'
import {logger} from '@vandro/ke-logger'
import {setupKeApi} from '@vandro/network/mobileApi/setupKeApi'
import {setupNetwork} from '@vandro/network/setupNetwork'
import {rkeNavigation, setSuspensionCheck} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {setVerificationStarter} from '~/entities/deep-links'
import {setFormsLogOut} from '~/entities/ke-forms'
import {getIsProfileSuspended, profileAtom, profileIdAtom} from '~/entities/ke-profile-entity'
import {NotificationController, receivePushes, withPushSender} from '~/entities/pushes'
import {leaveAccount} from '~/modules/auth'
import {syncAtStartUp} from '~/modules/updates'
import {fonts} from '~/platform/fonts'
import {keyValueStore} from '~/platform/keyValueStore'
import {quietQueryCache} from '~/platform/queryCache'
import {randomness} from '~/platform/randomness'
import {keepTapsAfterSwipes} from '~/platform/touch/keepTapsAfterSwipes'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {setupGlobalErrors} from './globalErrors'
import {tryAgainAtReturn} from './launch/tryAgainAtReturn'
import {setupPushSender} from './pushes/setupPushSender'
import {configureAppStore} from './store/configureAppStore'
import {updateAppStartDayTotalActiveTime} from './store/firstDay'
import {testTools} from './testBuild/testTools'

/** Sets up, in a fixed order, what must stand before anything is drawn. What needs a screen is in `launch/`. */
export function startUp() {
  randomness.provide()
  // Where `testTools` is undefined the optional call does nothing.
  testTools?.installTestHand()
  handOverToLowerRooms()

  setupGlobalErrors()
  receivePushes()
  setupNetwork(logger, throttledOnLogOutNecessary)
  // Not awaited, so the lines below cannot count on its result.
  void syncAtStartUp()
  NotificationController.configure()
  StorageService.init(keyValueStore)
  quietQueryCache()
  keepTapsAfterSwipes()
  setupKeApi(throttledOnLogOutNecessary)
  setupLogger(queryCache)
  AppsflyerController.init()
  setupAnalytics()
  setupAnalyticsV2({queryClient: queryCache})
  // Besides starting the sender, this registers the listener that reports the device once it is
  // bound.
  setupPushSender()
  tryAgainAtReturn()
  void performanceFacade.loadAcceptableKeys()
  fonts.register()
}

/**
 * A new hook from a lower layer into the app belongs here, so that it is in place before the
 * set-up calls that follow in `startUp`.
 */
function handOverToLowerRooms() {
  // The function is handed over rather than a finished store, because building one waits for the
  // storage and `startUp` does not wait.
  createAppStoreWith(configureAppStore)
  setFailureToast(showToast)
  setFormsLogOut(leaveAccount)
  // The profile is read at each check; a value taken here would stay as it was at start-up,
  // whoever signs in later.
  setSuspensionCheck(() => getIsProfileSuspended(getDefaultStore().get(profileAtom)))
  // The caller brings its own `dispatch`, so starting a verification needs no access to the store
  // from here.
  setVerificationStarter(async dispatch => {
    const verification = await import('~/modules/auth')
    await dispatch(verification.navigateToSumSubScreenIfAvailable())
  })
  setAppSources({
    // Read from the default jotai store at each call, so a change of account shows in the next
    // answer.
    getProfileId: () => getDefaultStore().get(profileIdAtom),
    getCurrentRoute: rkeNavigation.getCurrentRoute,
    // Goes through `withPushSender`, as the other calls to the sender do, instead of holding on to
    // the sender itself.
    pushAddTag: (name, value) => withPushSender(({pushAddTag}) => pushAddTag(name, value)),
    // The store comes as a promise, so the wrapper waits for it before asking for the minutes.
    updateAppStartDayTotalActiveTime: async () => updateAppStartDayTotalActiveTime(await getAppStore()),
  })
}
