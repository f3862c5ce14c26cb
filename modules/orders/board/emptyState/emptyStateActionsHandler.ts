import type {KeSearchEmptyStateView} from '@vandro/network/schema.generated'
import {NAVIGATION, openPortal, rkeNavigation} from '@vandro/rke-navigation'
import {BoardEmptyStateActionType as Action, setReduxOrdersSearch} from '~/entities/ke-orders-entity'
import {ZELKO_STANDARD_TIME_SLOTS} from '~/modules/zelko-standard'

/** What the button of an empty state does on the board. "filter" and "zoom" are only reported. */
export function emptyStateActionsHandler({button}: KeSearchEmptyStateView) {
  const {goTo} = rkeNavigation
  switch (button?.actionType) {
    case Action.SPECIALTIES:
      goTo(NAVIGATION.Profile)
      return goTo(NAVIGATION.SpecialtiesView)
    case Action.SUPPORT:
      return goTo(NAVIGATION.SupportChat)
    case Action.OPEN_MAP:
      return goTo(NAVIGATION.OrdersMap)
    case Action.OPEN_MAP_2R:
      return goTo(NAVIGATION.OrdersMap, {zoomToDoubleR: true})
    case Action.ZELKO_STANDARD_EMPTY_WORKING_HOURS:
      return openPortal(ZELKO_STANDARD_TIME_SLOTS)
    case Action.RESET_SEARCH:
      return setReduxOrdersSearch({currentValue: []})
  }
}
