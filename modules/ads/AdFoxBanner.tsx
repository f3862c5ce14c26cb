import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {getDefaultStore} from 'jotai'
import {useCallback, useEffect, useMemo, useState} from 'react'
import {
  BoardType,
  OrdersBoardAnalytics,
  readSessionAnalyticsData,
  totalCountAtom,
} from '~/entities/ke-orders-entity'
import {AdBanner} from '~/platform/ads'
import {os} from '~/platform/os'
import {FoldingFrame} from './FoldingFrame'
import {adRequestOf} from './targeting'
import {useBannerSize} from './useBannerSize'
import {useYandexAdTargeting} from './useYandexAdTargeting'

interface Props {
  adUnitId: string
  /** The row's position among the board's items. */
  itemIndex: number
}

/** A row of the board that takes no room until an ad has loaded. Each return to the board brings a new ad. */
export function AdFoxBanner({adUnitId, itemIndex}: Props) {
  const size = useBannerSize()
  const {targeting} = useYandexAdTargeting()
  const request = useMemo(() => targeting && adRequestOf(targeting, os.name), [targeting])
  const [isVisible, setVisible] = useState(false)
  const [visit, setVisit] = useState(0)
  useFocusEffect(useCallback(() => setVisit(number => number + 1), []))

  const eventParams = usePersistCallback(() => ({
    ...readSessionAnalyticsData(),
    board_type: BoardType.NEW,
    board_search_orders_found: getDefaultStore().get(totalCountAtom),
    board_item_index: itemIndex,
    ad_extra: JSON.stringify(targeting),
  }))

  useEffect(() => {
    if (request) OrdersBoardAnalytics.BoardAdBannerCreate(eventParams())
  }, [request, eventParams])

  function show() {
    setVisible(true)
    OrdersBoardAnalytics.BoardAdBannerShow(eventParams())
  }

  function fold(description = '') {
    setVisible(false)
    OrdersBoardAnalytics.BoardAdBannerError({...eventParams(), error_message: description})
  }

  if (!size || !request) return null
  return (
    <FoldingFrame isOpen={isVisible} height={size.height}>
      <AdBanner
        key={visit}
        size={size}
        adUnitId={adUnitId}
        adRequest={request}
        onAdLoaded={show}
        onAdFailedToLoad={fold}
        onAdClose={() => setVisible(false)}
        onAdClicked={() => OrdersBoardAnalytics.BoardAdBannerClick(eventParams())}
        onAdImpression={() => OrdersBoardAnalytics.BoardAdBannerView(eventParams())}
      />
    </FoldingFrame>
  )
}
