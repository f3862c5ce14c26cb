import {render} from '@testing-library/react'
import {createRef, type ReactElement, type RefObject} from 'react'
import type {SwipeableRow as Contract, SwipeableRowHandle} from './contract'

interface LibraryProps {
  ref: RefObject<unknown>
  renderRightActions(): ReactElement<{onLayout(): void}>
  onSwipeableWillOpen(): void
  onSwipeableOpen(): void
  onSwipeableWillClose(): void
}

let mockProps: LibraryProps
const mockMethods = {openRight: jest.fn(), close: jest.fn(), reset: jest.fn()}
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => (props: LibraryProps) => {
  mockProps = props
  props.ref.current = mockMethods
  return null
})

// By its full name, or the browser's driver would come.
const {SwipeableRow} = jest.requireActual<{SwipeableRow: Contract}>('./index.tsx')

function mountRow() {
  const handle = createRef<SwipeableRowHandle>()
  const onOpen = jest.fn()
  const rowOf = (itemKey: string) => (
    <SwipeableRow ref={handle} itemKey={itemKey} isEnabled onOpen={onOpen}>
      {null}
    </SwipeableRow>
  )
  const {rerender} = render(rowOf('1'))
  return {handle, onOpen, recycle: () => rerender(rowOf('2'))}
}

function slideOut() {
  mockProps.onSwipeableWillOpen()
  mockProps.onSwipeableOpen()
}

test('a nudge of an open row is no second swipe, but one after closing is', () => {
  const {onOpen} = mountRow()
  slideOut()
  slideOut()
  expect(onOpen).toHaveBeenCalledTimes(1)

  mockProps.onSwipeableWillClose()
  slideOut()
  expect(onOpen).toHaveBeenCalledTimes(2)
})

test('the end of a slide does not count for the item that has got the row meanwhile', () => {
  const {onOpen, recycle} = mountRow()
  mockProps.onSwipeableWillOpen()
  recycle()
  mockProps.onSwipeableOpen()
  expect(onOpen).not.toHaveBeenCalled()
})

test('a row that is opened as it mounts waits for its width', () => {
  mountRow().handle.current?.openRight()
  expect(mockMethods.openRight).not.toHaveBeenCalled()

  mockProps.renderRightActions().props.onLayout()
  expect(mockMethods.openRight).toHaveBeenCalledTimes(1)
})
