import {lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {createTopUp} from './createTopUp'

const sheetTopUpAtom = lazyAccountAtom(() => createTopUp(true))

/** The top-up of a screen is its own; the sheet has one for all its openings. */
export function useBalance(isSheet = false) {
  const ofSheet = useAtomValue(sheetTopUpAtom)
  const [topUp] = useState(() => (isSheet ? ofSheet : createTopUp(false)))
  return topUp
}
