import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {appInactive, appOpened} from '@vandro/ke-common/store/appActions'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {afterFirstScreen} from '@vandro/rke-navigation/afterFirstScreen'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {stopGeoTracking, tryToStartGeoTracking} from '~/entities/geo'
import {fetchInterfaceData} from '~/entities/interface-data'
import {getIsProfileSuspended, profileAtom, profileIdAtom} from '~/entities/ke-profile-entity'
import {NotificationController} from '~/entities/pushes'
import {checkAppUpdates} from '~/modules/updates'
import {appState} from '~/platform/appState'
import type {AppStateName} from '~/platform/appState/contract'
import {reportDevice} from '../pushes/reportDevice'
import {AppService} from './AppService'
import {hasSession} from './whoIsThere'

/**
 * Acts on the app's coming to the front and leaving it, beginning with the start itself. An activation counts as an
 * opening only once the start has been reported. Returns what ends it.
 */
export function followAppState(isStartReported: () => boolean) {
  let lastHandled: AppStateName = 'unknown'

  function handleAppStateChange(state: AppStateName) {
    if (state === lastHandled) return
    lastHandled = state

    if (state === 'active') {
      if (isStartReported()) notifyAppOpen().catch(noop)
      void afterFirstScreen().then(checkAppUpdates)
    }
    // An iPhone that goes to the background reports both, and each counts as a leaving.
    if (state === 'inactive' || state === 'background') notifyAppInactive().catch(noop)

    logger.info(
      {
        msgData: {appState: state},
        event: {action: 'handleAppStateChange', start: Date.now()},
        tags: [DomainEnum.KE_CORE],
      },
      'Run handleAppStateChange',
    )
  }

  handleAppStateChange('active')
  return appState.subscribe(handleAppStateChange)
}

// Without a session nothing that needs one is asked: the servers would only refuse it.
async function notifyAppOpen() {
  const {dispatch} = await getAppStore()
  reportDevice()
  dispatch(appOpened())
  DefaultAnalytics.appOpened()
  if (!(await hasSession())) return
  void tryToStartGeoTracking()
  // Without network at the start the phone was not bound to the account's pushes. Else this sends nothing.
  if (!getIsProfileSuspended(getDefaultStore().get(profileAtom))) NotificationController.sendLogin()
  await dispatch(fetchInterfaceData())
}

async function notifyAppInactive() {
  const {dispatch} = await getAppStore()
  dispatch(appInactive())
  DefaultAnalytics.appInactive()
  stopGeoTracking()
  if (getDefaultStore().get(profileIdAtom) && (await hasSession())) await AppService.onAppInactive()
}
