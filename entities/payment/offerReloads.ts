import {usePersistCallback} from '@vandro/hooks'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {useEffect} from 'react'

/** How often they were to be loaded anew. */
const reloadsAtom = accountAtom(0)

/**
 * A payment may be refused because its price has changed, and would then be refused again and again. Or a late one has
 * bought what a screen still sells. So each part of a screen that shows a price loads it anew.
 */
export const reloadOffers = () => getDefaultStore().set(reloadsAtom, count => count + 1)

/** `loadPrice` leaves what the specialist has chosen. */
export function useOfferReload(loadPrice: () => unknown) {
  const load = usePersistCallback(loadPrice)
  useEffect(() => {
    const atoms = getDefaultStore()
    return atoms.sub(reloadsAtom, () => atoms.get(reloadsAtom) > 0 && load())
  }, [load])
}
