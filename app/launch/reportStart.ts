import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {$$_startPerf, $$_stopPerf, PerfKeysAppStart} from '@vandro/analytics/performance'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {appStarted} from '@vandro/ke-common/store/appActions'
import type {AppStore} from '@vandro/ke-common/store/types'
import {DomainEnum} from '@vandro/ke-logger'
import {afterFirstScreen} from '@vandro/rke-navigation/afterFirstScreen'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {setAnalyticsUser} from '~/modules/auth'
import {screenReader} from '~/platform/screenReader'
import {updates} from '~/platform/updates'
import {reportDevice} from '../pushes/reportDevice'

const RUN_APP_STATE_KEY = 'runAppState'

const getProfileId = () => getDefaultStore().get(profileIdAtom)

/** Starts the install attribution, whose id the profile's request carries, and reports the start once it is over. */
export async function initAppsflyer(store: AppStore) {
  $$_startPerf(PerfKeysAppStart.InitAppsflyer)
  await AppsflyerController.getInitializedSdk(true).catch(noop)
  if (getProfileId()) await AppsflyerController.setProfileId(getProfileId()).catch(noop)
  $$_stopPerf(PerfKeysAppStart.InitAppsflyer)

  await afterFirstScreen()
  onAppStarted(store).catch(noop)
  // Despite its name, the reports count this event for launches of the script that came with the installed app.
  if (updates.launch().isEmbedded) DefaultAnalytics.appHotUpdate()
}

async function onAppStarted(store: AppStore) {
  $$_startPerf(PerfKeysAppStart.OnAppStarted)
  DefaultAnalytics.appStart().catch(noop)
  store.dispatch(appStarted())
  reportDevice()

  const [isFirst, hasScreenReader] = await Promise.all([isFirstStart(), screenReader.isOn()])
  if (isFirst) {
    await storeAppStarted()
    DefaultAnalytics.appFirstOpen()
  }
  if (hasScreenReader) DefaultAnalytics.screenReaderUsed()
  await setAnalyticsUser(getProfileId() || null, 'due onAppStarted()', [DomainEnum.KE_CORE])
  $$_stopPerf(PerfKeysAppStart.OnAppStarted)
}

const isFirstStart = async () => !(await JsonStorage.read(RUN_APP_STATE_KEY, {appStarted: false})).appStarted

const storeAppStarted = () => JsonStorage.saveItem(RUN_APP_STATE_KEY, {appStarted: true})
