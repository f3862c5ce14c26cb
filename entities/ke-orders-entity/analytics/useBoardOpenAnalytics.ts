import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom, getDefaultStore, useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {boardAnalyticsDataAtom, totalCountAtom} from '../board/pageAtoms'
import {isBoardFocusedAtom, isLoadingOrdersAtom} from '../board/screenAtoms'
import {filtersForAnalyticsAtom, sessionIdAtom} from '../session/sessionAtoms'
import {OrdersBoardAnalytics} from './boardEvents'
import {BoardType} from './sources'
import {sessionAnalyticsDataAtom} from './useSessionAnalyticsData'

/** Outlives the board's view, which an error takes off the screen and a retry brings back. */
const reportedSessionIdAtom = accountAtom('')

/** The session that the specialist is looking at, or the empty text. */
const shownSessionIdAtom = atom(get =>
  get(isBoardFocusedAtom) && !get(isLoadingOrdersAtom) ? get(sessionIdAtom) : '',
)

/** Reports each session of the board once, as soon as it is loaded and the board is in front. */
export function useBoardOpenAnalytics(fromPage?: string, msgType?: string) {
  const sessionId = useAtomValue(shownSessionIdAtom)

  useEffect(() => {
    const atoms = getDefaultStore()
    if (!sessionId || sessionId === atoms.get(reportedSessionIdAtom)) return
    atoms.set(reportedSessionIdAtom, sessionId)
    OrdersBoardAnalytics.OrdersBoardScreenOpened(
      {
        ...atoms.get(sessionAnalyticsDataAtom),
        board_type: BoardType.NEW,
        board_search_orders_found: atoms.get(totalCountAtom),
        from_page: fromPage,
        msg_type: msgType,
      },
      {...atoms.get(filtersForAnalyticsAtom), ...atoms.get(boardAnalyticsDataAtom).extra},
    )
  }, [sessionId, fromPage, msgType])
}
