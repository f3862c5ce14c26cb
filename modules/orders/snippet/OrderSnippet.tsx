import {atom, getDefaultStore, useAtomValue} from 'jotai'
import {memo, useEffect} from 'react'
import {
  createSnippetByIdAtom,
  hiddenOrderIdListAtom,
  hideOrderAtom,
  isBoardFocusedAtom,
  isLoadingMoreOrdersAtom,
} from '~/entities/ke-orders-entity'
import {layoutAnimation} from '~/platform/layoutAnimation'
import {createIsHiddenHook} from './refusal/hiddenRows'
import type {OnRefuse} from './refusal/RefusePayload'
import {refuseOnBoard} from './refusal/refuseOnBoard'
import {refuseWithForm} from './refusal/refuseWithForm'
import {SwipeableSnippet, type SwipedRow} from './refusal/SwipeableSnippet'
import type {SnippetPressParams} from './SnippetPressParams'
import {
  type BoardOrder,
  hideEventsOf,
  pressParamsOf,
  reportOrderClick,
  reportOrderSeen,
} from './snippetAnalytics'

const ORDER_SNIPPET_TEST_ID = 'ORDER_SNIPPET_TEST_ID_'

const useIsHidden = createIsHiddenHook(hiddenOrderIdListAtom)
const isSwipeEnabledAtom = atom(get => !get(isLoadingMoreOrdersAtom))

export interface OrderSnippetProps extends BoardOrder {
  onRefuse: OnRefuse
  onPressItem(params: SnippetPressParams): void
}

/** An order on the board. It keeps no state of its own, so the list may recycle it for another order. */
export const OrderSnippet = memo(function OrderSnippet({onRefuse, onPressItem, ...order}: OrderSnippetProps) {
  const {item} = order
  const isHidden = useIsHidden(item.id)
  const isBoardFocused = useAtomValue(isBoardFocusedAtom)
  const isAnswered = Boolean(item.isBidded || item.isRefusedOnScreen)

  // The row isn't drawn anew when its order comes into view, so `item` doesn't tell.
  useEffect(() => {
    const store = getDefaultStore()
    const heldAtom = createSnippetByIdAtom(order.item.id)
    function report() {
      if (store.get(heldAtom)?.isSnippetViewed) reportOrderSeen(order)
    }
    report()
    return store.sub(heldAtom, report)
  })

  function open() {
    reportOrderClick(order)
    onPressItem(pressParamsOf(order))
  }

  function hide(row: SwipedRow) {
    if (isAnswered) {
      layoutAnimation.animateNext()
      // With the last one gone the board looks for further orders.
      return getDefaultStore().set(hideOrderAtom, item.id)
    }
    const swipe = {orderId: item.id, row, events: hideEventsOf(order), onRefuse}
    swipe.events.hide()
    void (item.shouldRequestRefuseReasons ? refuseWithForm(swipe, 'OrdersBoard') : refuseOnBoard(swipe))
  }

  return (
    <SwipeableSnippet
      item={item}
      isHidden={isHidden}
      isSwipeEnabledAtom={isSwipeEnabledAtom}
      slidesAway={isAnswered && isBoardFocused}
      onSwiped={hide}
      onPress={open}
      testID={ORDER_SNIPPET_TEST_ID + item.id}
    />
  )
})
