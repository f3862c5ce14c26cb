import {useFocusEffect} from '@react-navigation/native'
import {getDefaultStore} from 'jotai'
import {isBoardFocusedAtom} from '~/entities/ke-orders-entity'

/** The screen that covered the board takes so long to slide away. */
const FOCUS_DELAY_MS = 300

function holdFocusFlag() {
  const {set} = getDefaultStore()
  const timer = setTimeout(() => set(isBoardFocusedAtom, true), FOCUS_DELAY_MS)
  return () => {
    clearTimeout(timer)
    set(isBoardFocusedAtom, false)
  }
}

/** Keeps `isBoardFocusedAtom`, also when the board is mounted or taken away within a focused tab. */
export const useIsBoardFocused = () => useFocusEffect(holdFocusFlag)
