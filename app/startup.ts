import {performanceFacade} from '@vandro/analytics/performance'
import {setOfflineToast} from '@vandro/ke-common/helpers/checkNetworkConnection'
import {isTestBuild} from '@vandro/ke-common/isTestBuild'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {logger} from '@vandro/ke-logger'
import {setupKeApi} from '@vandro/network/mobileApi/setupKeApi'
import {setupNetwork} from '@vandro/network/setupNetwork'
import {getDefaultStore} from 'jotai'
import {keyValueStore} from '~/platform/keyValueStore'
import {installPhone} from '~/platform/phone'
import {quietQueryCache} from '~/platform/queryCache'
import {randomness} from '~/platform/randomness'
import {sqlite} from '~/platform/sqlite'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {stageComponent, stageFromLaunchArguments} from './gallery/stagedAtom'
import {isSignedInAtom} from './isSignedInAtom'
import {queryCache} from './queryCache'

/** Sets up, in a fixed order, what must stand before anything is drawn. Each step can run twice without harm. */
export function startUp() {
  const atomStore = getDefaultStore()
  if (isTestBuild) installPhone({kit: stageComponent, app: {atomStore, queryCache, sqlite}})
  randomness.provide()
  quietQueryCache()
  const showSignedOut = async () => atomStore.set(isSignedInAtom, false)
  setupNetwork(logger, showSignedOut)
  StorageService.init(keyValueStore)
  setupKeApi(showSignedOut)
  void performanceFacade.loadAcceptableKeys()
  setOfflineToast(showToast)
  if (isTestBuild) stageFromLaunchArguments()
}
