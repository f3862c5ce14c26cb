import {configureStore} from '@reduxjs/toolkit'
import {act, screen} from '@testing-library/react'
import {getDefaultStore} from 'jotai'
import {Provider} from 'react-redux'
import {freshOrdersCountAtom, OrdersBoardAnalytics} from '~/entities/ke-orders-entity'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {NavigationAnalytics} from './NavigationAnalytics'
import {NewOrdersTab} from './NewOrdersTab'

const state = {currentScreen: 'balance', interfaceData: {data: {}}}
const store = configureStore({reducer: () => state})

const drawTab = (focused: boolean) =>
  renderInKit(
    <Provider store={store}>
      <NewOrdersTab focused={focused} />
    </Provider>,
  )

const setCount = (count: number) => act(() => getDefaultStore().set(freshOrdersCountAtom, count))
const shown = () => screen.getByTestId('new_orders_tab').textContent

test('the count of fresh orders is shown up to nine, and reported only when it changes', () => {
  const unreadShown = jest.spyOn(OrdersBoardAnalytics, 'NewOrdersTabUnreadShow').mockImplementation()
  const tabOpened = jest.spyOn(NavigationAnalytics, 'registerTabEvent').mockImplementation()

  const {unmount} = drawTab(false)
  expect(shown()).toBe('Заказы')
  setCount(12)
  expect(shown()).toBe('9+Заказы')
  unmount()
  drawTab(true)

  // This event tells only whether there are any, that of the opened tab how many the badge shows.
  expect(unreadShown.mock.calls).toEqual([
    [{tab_badge_counter: 0, current_page: 'balance'}],
    [{tab_badge_counter: 1, current_page: 'balance'}],
  ])
  expect(tabOpened.mock.calls).toEqual([['NewOrdersTabOpen', {from_page: 'balance', tab_badge_counter: 9}]])
})
