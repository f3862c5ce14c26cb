import {usePersistCallback} from '@vandro/hooks'
import {type Atom, getDefaultStore} from 'jotai'
import {createRef, useEffect, useMemo} from 'react'
import {collapseRefusedAtom, giveRefusedBackAtom, type KeSearchSnippet} from '~/entities/ke-orders-entity'
import {layoutAnimation} from '~/platform/layoutAnimation'
import {SwipeableRow} from '~/platform/swipeableRow'
import type {SwipeableRowHandle} from '~/platform/swipeableRow/contract'
import {SnippetBody} from '../body/SnippetBody'

/** The row of an order that has slid out of view. It stays that order's, also when the list recycles the view. */
export interface SwipedRow {
  /** The rows below close the gap. */
  collapse(): void
  /** The order is back in its place. */
  restore(): void
}

interface Props {
  item: KeSearchSnippet
  isHidden: boolean
  isSwipeEnabledAtom: Atom<boolean>
  /** The row slides out by itself. */
  slidesAway?: boolean
  onSwiped(row: SwipedRow): void
  onPress(): void
  testID?: string
}

/** An order's card that a swipe to the left takes out of its list. */
export function SwipeableSnippet({item, isHidden, isSwipeEnabledAtom, slidesAway, testID, ...on}: Props) {
  const orderId = item.id
  const onPress = usePersistCallback(on.onPress)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a late undo must not move the row of another order.
  const swipeable = useMemo(() => createRef<SwipeableRowHandle>(), [orderId])

  useEffect(() => {
    if (slidesAway) swipeable.current?.openRight()
  }, [slidesAway, swipeable])

  const onOpen = usePersistCallback(() =>
    on.onSwiped({
      collapse() {
        layoutAnimation.animateNext()
        getDefaultStore().set(collapseRefusedAtom, orderId)
      },
      restore() {
        layoutAnimation.animateNext()
        getDefaultStore().set(giveRefusedBackAtom, orderId)
        swipeable.current?.close()
      },
    }),
  )

  if (isHidden) return null
  return (
    <SwipeableRow ref={swipeable} itemKey={orderId} isEnabledAtom={isSwipeEnabledAtom} onOpen={onOpen}>
      <SnippetBody item={item} onPress={onPress} testID={testID} />
    </SwipeableRow>
  )
}
