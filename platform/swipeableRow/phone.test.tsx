import {render} from '@testing-library/react'
import {atom} from 'jotai'
import {createRef, type ReactElement, type RefObject} from 'react'
import type {SwipeableRow as Contract, SwipeableRowHandle} from './contract'

interface LibraryProps {
  ref: RefObject<unknown>
  renderRightActions(): ReactElement<{onLayout(): void}>
  onSwipeableWillOpen(): void
  onSwipeableOpen(): void
  onSwipeableWillClose(): void
}

/**
 * Jest lifts the mock's factory above the imports and lets it use outer variables only if their
 * names begin with "mock".
 */
let mockProps: LibraryProps
/** An open row takes the next tap, to close itself. */
let mockTakesTap = false
const mockMethods = {
  openRight: jest.fn(),
  close() {
    mockTakesTap = false
  },
  // Leaves `mockTakesTap` as it is, so that only `close` can free the tap.
  reset() {},
}
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => (props: LibraryProps) => {
  mockProps = props
  props.ref.current = mockMethods
  return null
})

// By its full name, or the browser's driver would come.
const {SwipeableRow} = jest.requireActual<{SwipeableRow: Contract}>('./index.tsx')

/**
 * `recycle` gives the mounted row another `itemKey`, so its refs, the phase among them, live on as
 * in a list that reuses rows.
 */
function mountRow() {
  const handle = createRef<SwipeableRowHandle>()
  const onOpen = jest.fn()
  const isEnabledAtom = atom(true)
  const rowOf = (itemKey: string) => (
    <SwipeableRow ref={handle} itemKey={itemKey} isEnabledAtom={isEnabledAtom} onOpen={onOpen}>
      {null}
    </SwipeableRow>
  )
  const {rerender} = render(rowOf('1'))
  return {handle, onOpen, recycle: () => rerender(rowOf('2'))}
}

const slideOut = () => {
  mockTakesTap = true
  mockProps.onSwipeableWillOpen()
  mockProps.onSwipeableOpen()
}

/** With the phone's animations off, or when the finger has taken the row all the way, its end is told first. */
const jumpOut = () => {
  mockProps.onSwipeableOpen()
  mockProps.onSwipeableWillOpen()
}

// The first pair of events takes the phase to "open" and calls `onOpen`; the second pair finds it
// open and changes nothing.
test.each([
  ['slides', slideOut],
  ['jumps', jumpOut],
])('a row that %s out is swiped once, whatever nudges it, until it has been closed', (_how, leave) => {
  const {onOpen} = mountRow()
  leave()
  leave()
  expect(onOpen).toHaveBeenCalledTimes(1)

  mockProps.onSwipeableWillClose()
  leave()
  expect(onOpen).toHaveBeenCalledTimes(2)
})

// The new key sets the phase back to "closed", so the late end counts as a first half, "ended",
// and waits for a beginning.
test('the end of a slide does not count for the item that has got the row meanwhile', () => {
  const {onOpen, recycle} = mountRow()
  mockProps.onSwipeableWillOpen()
  recycle()
  mockProps.onSwipeableOpen()
  expect(onOpen).not.toHaveBeenCalled()
})

test('an item that gets the row while it is out of view can be tapped', () => {
  const {recycle} = mountRow()
  slideOut()
  recycle()
  expect(mockTakesTap).toBe(false)
})

test('a row that is opened as it mounts waits for its width', () => {
  mountRow().handle.current?.openRight()
  expect(mockMethods.openRight).not.toHaveBeenCalled()

  // The mocked library never draws the panel, so the test reports its layout by hand, which sets
  // off the opening that was "wanted".
  mockProps.renderRightActions().props.onLayout()
  expect(mockMethods.openRight).toHaveBeenCalledTimes(1)
})
