import {configureStore} from '@reduxjs/toolkit'
import {act} from '@testing-library/react'
import type {ViewProps} from 'react-native'
import {Provider} from 'react-redux'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {DisabledBidInfoBlock} from './DisabledBidInfoBlock'

const mockBar = jest.fn((_props: ViewProps) => null)
jest.mock('~/shared/ui/uikit/components/BottomBar/BottomBar', () => ({
  BottomBar: (props: ViewProps) => mockBar(props),
}))

test('the card under the panel hears of each height, and of its end', () => {
  const getHeight = jest.fn()
  const layOut = (height: number) =>
    act(() => mockBar.mock.lastCall?.[0].onLayout?.({nativeEvent: {layout: {height}}} as never))
  const {unmount} = renderInKit(
    <Provider store={configureStore({reducer: () => ({})})}>
      <DisabledBidInfoBlock type="balance" getHeight={getHeight} />
    </Provider>,
  )

  layOut(200)
  const [first] = getHeight.mock.lastCall ?? []
  expect(first).toBeGreaterThan(0)
  // The order has been loaded again, and the server gives a longer reason.
  layOut(320)
  expect(getHeight).toHaveBeenLastCalledWith(first + 120)
  unmount()
  expect(getHeight).toHaveBeenLastCalledWith(0)
})
