import {accountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {loadAndSetOrdersFilters} from '../filters/loadFilters'

/**
 * The specialist has changed what they do, or where, or has bought access to more orders, and no first page has been asked
 * for since.
 */
export const isBoardOutdatedAtom = accountAtom(false)

/** For each save after which other orders suit the specialist. */
export const outdateBoard = () => getDefaultStore().set(isBoardOutdatedAtom, true)

/** The same for a request that always makes such a change. */
export const outdatingBoard =
  <Args extends unknown[], Answer>(request: (...args: Args) => Promise<Answer>) =>
  async (...args: Args) => {
    const answer = await request(...args)
    outdateBoard()
    return answer
  }

/** For whoever asks for a first page. The list of filters names the specialist's services too. */
export function catchUpBoard() {
  const atoms = getDefaultStore()
  if (!atoms.get(isBoardOutdatedAtom)) return
  atoms.set(isBoardOutdatedAtom, false)
  void loadAndSetOrdersFilters()
}
