import {getDefaultStore} from 'jotai'
import {OrdersFilterAnalytics} from '../analytics/boardEvents'
import {BoardType} from '../analytics/sources'
import {isLoadingOrdersAtom, isSavingQuickFiltersAtom} from '../board/screenAtoms'
import {mapSessionDataAtom, sessionDataAtom} from '../session/sessionAtoms'
import {saveFiltersAndReload} from './saveFilters'
import {selectedFiltersForAnalyticsAtom} from './selectionHooks'

interface Submit {
  boardType?: BoardType
  fromPage?: string
}

/** The submit of the filter screen, which closes without waiting for the save. */
export function applyFilters({navigateBack, ...submit}: Submit & {navigateBack(): void}) {
  reportSubmit('full', submit)
  navigateBack()
  void saveFiltersAndReload([isLoadingOrdersAtom])
}

/** The submit of a quick filter. Ends when the reloads have started, or when the save has failed. */
export function applyQuickFilters(submit: Submit) {
  reportSubmit('quick', submit)
  return saveFiltersAndReload([isSavingQuickFiltersAtom, isLoadingOrdersAtom])
}

function reportSubmit(mode: 'full' | 'quick', {boardType = BoardType.NEW, fromPage}: Submit) {
  const atoms = getDefaultStore()
  const session = atoms.get(boardType === BoardType.MAP ? mapSessionDataAtom : sessionDataAtom)
  const filters = atoms.get(selectedFiltersForAnalyticsAtom)
  OrdersFilterAnalytics.FilterSubmit(
    {
      board_search_id: session.sessionId,
      board_search_dt: session.sessionDate,
      board_with_filter: Number(Object.keys(filters).length > 0),
      board_type: boardType,
      filter_mode: mode,
      from_page: fromPage,
      board_with_history_first: Number(session.isHistoryFirst ?? false),
    },
    filters,
  )
}
