import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import throttle from 'lodash/throttle'
import {logOutAdapter} from '../store/appActions'
import {getAppStore} from '../store/getAppStore'

/** Every request under way reports the same lost session. */
const ONE_LOG_OUT_IN_MS = 3000

async function onLogOutNecessary() {
  const store = await getAppStore()
  store.dispatch(logOutAdapter())
  rkeNavigation.goTo(NAVIGATION.AuthStack)
}

/** The network's log-out hook: the servers no longer take the session. */
export const throttledOnLogOutNecessary = throttle(onLogOutNecessary, ONE_LOG_OUT_IN_MS, {trailing: false})
