import {performanceFacade} from '@vandro/analytics/performance'
import {setupAnalytics} from '@vandro/analytics/setup/setupAnalytics'
import {setupAnalyticsV2} from '@vandro/analytics/setup/setupAnalyticsV2'
import {setupLogger} from '@vandro/analytics/setup/setupLogger'
import {setOfflineToast} from '@vandro/ke-common/helpers/checkNetworkConnection'
import {isTestBuild} from '@vandro/ke-common/isTestBuild'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {logger} from '@vandro/ke-logger'
import {setupKeApi} from '@vandro/network/mobileApi/setupKeApi'
import {setupNetwork} from '@vandro/network/setupNetwork'
import {getDefaultStore} from 'jotai'
import {fonts} from '~/platform/fonts'
import {keyValueStore} from '~/platform/keyValueStore'
import {installPhone} from '~/platform/phone'
import {quietQueryCache} from '~/platform/queryCache'
import {randomness} from '~/platform/randomness'
import {sqlite} from '~/platform/sqlite'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {stageComponent, stageFromLaunchArguments} from './gallery/stagedAtom'
import {isSignedInAtom} from './isSignedInAtom'
import {loggingHand} from './loggingHand'
import {queryCache} from './queryCache'

/** Sets up, in a fixed order, what must stand before anything is drawn. Each step can run twice without harm. */
export function startUp() {
  const atomStore = getDefaultStore()
  if (isTestBuild)
    installPhone({kit: stageComponent, app: {atomStore, queryCache, sqlite, logging: loggingHand}})
  fonts.register()
  randomness.provide()
  quietQueryCache()
  const showSignedOut = async () => atomStore.set(isSignedInAtom, false)
  setupNetwork(logger, showSignedOut)
  StorageService.init(keyValueStore)
  setupKeApi(showSignedOut)
  setupLogger(queryCache)
  setupAnalytics()
  setupAnalyticsV2({queryClient: queryCache})
  void performanceFacade.loadAcceptableKeys()
  setOfflineToast(showToast)
  if (isTestBuild) stageFromLaunchArguments()
}
