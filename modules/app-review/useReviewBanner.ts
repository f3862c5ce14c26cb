import {openStorePage} from '@vandro/ke-common/release/storePage'
import {reviewBannerShowed} from '@vandro/ke-common/store/appActions'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {isBoardFocusedAtom} from '~/entities/ke-orders-entity'
import {showAlert} from '~/shared/ui/uikit'
import {canShowReviewBanner} from './appReview'
import {ReviewBannerAnalytics} from './ReviewBannerAnalytics'

/** Asks for a review in the store when it is due and the board is in front. */
export function useReviewBanner() {
  const dispatch = useAppDispatch()
  const isDue = useAppSelector(canShowReviewBanner)
  const isBoardFocused = useAtomValue(isBoardFocusedAtom)

  useEffect(() => {
    if (!isDue || !isBoardFocused) return
    showAlert({
      title: 'Написать отзыв',
      // The title alone could mean the client of an order that has just been done.
      message: 'Как вам наше приложение? Отзыв можно оставить в магазине.',
      cancelButtonText: 'Нет, позже',
      positiveButtonText: 'Да, сейчас',
      onPressPositiveButton: openStorePage,
    })
    ReviewBannerAnalytics.reviewBannerShown()
    dispatch(reviewBannerShowed())
  }, [isDue, isBoardFocused, dispatch])
}
