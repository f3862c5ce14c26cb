import {accountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {loadAndSetOrdersFilters} from '../filters/loadFilters'
import {isBoardFocusedAtom} from './screenAtoms'

/**
 * The specialist has changed what they do, or where, or has bought access to more orders, and no first page has been asked
 * for since.
 */
export const isBoardOutdatedAtom = accountAtom(false)

/**
 * For each save after which other orders suit the specialist. The board loads anew when it comes to the front: nobody is
 * taken back to the top of what he is reading.
 */
export function outdateBoard() {
  const atoms = getDefaultStore()
  const outdate = () => atoms.set(isBoardOutdatedAtom, true)
  if (!atoms.get(isBoardFocusedAtom)) return outdate()
  const stopWaiting = atoms.sub(isBoardFocusedAtom, () => {
    stopWaiting()
    outdate()
  })
}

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
