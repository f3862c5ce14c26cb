import {createManageablePromise} from '@vandro/utils'
import type {AppStore} from './types'

const store = createManageablePromise<AppStore>()
let isCreating = false

/** Start-up says how the store is made: it is made of the reducers of features, which themselves ask for it. */
export function createAppStoreWith(create: () => Promise<AppStore>) {
  if (isCreating) return
  isCreating = true
  create().then(store.res, store.rej)
}

/** The one action store of the app, once its stored values have been read. */
export const getAppStore = () => store.promise
