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
      cancelButtonText: 'Нет, позже',
      positiveButtonText: 'Да, сейчас',
      onPressPositiveButton: openStorePage,
    })
    ReviewBannerAnalytics.reviewBannerShown()
    dispatch(reviewBannerShowed())
  }, [isDue, isBoardFocused, dispatch])
}
