import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {$$_startPerf, $$_stopPerf, PerfKeysAppStart} from '@vandro/analytics/performance'
import {destroyAnalytics} from '@vandro/analytics/queue/currentAnalytics'
import {setupAnalyticsV2} from '@vandro/analytics/setup/setupAnalyticsV2'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {incrementOpenCount} from '@vandro/ke-common/storage/openCount'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import type {AppStore} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {setupGqlFetcher} from '@vandro/network/gql/fetchGQL'
import {rtp} from '@vandro/network/rtp/rtp'
import {adoptLaunchToken} from '@vandro/network/setupNetwork'
import {afterFirstScreen} from '@vandro/rke-navigation/afterFirstScreen'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import once from 'lodash/once'
import {fetchInterfaceData} from '~/entities/interface-data'
import {dropPreloadedOrdersList, preloadOrdersList} from '~/entities/ke-orders-entity'
import {initializeProfileAtom, loadProfile, profileAtom} from '~/entities/ke-profile-entity'
import {onDeeplinkOpen, routeClicksWith} from '~/entities/pushes'
import {preloadStoriesAvailability} from '~/modules/stories'
import {whenUncovered} from '~/modules/updates'
import {configureNativeNetwork} from './configureNativeNetwork'
import {followAppState} from './followAppState'
import {followLinks} from './followLinks'
import {followSuspension} from './followSuspension'
import {initializeApp} from './initializeApp'
import {initMobileAds, initYaMap} from './outsideSdks'
import {initAppsflyer} from './reportStart'
import {hasSession, whoIsThere} from './whoIsThere'

/** No step may leave the splash on the screen for good: a failed one is logged, and the start goes on. */
const goOnAfter = (step: string) => (error: unknown) =>
  logger.warn({msgData: {error}, tags: [DomainEnum.KE_TECH]}, `Failed to ${step}`)

let endLaunch: (() => void) | undefined

/**
 * What the app does when it gets a screen; a push in the background runs the script without one. Calls `onReady`
 * when the first stack is chosen, and returns what is done when the screen is taken away.
 */
export function launchApp(onReady: (store: AppStore) => void) {
  // Android may give the living script another screen, and take the last one away only afterwards.
  endLaunch?.()
  $$_startPerf(PerfKeysAppStart.AppDidMount)
  $$_startPerf(PerfKeysAppStart.AppStartMountingToOrderStartLoading)
  let isStartReported = false
  adoptLaunchToken()

  // It ended with the last screen. For the first one it runs already.
  setupAnalyticsV2({queryClient: queryCache})
  setupGqlFetcher()
  configureNativeNetwork().catch(goOnAfter('configureNativeNetwork'))
  const profileRestored = initializeProfileAtom().catch(goOnAfter('initializeProfileAtom'))
  const stopFollowingSuspension = followSuspension()
  const stopFollowingLinks = followLinks(
    Promise.all([profileRestored, whenUncovered]),
    goOnAfter('followLinks'),
  )
  void configureApp(profileRestored, () => {
    isStartReported = true
  }).then(store => {
    onReady(store)
    // The click that launched the app has waited for this: where a link leads depends on who is there.
    void whenUncovered.then(() => routeClicksWith(onDeeplinkOpen))
    void afterFirstScreen().then(() => Promise.all([initYaMap(), initMobileAds()]))
  })
  const stopFollowing = followAppState(() => isStartReported)
  $$_stopPerf(PerfKeysAppStart.AppDidMount)

  const end = once(() => {
    stopFollowing()
    stopFollowingLinks()
    stopFollowingSuspension()
    AppsflyerController.cancelConversionDataListener()
    destroyAnalytics()
    rtp.close()
    rkeNavigation.setTopLevelNavigator(null)
  })
  endLaunch = end
  return end
}

async function configureApp(profileRestored: Promise<unknown>, onStartReported: () => void) {
  $$_startPerf(PerfKeysAppStart.AppStart)
  const [{visitor, confirmed}, store] = await Promise.all([
    whoIsThere(profileRestored),
    getAppStore(),
    incrementOpenCount(),
    hasSession()
      .then(isStored => isStored && preloadBoard())
      .catch(goOnAfter('preloadOrdersList')),
  ])
  if (visitor === 'nobody' || visitor === 'registering') dropPreloadedOrdersList()

  initAppsflyer(store).then(onStartReported, goOnAfter('configureApp'))
  confirmed.then(isKnown => (isKnown ? loadAccount(store) : undefined)).catch(goOnAfter('configureApp'))
  await initializeApp(visitor)
  $$_stopPerf(PerfKeysAppStart.AppStart)
  return store
}

function preloadBoard() {
  void preloadStoriesAvailability()
  preloadOrdersList()
}

async function loadAccount({dispatch}: AppStore) {
  await dispatch(loadProfile({withScreen: false}))
  const profile = getDefaultStore().get(profileAtom)
  if (profile && !profile.regState?.isRegProcess) await dispatch(fetchInterfaceData())
}
