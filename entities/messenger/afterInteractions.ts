import {watchAccount} from '@vandro/ke-common/account/accountState'
import {interactions} from '~/platform/interactions'

/** Changes the store when that disturbs no touch or animation, unless the specialist has logged out by then. */
export function afterInteractions(change: () => void) {
  const account = watchAccount()
  interactions.runAfter(() => {
    if (account.isCurrent()) change()
  })
}
