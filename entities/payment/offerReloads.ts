import {usePersistCallback} from '@vandro/hooks'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {useEffect} from 'react'

/** How often they were to be loaded anew. */
const reloadsAtom = accountAtom(0)
/** How often money may have moved. */
const movesAtom = accountAtom(0)

const count = (occasions: typeof reloadsAtom) => getDefaultStore().set(occasions, before => before + 1)

function useEach(occasions: typeof reloadsAtom, act: () => unknown) {
  const actNow = usePersistCallback(act)
  useEffect(() => {
    const atoms = getDefaultStore()
    return atoms.sub(occasions, () => atoms.get(occasions) > 0 && actNow())
  }, [occasions, actNow])
}

/**
 * A payment may be refused because its price has changed, and would then be refused again and again. Or a late one has
 * bought what a screen still sells. So each part of a screen that shows a price loads it anew.
 */
export const reloadOffers = () => count(reloadsAtom)

/** `loadPrice` leaves what the specialist has chosen. */
export const useOfferReload = (loadPrice: () => unknown) => useEach(reloadsAtom, loadPrice)

export const noteMovedMoney = () => count(movesAtom)

/** For what asks for money, which may be there by now. `look` tells nobody of a failure. */
export const useMovedMoney = (look: () => unknown) => useEach(movesAtom, look)
