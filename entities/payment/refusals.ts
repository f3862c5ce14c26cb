import {usePersistCallback} from '@vandro/hooks'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {useEffect} from 'react'

/** How many payments the marketplace has refused. */
const refusalsAtom = accountAtom(0)

export const noteRefusal = () => getDefaultStore().set(refusalsAtom, count => count + 1)

/**
 * A payment may be refused because its price has changed, and would then be refused again and again. So each part of a
 * screen that shows a price loads it anew, and leaves what the specialist has chosen.
 */
export function useAfterRefusal(loadPrice: () => unknown) {
  const load = usePersistCallback(loadPrice)
  useEffect(() => {
    const atoms = getDefaultStore()
    return atoms.sub(refusalsAtom, () => atoms.get(refusalsAtom) > 0 && load())
  }, [load])
}
