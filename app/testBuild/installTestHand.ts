import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {setToken} from '@vandro/network/session/AuthTokenService'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {setOrderSeenAtom} from '~/entities/ke-orders-entity'
import {initAuthAfterSuccessAuth} from '~/modules/auth'
import {installPhone} from '~/platform/phone'
import {sqlite} from '~/platform/sqlite'
import {stageComponent} from '../gallery/stagedAtom'
import {loggingHand} from './loggingHand'

/** Lets a test reach into the app. */
export function installTestHand() {
  installPhone({
    kit: stageComponent,
    app: {
      atomStore: getDefaultStore(),
      getStore: getAppStore,
      navigation: rkeNavigation,
      queryCache,
      sqlite,
      logging: loggingHand,
      signIn,
      markOrderOpened: orderId => getDefaultStore().set(setOrderSeenAtom, orderId),
    },
  })
}

async function signIn(token: string) {
  await setToken(token)
  const store = await getAppStore()
  await store.dispatch(initAuthAfterSuccessAuth('test'))
}
