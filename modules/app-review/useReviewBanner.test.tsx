/*
 * Drives useReviewBanner with a real store of two reducers. Sent bids raise the count, the focused
 * board lets the alert open, and the hook's own dispatch then puts off the next asking.
 */
import {configureStore} from '@reduxjs/toolkit'
import {act, fireEvent, renderHook, screen, waitFor} from '@testing-library/react'
import {sentBid} from '@vandro/ke-common/store/appActions'
import {appReducers} from '@vandro/ke-common/store/appSlice'
import {getDefaultStore} from 'jotai'
import {Provider} from 'react-redux'
import {isBoardFocusedAtom} from '~/entities/ke-orders-entity'
import {links} from '~/platform/links'
import {appReviewReducers} from './appReview'
import {ReviewBannerAnalytics} from './ReviewBannerAnalytics'
import {useReviewBanner} from './useReviewBanner'

test('the third bid asks for a review once the board is in front, and the next three do not', async () => {
  const shownEvent = jest.spyOn(ReviewBannerAnalytics, 'reviewBannerShown')
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  const store = configureStore({reducer: {appReview: appReviewReducers, bidsCount: appReducers.bidsCount}})
  const sendThreeBids = () => {
    for (let bid = 0; bid < 3; bid++) act(() => void store.dispatch(sentBid({order_id: 1})))
  }
  renderHook(useReviewBanner, {wrapper: ({children}) => <Provider store={store}>{children}</Provider>})

  // The count reaches the limit of 3 here, but the board is not in front yet, so the effect
  // returns early.
  sendThreeBids()
  expect(screen.queryByRole('alertdialog')).toBeNull()
  // The hook runs without a jotai Provider and so reads the default store, the one that is set
  // here.
  act(() => getDefaultStore().set(isBoardFocusedAtom, true))
  expect(screen.getByRole('alertdialog').textContent).toBe(
    'Написать отзывКак вам наше приложение? Отзыв можно оставить в магазине.Нет, позжеДа, сейчас',
  )
  // Both parts change through the one action that the hook dispatches after showing the alert.
  expect(store.getState()).toMatchObject({bidsCount: 0, appReview: {type: 'INITIAL'}})

  fireEvent.click(screen.getByText('Да, сейчас'))
  await waitFor(() => expect(open).toHaveBeenCalledWith(expect.stringMatching(/\/store\/android$/)))
  // The count is 3 again, but the stored date is moments old and an INITIAL record waits a week.
  sendThreeBids()
  expect(screen.queryByRole('alertdialog')).toBeNull()
  expect(shownEvent).toHaveBeenCalledTimes(1)
})
