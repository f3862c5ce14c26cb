import {nonNullable} from '@vandro/utils'
import {useMemo} from 'react'
import {useOrderReviewsOfilesQuery} from './reviews.generated'

/** The photos that the order's client attached to reviews of this specialist, and the order's services. */
export function useOrderReviews(profileId: string, orderId: string) {
  const {data, isFetched} = useOrderReviewsOfilesQuery({orderId}, {enabled: !!orderId})
  const order = data?.orders?.[0]
  const files = useMemo(
    () =>
      (order?.reviews ?? [])
        .flatMap(review => (review?.provider?._id === profileId && review.oFiles) || [])
        .filter(nonNullable),
    [order, profileId],
  )
  return {
    isFetched,
    files,
    orderTitle: order?.orderTitle ?? '',
    pservices: order?.pservices?.filter(nonNullable) ?? [],
  }
}

export type ReviewFile = ReturnType<typeof useOrderReviews>['files'][number]
