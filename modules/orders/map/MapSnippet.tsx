/*
 * Connects one order of the map's list to the swipeable card. The order and its hidden state come
 * from atoms, the sheet's state from props. A tap marks the order as seen, opens it and reports
 * the click; a swipe reports the hiding and then starts one of two refusals.
 */
import {atom, getDefaultStore, useAtomValue} from 'jotai'
import {memo, useMemo} from 'react'
import {
  createMapSnippetByIdAtom,
  mapHiddenOrderIdListAtom,
  setOrderSeenAtom,
} from '~/entities/ke-orders-entity'
import {createIsHiddenHook} from '../snippet/refusal/hiddenRows'
import type {OnRefuse} from '../snippet/refusal/RefusePayload'
import {refuseWithForm} from '../snippet/refusal/refuseWithForm'
import {SwipeableSnippet, type SwipedRow} from '../snippet/refusal/SwipeableSnippet'
import type {SnippetPressParams} from '../snippet/SnippetPressParams'
import {mapHideEventsOf, mapPressParamsOf, reportMapOrderClick} from './mapAnalytics'
import {refuseOnMap} from './refuseOnMap'

/**
 * Created once for the module, so that every render of a row calls the same hook.
 */
const useIsHidden = createIsHiddenHook(mapHiddenOrderIdListAtom)

interface Props {
  orderId: string
  /** The place in the list, from 0. */
  snippetIndex: number
  isSheetOpened: boolean
  paginationLoading: boolean
  onRefuse: OnRefuse
  onPressItem(params: SnippetPressParams): void
}

/** An order in the sheet under the map. */
export const MapSnippet = memo(function MapSnippet(props: Props) {
  const {orderId, snippetIndex, isSheetOpened, paginationLoading, onRefuse, onPressItem} = props
  const item = useAtomValue(createMapSnippetByIdAtom(orderId))
  const isHidden = useIsHidden(orderId)
  const isSwipeEnabled = isSheetOpened && !paginationLoading
  // A new atom is made just when the flag flips; other renders hand the card the same one.
  const isSwipeEnabledAtom = useMemo(() => atom(isSwipeEnabled), [isSwipeEnabled])
  // Has to stay below the hooks, whose number may not change between renders.
  if (!item) return null
  const place = snippetIndex + 1

  const open = () => {
    getDefaultStore().set(setOrderSeenAtom, orderId)
    onPressItem(mapPressParamsOf(item, place))
    reportMapOrderClick(orderId, place)
  }

  const hide = (row: SwipedRow) => {
    // The events are built at the swipe, so a later confirmation or undo reports the session and
    // place of that moment.
    const swipe = {orderId, row, events: mapHideEventsOf(item, place), onRefuse}
    swipe.events.hide()
    void (item.shouldRequestRefuseReasons ? refuseWithForm(swipe, 'ordersMapScreen') : refuseOnMap(swipe))
  }

  return (
    <SwipeableSnippet
      item={item}
      isHidden={isHidden}
      isSwipeEnabledAtom={isSwipeEnabledAtom}
      onSwiped={hide}
      onPress={open}
    />
  )
})
